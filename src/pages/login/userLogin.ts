/*
 * Exports the login page in its plain design.
 */
import { plainDesign } from './loginDesigns';
import { loginPage } from './loginPage';

export default loginPage('app_usedcar-qoruser_login', plainDesign);
