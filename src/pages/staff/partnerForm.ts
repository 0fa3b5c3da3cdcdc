/*
 * Defines the partner form page, which for now shows the shared placeholder.
 */
import { definePage } from '../../runtime/definePage';
import { placeholder } from './placeholder';

export default definePage({ slug: 'app_usedcar-partner_add', title: '合伙人详情', ...placeholder });
