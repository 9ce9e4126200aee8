/** What other modules build of news and notices. It stands apart from `index.ts`, which the app loads when it starts. */
export type { NewsItem } from './articles/news';
export { NewsCard } from './articles/NewsCard';
export { NoticeCard } from './notices/NoticeCard';
export { openNotice, type NoticeRow } from './notices/noticeRows';
export { NewsSharePanel, type NewsOperation } from './articles/NewsSharePanel';
