import type { Values } from '@/base/net/address';

/** The two halves of the platform, by the state of their projects. */
export const halves = ['招标中', '已招标'];

interface Asked {
  /** A position in `halves`. */
  half: number;
  /** Only what the user has signed up for. */
  isMine: boolean;
  searchKey: string;
}

interface Mode {
  title: string;
  /** Where its lists come from, and what they are asked with beside the page. */
  list(asked: Asked): [endpoint: string, values: Values];
}

/** Investment promotion has a platform of its own beside the general one. */
export const modeOf = (isZhaoShang: boolean): Mode =>
  isZhaoShang
    ? {
        title: '招商包干合\n作信息平台',
        list: ({ half, isMine, searchKey }) => [
          isMine ? 'myListUrl' : 'listUrl',
          { bidStatus: halves[half], keyWord: searchKey },
        ],
      }
    : {
        title: '包干合作模\n式信息平台',
        list: ({ half, isMine, searchKey }) => [
          'listUrl',
          { keyMap: searchKey, state: half, label: isMine ? 1 : 0 },
        ],
      };
