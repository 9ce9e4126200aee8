interface StatusStyle {
  statusName: string;
  titleColor: string;
  color: string;
  /** Of a block with a value. */
  blockColors: readonly [string, string];
  blockTitleColor: string;
  blockValueColor: string;
}

const waiting: StatusStyle = {
  statusName: '待处理',
  titleColor: '#2A3B4F',
  color: '#5A6984',
  blockColors: ['#E4E6E8', '#F6F7F7'],
  blockTitleColor: '#9FA3A7',
  blockValueColor: '#606468',
};

const styles: Record<string, StatusStyle | undefined> = {
  1: {
    statusName: '运行中',
    titleColor: '#2A3B50',
    color: '#596A7F',
    blockColors: ['#D9E9FF', '#F3F8FF'],
    blockTitleColor: '#81A7D8',
    blockValueColor: '#426899',
  },
  2: {
    statusName: '未通过',
    titleColor: '#4F362A',
    color: '#84675A',
    blockColors: ['#FEE3D8', '#FFF6F2'],
    blockTitleColor: '#D5977C',
    blockValueColor: '#96583D',
  },
  3: {
    statusName: '已通过',
    titleColor: '#2A4B4F',
    color: '#5A7C84',
    blockColors: ['#CFEEF4', '#F1FAFC'],
    blockTitleColor: '#6BB0C1',
    blockValueColor: '#2C7182',
  },
  4: { ...waiting, statusName: '已取消' },
};

/** What the detail of an application looks like by its status. */
export const statusStyle = (status: unknown) => styles[String(status)] ?? waiting;

const tops: Record<string, string | undefined> = { 1: '#DBEBFF', 2: '#FFF0E1', 3: '#D3F9F9', 4: '#E5E8EC' };

/** Where the card at its top begins. */
export const topColor = (status: unknown) => tops[String(status)] ?? '#E4E6E8';

const rowColors: Record<string, string | undefined> = {
  1: '#167AFF',
  2: '#FF8735',
  3: '#00C2C4',
  4: '#5A6B83',
};

/** Of its name in the list. */
export const rowColor = (status: unknown) => rowColors[String(status)] ?? '#5D87B5';
