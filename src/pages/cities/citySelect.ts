/*
 * Registers the shared city picker under a second slug and title.
 */
import { defineCityPicker } from './defineCityPicker';

export default defineCityPicker({ slug: 'app_usedcar-city_select', title: '城市选择' });
