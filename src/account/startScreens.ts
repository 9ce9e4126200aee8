/** What most users open at once: the browser gets it before the other screens. */
export { LoginPage } from './login/LoginPage';
export { MyIndex } from './my/MyIndex';
