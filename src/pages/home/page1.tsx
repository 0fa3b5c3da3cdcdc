import { createHome } from './createHome';

export default createHome('app_usedcar-page1');
