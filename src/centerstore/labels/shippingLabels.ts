import { isDataValid } from '@/base/isDataValid';
import { now } from '@/base/tools/days';
import { dotsOf, fontOf } from './labelFonts';
import type { LabelPageOptions, LabelRow, LabelTextItem } from './labelTable';

type Maybe<T> = T | null | undefined;

/** A shipping plan as its labels show it. Whatever else the server sends with it goes back to it. */
export interface LabelPlan {
  /** How many pieces there are. */
  totalNumber?: Maybe<number | string>;
  doorNumber?: Maybe<string>;
  fittingNumber?: Maybe<string>;
  recipientName?: Maybe<string>;
  recipientPhone?: Maybe<string>;
  recipientAddress?: Maybe<string>;
  recipientAddressDetails?: Maybe<string>;
  logisticName?: Maybe<string>;
  logisticAddress?: Maybe<string>;
  logisticPhone?: Maybe<string>;
}

export const labelPage: LabelPageOptions = { fontSize: 2, pageWidth: 76, pageHeight: 90 };

/**
 * Cuts a text into lines of a size that fit into so many millimetres. What has no room ends in dots. Latin letters count
 * as wide as Chinese ones.
 */
export function limitLine(text: Maybe<string>, size: number, width: number, most = 1) {
  const characters = [...String(text ?? '')];
  const room = dotsOf(width) / fontOf(size).f_height;
  const lines: string[] = [];
  for (let line = 0; Math.floor(line * room) < characters.length; line += 1) {
    lines.push(characters.slice(Math.floor(line * room), Math.floor((line + 1) * room)).join(''));
  }
  if (lines.length <= most) return lines;
  const last = [...lines[most - 1]!].slice(0, -2).join('');
  return [...lines.slice(0, most - 1), last + (size > 2 ? '…' : '……')];
}

const printTime = () => `打印时间:${now()}`;
const counted = (count: Maybe<string>) => (isDataValid(count) ? String(count) : '');

/** The label of one piece. */
export function mainLabel(plan: LabelPlan, invoiceNum: string, piece: number, total: number): LabelRow[] {
  const items = (lines: string[], look: Partial<LabelTextItem>) => lines.map((text) => ({ text, ...look }));
  const number = (text: string, value: Maybe<string>) => ({
    width: 18,
    text,
    bold: 0 as const,
    value: counted(value),
    valueBox: true,
    paddingTop: 2,
    unitText: '件',
    unitfontSize: 2,
  });
  const bands: LabelRow[] = [
    {
      y: 3,
      height: 6,
      columns: [
        { width: 49, text: printTime() },
        { width: 19, text: '发|货|标|签', bold: 1, reverse: true },
      ],
    },
    {
      y: 9,
      columns: [
        { width: 5, text: ['主', '联'], mutilne: true, paddingY: -0.5, bold: 1, reverse: true },
        { width: 18, text: '运单号' },
        { width: 45, text: invoiceNum },
      ],
    },
    {
      y: 16,
      height: 24,
      columns: [
        { width: 5, text: ['收', '货', '信', '息'], bold: 1 },
        {
          width: 63,
          text: [
            {
              text: `${plan.recipientName ?? ''} ${plan.recipientPhone ?? ''}`,
              fontSize: 2,
              paddingTop: 2,
              paddingBottom: 1.5,
            },
            ...items(limitLine(plan.recipientAddress, 3, 63, 2), { fontSize: 3, bold: 1 }),
            ...items(limitLine(plan.recipientAddressDetails, 2, 63), { fontSize: 2, paddingTop: 2 }),
          ],
        },
      ],
    },
    {
      y: 40,
      height: 17,
      columns: [
        { width: 5, text: ['产', '品', '信', '息'], bold: 1 },
        number('门产品', plan.doorNumber),
        number('配件', plan.fittingNumber),
        { width: 25, bold: 0, text: items(['合计', `${total} 件`], { paddingTop: 2 }) },
      ],
    },
    { y: 57, columns: [{ width: 68, text: `第 ${piece} 件 / 共 ${total} 件`, bold: 1, fontSize: 3 }] },
    {
      y: 64,
      height: 21,
      columns: [
        { width: 5, text: ['物', '流', '信', '息'], bold: 1 },
        { width: 18, rows: ['物流名称', '物流地址', '物流电话'].map((text) => ({ text })) },
        {
          width: 45,
          rows: [
            limitLine(plan.logisticName, 2, 45),
            limitLine(plan.logisticAddress, 2, 45),
            String(plan.logisticPhone ?? ''),
          ].map((text) => ({ text, box: true })),
        },
      ],
    },
  ];
  return bands.map((band) => ({ x: 2, ...band }));
}

/** The counterfoil of all pieces. */
export function counterfoil(plan: LabelPlan, invoiceNum: string, total: number): LabelRow[] {
  const [name, address] = [plan.recipientName, plan.recipientAddress].map((text) =>
    limitLine(text, 2, 41, 2),
  );
  const isHigh = Math.max(name!.length, address!.length) > 1;
  const bands: LabelRow[] = [
    { y: 5, box: true, columns: [{ width: 68, text: printTime() }] },
    {
      y: 12,
      columns: [
        { width: 8, text: '副联', bold: 1, reverse: true },
        { width: 18, text: '运单号' },
        { width: 42, text: invoiceNum },
      ],
    },
    {
      y: 19,
      height: isHigh ? 20 : 14,
      columns: [
        { width: 8, text: ['收货', '信息'], bold: 1 },
        { width: 18, rows: [{ text: '收货人' }, { text: '收货地址' }] },
        { width: 42, rows: [name!, address!].map((text) => ({ text, mutilne: true })) },
      ],
    },
    { y: isHigh ? 39 : 33, columns: [{ width: 68, text: `共 ${total} 件`, bold: 1, fontSize: 3 }] },
  ];
  return bands.map((band) => ({ x: 2, ...band }));
}
