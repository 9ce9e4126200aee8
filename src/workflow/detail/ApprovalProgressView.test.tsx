import { render } from '@testing-library/react';
import type { TaskHistoryEntry } from '../records';
import { ApprovalProgressView } from './ApprovalProgressView';

/** The texts of the timeline, one behind the other. */
function textsOf(data: any, cusRenderViewMap?: ApprovalProgressView['props']['cusRenderViewMap']) {
  const { container, unmount } = render(
    <ApprovalProgressView data={data} cusRenderViewMap={cusRenderViewMap} />,
  );
  const nodes = document.createTreeWalker(container, NodeFilter.SHOW_TEXT);
  const texts: string[] = [];
  while (nodes.nextNode()) texts.push(nodes.currentNode.nodeValue!.trim());
  unmount();
  return texts.filter(Boolean).slice(1).join('|');
}

const li = { username: '李芳' };
const wu = { username: '吴九' };
const field = (fieldName: string, showColumn: string, more = {}) => ({
  fieldName,
  showColumn,
  showOrHide: 0,
  ...more,
});

test.each<[string, TaskHistoryEntry, string]>([
  [
    'a decision',
    {
      taskName: '审核',
      fromNodeName: '经理',
      createUser: ' 王小明(华东)',
      createTime: '10:20',
      useTime: '2小时',
      result: '同意',
      remark: '可以',
    },
    '小明|审核 (经理)|10:20|王小明(华东)|(同意)|(用时: 2小时)|审核意见|可以',
  ],
  [
    'a comment',
    { taskName: '评论', createUser: '陈(总办)', remark: '收到' },
    '陈|评论|陈(总办)|评论意见|收到',
  ],
  ['a step that nobody is named for', { taskName: null, createUser: null, remark: '收到' }, '审核意见|收到'],
  ['recipients without a name', { ccUserList: [{}, null] as any }, ''],
  ['several recipients', { ccUserList: [li, {} as any, wu] }, '抄送人|李芳,吴九'],
  ['a single recipient', { ccUserList: li }, '抄送人|李芳'],
  [
    'one next step',
    { toNodeName: '财务', nextUserList: [li, wu], toNodeList: [{ toNodeName: '法务' }] },
    '下一步 (财务)|李芳,吴九',
  ],
  [
    'several next steps',
    { toNodeList: [{ toNodeName: '财务', nextUserList: [li] }, { nextUserList: [wu] }] },
    '下一步 (财务)|李芳|下一步|吴九',
  ],
])('%s', (_, entry, texts) => expect(textsOf([entry])).toBe(texts));

test('what was filled in at a step shows by its type', () => {
  const costs = {
    header: ['名称', '金额', '成本'].map((headerName, index) => ({ headerName, field: `c${index}` })),
    data: [{ c0: { text: '海运费' }, c1: 500, c2: 300 }, { c0: { text: '保险费' } }],
  };
  const entry: TaskHistoryEntry = {
    taskName: '审核',
    fromNodeId: 3302,
    subformData: {
      way: { text: '海运' },
      papers: [{ text: '合同' }, { text: '发票' }],
      time: { startDate: '2024-03-01', endDate: '2024-03-09' },
      place: { province: '浙江省', detail: '1号' },
      photos: '已隐藏',
      papersOfMaker: [{ fileId: 'a', originalFilename: '成本.xls' }],
      costs,
      none: [],
    },
    subformFields: [
      field('方式', 'way'),
      field('资料', 'papers', { showOrHide: '3' }),
      field('船期', 'time', { fieldType: 'dateRange' }),
      field('地址', 'place', { fieldType: 'address' }),
      field('照片', 'photos', { fieldType: 'file' }),
      field('内部资料', 'papersOfMaker', { fieldType: 'file', showContent: 0 }),
      field('费用', 'costs', {
        fieldType: 'listBox',
        fieldOptionalValue: [field('名称', 'c0'), field('成本', 'c2', { showOrHide: 1 })],
      }),
      field('其他', 'none'),
      field('内部', 'way', { showOrHide: 1 }),
      field('只看', 'way', { showOrHide: 4 }),
      field('自绘', 'way', { renderView: (_: unknown, values: any) => `走${values.way.text}` }),
    ],
  };
  expect(textsOf([entry])).toBe(
    '审核|方式|海运|资料|合同，发票|船期|2024-03-01 ~ 2024-03-09|地址|浙江省1号|照片|已隐藏|内部资料|已隐藏|' +
      '费用1|名称|海运费|金额|500|费用2|名称|保险费|金额|-|其他|-|走海运',
  );
  expect(textsOf([entry], { 3302: [field('运输', 'way')] })).toBe('审核|运输|海运');
  expect(textsOf([{ ...entry, taskName: '退回' }])).toBe('退回');
});

test('without a history only the heading shows', () => {
  expect(textsOf(null)).toBe('');
  expect(textsOf([null, { taskName: '提交' }])).toBe('提交');
});
