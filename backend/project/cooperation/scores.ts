/** Every section has its points, of which each item takes some off. */
export const template = [
  {
    scoreType: '安装质量',
    scoreSum: 10,
    items: [
      { scoreItemName: '门框垂直度', explanation: '用靠尺检查，偏差每超过1毫米扣0.5分', minscore: 0 },
      { scoreItemName: '门缝均匀', minscore: 0 },
      { scoreItemName: '灌浆饱满', explanation: '空鼓必扣', minscore: 1 },
    ],
  },
  {
    scoreType: '现场管理',
    scoreSum: 8,
    items: [{ scoreItemName: '成品保护' }, { scoreItemName: '工完场清' }],
  },
];

const deducted = (...points: number[][]) =>
  template.map(({ items, ...section }, part) => ({
    ...section,
    items: items.map((item, position) => ({ ...item, getScore: points[part]![position]! })),
  }));

export type Scored = ReturnType<typeof deducted>;

export const deductions = [deducted([2, 0, 1], [0.5, 0]), deducted([0, 0.5, 1], [0, 0])];

/** The points that are left. */
export const scoreOf = (sections: Scored) =>
  sections.reduce(
    (sum, { scoreSum, items }) => sum + scoreSum - items.reduce((off, { getScore }) => off + getScore, 0),
    0,
  );
