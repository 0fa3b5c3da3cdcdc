/*
 * Builds the shared home page under the first tab's slug.
 */
import { createHome } from './createHome';

export default createHome('default-home', '首页');
