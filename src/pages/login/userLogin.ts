import { loginPage } from './loginPage';

export default loginPage('app_usedcar-qoruser_login');
