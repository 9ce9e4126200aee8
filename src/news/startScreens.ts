/** What most users open at once: the browser gets it before the other screens. */
export { NewsListIndex } from './articles/NewsListIndex';
export { SystemMessageIndex } from './messages/SystemMessageIndex';
