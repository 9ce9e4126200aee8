import type { RiskEntry } from '../../src/customer/risk/risk.ts';
import { on, pageOf, service } from '../service.ts';
import { inQuery, type Terms } from '../terms.ts';
import type { World } from '../world.ts';

const kinds = [
  { label: '合同风险', value: 1 },
  { label: '回款风险', value: 2 },
  { label: '安装安全', value: 3 },
];

interface Case {
  analogyCase: string;
  /** Below the public host of the cases, or the whole address. */
  file?: string;
}

const cases: Case[] = [
  { analogyCase: '滨江花园项目检测报告', file: 'report.pdf' },
  { analogyCase: '口头变更门扇尺寸，工程方拒收 36 樘，双方各承担一半损失。' },
  { analogyCase: '某精装修项目合同纠纷', file: 'contract.docx' },
  { analogyCase: '城南安置房现场照片', file: 'site.jpg' },
  { analogyCase: '安装说明', file: 'notes.txt' },
  { analogyCase: '历年调价记录', file: 'prices.xlsx' },
];

const memos = [
  ['合同未写明付款节点，项目方拖延付款', '签约前由法务核对付款条款，每个节点附验收单'],
  ['现场变更没有书面确认，产品无法验收', '任何变更先取得盖章的变更单，再下单生产'],
  ['收货人与合同不符，货款两头落空', '发货前核对收货授权书，留存身份证明'],
  ['高层吊装没有围挡，门扇坠落伤人', '吊装区设围挡和专人看守，六级以上大风停止作业'],
];

const entriesOf = (world: World, kind: number): RiskEntry[] =>
  Array.from({ length: kind === 1 ? 45 : 6 }, (_, index) => {
    const [riskMemo, measuresAndRecommendations] = memos[(index + kind - 1) % memos.length]!;
    const { analogyCase, file } = cases[index % cases.length]!;
    // The first of a type is filed under its address in the maker's own network.
    const folder = index ? '/h5/file/id/' : '/internal/pdf/';
    return {
      riskCategories: index === 1 ? '' : ['付款', '验收', '履约'][index % 3],
      riskMemo: `${riskMemo}（第 ${index + 1} 例）`,
      measuresAndRecommendations,
      riskDivide: index % 2 ? '外部风险' : '内部风险',
      riskRank: ['高', '中', '低'][index % 3],
      riskType: index % 4 ? '工程类' : '零售类',
      analogyCase,
      analogyCaseUrl: file && world.at(folder + file),
    };
  });

/** The library lets in by a token of its own. */
const byOwnToken = (token: Terms['token']): Terms => ({ system: 'risk', token });

export const risks = service('/risks', byOwnToken({ body: 'token' }), (world) => ({
  getRiskRoute: on({ system: 'platform', token: inQuery }, ({ token }) => ({
    getRiskListUrl: world.at('/risks/list'),
    getRiskTypeUrl: world.at('/risks/types'),
    riskToken: `risk-${token}`,
  })),
  types: on(byOwnToken(inQuery), () => kinds),
  list: (call) =>
    pageOf(
      entriesOf(world, Number(call.value('type'))).filter((entry) =>
        Object.values(entry).join('\n').includes(call.value('searchKey')),
      ),
      call,
    ),
}));
