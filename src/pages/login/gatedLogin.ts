import { plainDesign } from './loginDesigns';
import { loginPage } from './loginPage';

/** What the login gate of every page opens. */
export default loginPage('feature-login', plainDesign);
