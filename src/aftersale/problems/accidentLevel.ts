import { leadingNumber } from '@/kit/money';

/** From which loss in yuan on an accident has the next level. */
type Bounds = [loss: number, level: string][];

const grades = (medium: number, large: number, severe: number): Bounds => [
  [0, '轻度'],
  [medium, '中度'],
  [large, '重大'],
  [severe, '特大'],
];

const projects = grades(3000, 10000, 50000);
const usual = grades(2000, 5000, 30000);

const byBusiness: Record<string, Bounds> = {
  集采工程: projects,
  招商工程: projects,
  渠道零售: grades(100, 300, 800),
  工程配套产品: grades(1000, 3000, 10000),
};

/** The older form asks for no kind of business, and knows one more level. */
const older: Bounds = [
  [0, '轻度'],
  [1000, '中度'],
  [3000, '重度'],
  [5000, '重大'],
  [50000, '特大'],
];

function levelIn(bounds: Bounds, loss: unknown) {
  const yuan = leadingNumber(loss);
  return yuan === undefined ? '无' : (bounds.findLast(([from]) => yuan >= from) ?? bounds[0]!)[1];
}

/** How grave an accident is, by its estimated loss. */
export const getAccidentLevel = (loss: unknown, businessType = '') =>
  levelIn(byBusiness[businessType] ?? usual, loss);

export const getOlderAccidentLevel = (loss: unknown) => levelIn(older, loss);

const colours: Record<string, string> = {
  特大: '#FF4040',
  重大: '#FF8040',
  重度: '#FFBF40',
  中度: '#FFE73C',
};

export const getDegreeLabelColor = (level?: string) => colours[level ?? ''] ?? '#CEE639';
