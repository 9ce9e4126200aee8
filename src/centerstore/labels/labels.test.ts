import type { LabelPageOptions, LabelRow } from './labelTable';
import { LabelPrinter } from './LabelPrinter';
import { readLabel } from './readLabel';
import { counterfoil, labelPage, limitLine, mainLabel, type LabelPlan } from './shippingLabels';

const address = '浙江省杭州市余杭区临平街道启明路八一八号启明物流园三期十二幢二单元五零一室东侧货梯口';

const plan: LabelPlan = {
  totalNumber: 3,
  doorNumber: '2',
  fittingNumber: '1',
  recipientName: '王建国',
  recipientPhone: '13800000041',
  recipientAddress: address.slice(0, 40),
  recipientAddressDetails: '',
  logisticName: '永康市顺达物流有限公司第二分公司五金城',
  logisticAddress: '永康',
  logisticPhone: '0579-1',
};

/** The commands of a page without its head and its time. */
const commandsOf = (rows: LabelRow[], options: LabelPageOptions = labelPage) =>
  new LabelPrinter()
    .pageOf(rows, options)
    .replace(/打印时间:.*/, '打印时间')
    .split('\r\n')
    .slice(2, -2);

const textsOf = (rows: LabelRow[]) =>
  readLabel(new LabelPrinter().pageOf(rows, labelPage)).texts.map(({ text }) => text);

test('the counterfoil of a long address, command by command', () => {
  const page = new LabelPrinter().pageOf(counterfoil(plan, 'FH1', 3), labelPage);
  expect(page.replace(/打印时间:[-\d]{10} [:\d]{8}\r/, '打印时间\r').split('\r\n')).toEqual([
    '! 0 200 200 708 1 ',
    'PAGE-WIDTH 598',
    'BOX 15 39 551 94 1',
    ...['SETBOLD 0', 'T 0 24  23 54.5 打印时间', 'SETMAG 0 0'],
    ...['LINE 15 94 15 149 1', 'LINE 551 94 551 149 1', 'LINE 15 149 551 149 1'],
    ...['SETBOLD 1', 'T 0 24  23 109.5 副联', 'SETMAG 0 0', 'INVERSE-LINE 15 93 78 93 56'],
    ...['LINE 78 94 78 149 1', 'SETBOLD 0', 'T 0 24  86 109.5 运单号', 'SETMAG 0 0'],
    ...['LINE 220 94 220 149 1', 'SETBOLD 0', 'T 0 24  228 109.5 FH1', 'SETMAG 0 0'],
    ...['LINE 15 149 15 307 1', 'LINE 551 149 551 307 1', 'LINE 15 307 551 307 1'],
    ...['SETBOLD 1', 'T 0 24  23 202.5 收货', 'SETMAG 0 0'],
    ...['SETBOLD 1', 'T 0 24  23 233.5 信息', 'SETMAG 0 0'],
    ...['LINE 78 149 78 307 1', 'SETBOLD 0', 'T 0 24  86 176 收货人', 'SETMAG 0 0'],
    ...['LINE 78 228 220 228 1', 'SETBOLD 0', 'T 0 24  86 255 收货地址', 'SETMAG 0 0'],
    ...['LINE 220 149 220 307 1', 'ML 28', 'T 0 24 228 177', '王建国', 'ENDML'],
    'LINE 220 228 551 228 1',
    ...['ML 28', 'T 0 24 228 242.5', '浙江省杭州市余杭区临平街道', '启明路八一八号启明物流……', 'ENDML'],
    ...['LINE 15 307 15 362 1', 'LINE 551 307 551 362 1', 'LINE 15 362 551 362 1'],
    ...['SETMAG 2 2', 'SETBOLD 1', 'SETMAG 2 2', 'T 0 16  23 318.5 共 3 件', 'SETMAG 0 0'],
    'PRINT',
    '',
  ]);
});

test('the rules of the main label lie where the paper has them, and its texts end in time', () => {
  const { lines, inverted } = readLabel(new LabelPrinter().pageOf(mainLabel(plan, 'FH1', 2, 3), labelPage));
  const across = lines.filter(({ x0, x1, y0, y1 }) => y0 === y1 && x0 === 15 && x1 === 551);
  expect(across.map(({ y0 }) => y0)).toEqual([23, 70, 125, 314, 448, 503, 669]);
  const down = lines.filter(({ x0, x1 }) => x0 === x1);
  expect([...new Set(down.map(({ x0 }) => x0))].sort((a, b) => a - b)).toEqual(
    expect.arrayContaining([15, 55, 196, 338, 401, 551]),
  );
  expect(inverted).toEqual([
    { x: 401, y: 22, width: 150, height: 48 },
    { x: 15, y: 69, width: 40, height: 56 },
  ]);
  const texts = textsOf(mainLabel(plan, 'FH1', 2, 3));
  expect(texts).toEqual(
    expect.arrayContaining([
      ...['主', '联', 'FH1', '王建国 13800000041', '3 件', '第 2 件 / 共 3 件', '永康市顺达物流有限公司第……'],
      ...['浙江省杭州市余杭区临平街道启明', '路八一八号启明物流园三期十二…'],
    ]),
  );
  const short = readLabel(
    new LabelPrinter().pageOf(counterfoil({ ...plan, recipientAddress: '永康' }, 'FH1', 3), labelPage),
  );
  expect(Math.max(...short.lines.map(({ y1 }) => y1))).toBe(314);
});

test.each([
  ['', 2, 45, 1, []],
  ['a'.repeat(14), 2, 45, 1, ['a'.repeat(14)]],
  ['a'.repeat(15), 2, 45, 1, [`${'a'.repeat(12)}……`]],
  ['a'.repeat(31), 3, 63, 2, ['a'.repeat(15), 'a'.repeat(16)]],
  ['a'.repeat(32), 3, 63, 2, ['a'.repeat(15), `${'a'.repeat(14)}…`]],
])('%j in size %d on %d mm and %d lines', (text, size, width, most, lines) => {
  expect(limitLine(text, size, width, most)).toEqual(lines);
});

describe('a cell', () => {
  const draw = (column: Partial<NonNullable<LabelRow['columns']>[number]>, row: Partial<LabelRow> = {}) =>
    commandsOf([{ y: 0, ...row, columns: [{ width: 20, ...column }] }]).slice(1);

  test('prints nothing of a text that is missing, but its frame', () => {
    for (const text of ['', 'null', undefined, []]) expect(draw({ text })).toEqual([]);
    expect(commandsOf([{ y: 0 }, { y: 7 }])).toHaveLength(4);
  });

  test('keeps a text on its line, whatever the text holds', () => {
    expect(draw({ text: '王\r\nPRINT\u2028国' })).toContain('T 0 24  7 15.5 王 PRINT 国');
    const block = draw({ text: ['王\nFORM', 'ENDML', 'PRINT'], mutilne: true, paddingY: 0 });
    expect(block).toEqual(['ML 28', 'T 0 24 7 7', '王 FORM', ' ENDML', 'PRINT', 'ENDML']);
  });

  test('centres a block that names no place, and an item has a weight of its own', () => {
    expect(draw({ text: ['a', 'b'], mutilne: true }, { height: 17 })[1]).toBe('T 0 24 7 28.25');
    const bold = draw({ bold: 1, text: [{ text: 'a', bold: 0 }, 'b'] }).filter((line) => /BOLD/.test(line));
    expect(bold).toEqual(['SETBOLD 0', 'SETBOLD 1']);
  });
});

test('a page without bands is refused', async () => {
  expect(await new LabelPrinter().printTable([])).toMatchObject({ ok: false, text: '无数据内容！' });
});
