/*
 * Builds the shared home page under its own slug.
 */
import { createHome } from './createHome';

export default createHome('app_usedcar-page1', '首页主页');
