/** What most users open at once: the browser gets it before the other screens. */
export { HomeContainer } from './HomeContainer';
export { SearchAll } from './search/SearchAll';
