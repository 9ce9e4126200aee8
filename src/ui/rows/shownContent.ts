import { isDataValid } from '@/base/isDataValid';
import type { ListRowProps } from './ListRow';

/** A row without a value reads as its hint. An input has a hint of its own. */
export const shownContent = ({ content, placeholder, showType }: ListRowProps) => {
  if (isDataValid(content)) return content;
  return showType === 'input' ? '' : placeholder;
};
