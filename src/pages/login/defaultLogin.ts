/*
 * Builds the login page that is drawn with the default design.
 */
import { defaultDesign } from './loginDesigns';
import { loginPage } from './loginPage';

export default loginPage('app_usedcar-qorlogin_default', defaultDesign);
