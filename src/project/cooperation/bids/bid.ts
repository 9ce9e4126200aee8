import type { Stamp } from '../cards';

declare module '@/base/events' {
  interface AppEvents {
    /** Somebody signed up for a bid, or cancelled that. */
    refProjectYwList: void;
  }
}

/** A project that looks for a partner. */
export interface CooperationBid {
  id: string | number;
  projectState: string | number;
  projectName?: string;
  productType?: string;
  projectMoney?: string | number;
  projectPlace?: string;
  /** Who won it. */
  customercode?: string;
  /** Of its inspections, and their number. */
  score?: string | number;
  fjNum?: string | number;
  /** "1" once the user has opened it. */
  isread?: string | number;
}

interface BidState {
  text: string;
  color: string;
  textColor?: string;
  stamp?: Stamp;
}

const lost: BidState = { text: '竞标失败', color: '#FFA74A' };

const states: Record<number, BidState> = {
  1: { text: '招标中', color: '#15C6F1', stamp: { glyph: 'zhaobiaozhong', color: '#15C6F1' } },
  2: {
    text: '已招标',
    color: '#E0E2E8',
    textColor: '#7A8299',
    stamp: { glyph: 'yizhaobiao', color: '#D3D6DF' },
  },
  3: { text: '已报名', color: '#00E0CF', stamp: { glyph: 'yibaoming', color: '#58A0FF' } },
  4: { text: '竞标成功', color: '#37D88A', stamp: { glyph: 'jingbiaochenggong', color: '#37D88A' } },
  5: { ...lost, stamp: { glyph: 'jingbiaoshibai', color: '#FFA74A' } },
};

type Stated = Pick<CooperationBid, 'projectState'>;

export const stateOf = ({ projectState }: Stated) => states[Number(projectState)] ?? lost;

export const isFree = ({ projectState }: Stated) => Number(projectState) === 1;
const isJoined = ({ projectState }: Stated) => Number(projectState) === 3;
export const isWon = ({ projectState }: Stated) => Number(projectState) === 4;
/** Nobody has won it yet. */
export const isOpen = (bid: Stated) => isFree(bid) || isJoined(bid);

/** Users of this role don't sign up themselves: they call a manager. */
export const asksManager = (role?: string | number) => String(role) === '4';
