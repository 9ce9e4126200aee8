/** What most users open at once: the browser gets it before the other screens. */
export { ProductTabIndex } from './library/ProductTabIndex';
