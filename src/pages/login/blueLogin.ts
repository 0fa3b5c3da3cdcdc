/*
 * Builds the login page that is drawn with the blue design.
 */
import { blueDesign } from './loginDesigns';
import { loginPage } from './loginPage';

export default loginPage('app_usedcar-qorlogin_blue', blueDesign);
