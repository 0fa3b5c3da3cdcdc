/*
 * Registers the shared city picker under this slug and title.
 */
import { defineCityPicker } from './defineCityPicker';

export default defineCityPicker({ slug: 'app_usedcar-qorcity_list', title: '选择城市' });
