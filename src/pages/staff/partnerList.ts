/*
 * Defines the partner list page, also with the shared placeholder.
 */
import { definePage } from '../../runtime/definePage';
import { placeholder } from './placeholder';

export default definePage({ slug: 'app_usedcar-partner_list', title: '合伙人列表', template: 552230, ...placeholder });
