import {
  doorProgress,
  getLineProgress,
  getProgressIndex,
  getRealDetailMenu,
  getStatusColor,
  isLineSelectable,
  numProgress,
} from './progress';

test.each([
  [
    'the state where the code is empty',
    { orderstatusColor: '', orderstatecode: '', state_code: '4' },
    '#ffa74a',
  ],
  ['the code before the state', { orderstatecode: 31, state_code: '4' }, '#f20707ff'],
  ['a colour of its own before both', { orderstatusColor: '#123456', orderstatecode: '4' }, '#123456'],
  ['grey for what is not known', { orderstatecode: '7' }, '#888'],
])('the colour of an order: %s', (_, order, color) => expect(getStatusColor(order)).toBe(color));

test.each([
  [{}, -1],
  [{ jhlotnum: '3' }, 0],
  [{ jhlotnum: 12, instorenum: 12, outstorenum: 12, jiecunnum: '0' }, 2],
  [{ jhlotnum: 12, instorenum: 12, outstorenum: 0, jiecunnum: 12 }, 3],
])('%p has reached stage %i', (line, stage) => expect(getProgressIndex(line)).toBe(stage));

test.each([
  ['nothing is started', numProgress, {}, -1, false],
  [
    'some are in the warehouse',
    numProgress,
    { jhlotnum: 12, instorenum: 5, outstorenum: 0, jiecunnum: 5 },
    1,
    false,
  ],
  ['some have left', numProgress, { jhlotnum: 12, instorenum: 12, outstorenum: '5', jiecunnum: 7 }, 2, false],
  ['all have left', numProgress, { jhlotnum: 12, instorenum: 12, outstorenum: '12', jiecunnum: 0 }, 2, true],
  ['some are assembled', doorProgress, { machingNum: 12, assembleNum: 5 }, 3, false],
  ['all are assembled', doorProgress, { machingNum: 12, assembleNum: 12 }, 3, true],
])('the bar of twelve doors when %s', (_, stages, record, progressIndex, isWhole) => {
  expect(getLineProgress(record, 12, stages)).toEqual({ progressIndex, isWhole });
});

test('dealers see the attributes that count above the others', () => {
  const [size, frame] = [
    { label: 'guige', showTop: 1 },
    { label: 'menkuang', showTop: 0 },
  ];
  expect(getRealDetailMenu([frame, null, size], 'out')).toEqual({
    topAttrs: [size],
    realDetailMenu: [frame],
  });
  expect(getRealDetailMenu([frame, size], 'in')).toEqual({ topAttrs: [], realDetailMenu: [frame, size] });
});

test.each([
  [{ orderstatecode: '4' }, true],
  [{ orderstatecode: 9 }, false],
  [{ orderstatecode: '9', enableSelOeb: 1 }, true],
  [{ orderstatecode: '4', enableSelOeb: '' }, false],
])('%p can be picked: %p', (line, can) => expect(isLineSelectable(line)).toBe(can));
