import { dayBefore, timeBefore, timeOn } from '../clock.ts';
import type { Call } from '../call.ts';
import { nextNumber } from '../numbers.ts';
import { records } from '../records.ts';
import { on, refuse, service } from '../service.ts';
import { inPath, inQuery } from '../terms.ts';
import type { World } from '../world.ts';

/** This one audits what the others file. */
const auditor = 'u4';

const option = (name: string, index: number) => ({ id: index + 1, name });
const titled = (title: string) => ({ title });

const stateNames = ['待审核', '冲突审核通过', '冲突审核未通过', '已通过', '优先级失效', '开票审核通过'];
const states = [
  ...stateNames.map((name, id) => ({ id, name })),
  { id: 7, name: '待开票审核' },
  { id: 8, name: '开票审核未通过' },
];
/** As a filing shows it, whichever audit it was. */
const stateText = (name: string) =>
  name.endsWith('未通过') ? '未通过' : name.endsWith('通过') ? '已通过' : name;
const demands = ['无需提前开票', '提前开票', '分批开票'].map(option);
const progress = ['规划设计', '主体施工', '招投标', '合同签订', '竣工验收'].map(option);

const classes = [
  { title: '住宅', child: ['高层', '多层', '别墅'].map(titled) },
  { title: '公共建筑', child: ['医院', '学校', '酒店'].map(titled) },
  { title: '其他' },
];

const question = (title: string, more = {}) => ({
  title,
  choice_one: '开发',
  choice_two: '不开发',
  choice_one_reason: '0',
  choice_two_reason: '0',
  ...more,
});
const supporting = [
  question('防火窗', { required: 1, choice_two_reason: '2' }),
  question('智能锁', { choice_one_reason: '1' }),
  question('钢质门套'),
];
const research = ['铝合金门窗', '装配式墙板', '隔断'].map((title) =>
  question(title, { choice_one: '有需求', choice_two: '无需求' }),
);

const sites = [
  ['金华万达广场二期', '浙江省', '金华市', '金东区', '东市南街1688号'],
  [
    '杭州绿城·桂花园三标段（含地下车库、配套幼儿园及社区服务中心）',
    '浙江省',
    '杭州市',
    '余杭区',
    '文一西路969号',
  ],
  ['义乌国际商贸城酒店', '浙江省', '金华市', '义乌市', '福田路105号'],
  ["O'Neil & 合生中心", '上海市', '上海市', '浦东新区', '世纪大道100号'],
] as const;

/** What the log of a filing tells of an audit, and who has the next one. */
const audited = (
  kind: '冲突' | '开票',
  by: string,
  at: string,
  isPassed: boolean,
  remark = '',
  next = '',
) => ({
  auditTypeName: `${kind}审核`,
  auditStatus: isPassed ? 1 : 2,
  auditStatusName: isPassed ? '已通过' : '未通过',
  updateUser: by,
  updateDate: at,
  auditRemark: remark,
  checkUserName: next,
});

const seed = () =>
  Array.from({ length: 62 }, (_, index) => {
    const [name, province, city, country, project_address] = sites[index % 4]!;
    const state = states[index % states.length]!;
    const isOpen = [0, 1, 2, 7, 8].includes(state.id);
    const isConflict = state.id === 2;
    const checked_remark = isConflict ? '与已有报备重复' : '';
    const at = (time: string) => timeOn(dayBefore(index % 28), time).slice(0, 16);
    return {
      report_id: 301 + index,
      report_state: stateText(state.name),
      report_state_value: state.id,
      project_name: index < 4 ? name : `${name} ${index - 3} 标`,
      renewal: index % 5 === 3,
      allow_edit: isOpen,
      allow_again_add: !isOpen,
      allow_check: isOpen,
      report_personnel: '周敏',
      creat_time: `${dayBefore((index % 28) + 1)} 09:30`,
      report_nums: index % 3 || '',
      end_date: dayBefore((index % 28) - 180),
      project_code: index % 6 === 5 ? '' : `BB2027${100 + index}`,
      project_number: `GC${2700 + index}`,
      checked_by: state.id ? '孙丽' : '',
      invoicing_checked_by: state.id > 4 ? '刘芳' : '',
      checked_remark,
      audits: [
        ...(state.id
          ? [audited('冲突', '孙丽', at('08:30:00'), !isConflict, checked_remark, isConflict ? '' : '刘芳')]
          : []),
        ...([5, 8].includes(state.id) ? [audited('开票', '刘芳', at('09:10:00'), state.id === 5)] : []),
      ],
      project_progress: 2,
      invoicing_demand: (index % 3) + 1,
      invoicing_remark: index % 3 ? '甲方要求' : '',
      build_class: '住宅',
      build_type: '住宅-高层',
      customer_type: '房地产商',
      building_range: index % 4 === 1 ? '' : '1-6 号楼',
      main_contractors: '中天建设集团',
      jiafang: '万达置业',
      province,
      city,
      country,
      project_address,
      project_content: '进户门；防火门',
      supporting_product: supporting.map((one, position) => ({
        ...one,
        value: position ? '开发' : '不开发',
        reason: position ? '' : '已有供应商',
      })),
      research_product: research.map((one) => ({ ...one, value: '无需求' })),
      manager: '王建国',
      // Older ones were filed before anybody asked for these.
      ...(index % 4 !== 1 && {
        reporter_level: { id: 2, name: '分公司' },
        business_type: { id: 1, name: '直营' },
        developType: { id: 1, name: '自主开发' },
      }),
    };
  });

const managers = Array.from({ length: 45 }, (_, index) => ({
  managerName: index < 2 ? '王建国' : `${'李张刘陈'[index % 4]}经理${index}`,
  employeeId: `1${1000 + index}`,
  phoneManager: index % 3 ? `139${10000000 + index}` : '',
}));
const auditors = ['刘芳', '孙丽', '何勇'].map((reporter, index) => ({
  reporter,
  reporterPhone: `1380000000${index + 3}`,
}));

const fitsIn = (date: string, call: Call) =>
  (!call.value('stime') || date >= call.value('stime')) &&
  (!call.value('etime') || date.slice(0, 10) <= call.value('etime'));

export const filingsIn = (world: World) =>
  records(world, 'reports', seed, {
    key: 'report_id',
    search: 'querykey',
    filters: [],
    reply: ['list', 'count'],
    only: (row, call) =>
      ['', String(row.report_state_value)].includes(call.value('state')) &&
      ['', String(row.invoicing_demand)].includes(call.value('invoicingDemand')) &&
      (row.province + row.city + row.country).includes(call.value('address')) &&
      fitsIn(row.creat_time, call),
  });

/** New projects are filed with a service apart, which takes the main token. */
export const filing = service('/filing', { token: inQuery }, (world) => {
  const reports = filingsIn(world);
  const people = (name: string, rows: object[], search: string) =>
    records(world, name, () => rows, { search, filters: [] }).list;
  const changes = { token: inPath };

  return {
    entry: on(changes, ({ person }) => ({
      state_list: states,
      invoicing_demand: demands,
      progress,
      build_type: classes,
      customer_type: ['房地产商', '政府单位', '个人'].map(titled),
      supporting_product: supporting,
      research_product: research,
      project_product: ['进户门', '防火门', '管井门', '人防门'].map(titled),
      developType: ['自主开发', '合作开发'].map(option),
      reporter_level: ['总部', '分公司', '经销商'].map(option),
      business_type: ['直营', '代理'].map(option),
      urls: world.urls('/filing'),
      user_info: { is_show: person?.uid === auditor ? '' : 1 },
    })),
    getReportList: reports.list,
    editReportUrl: on(changes, (call) => {
      const { is_confirm, again_report, report_id, ...report } = call.body.data;
      const isFiled = reports.all().some((one) => one.project_name === report.project_name);
      if (!report_id && is_confirm === 1 && isFiled) {
        return refuse('该工程名称已有报备，是否继续提交？', -3);
      }
      const state = { report_state: '待审核', report_state_value: 0, allow_edit: true, allow_check: true };
      const unaudited = { checked_by: '', invoicing_checked_by: '' };
      const saved = { ...report, ...state, ...unaudited, allow_again_add: false, renewal: false };
      if (report_id) return reports.change(saved)(call);
      const creat_time = timeBefore().slice(0, 16);
      const times = again_report ? Number(report.report_nums || 0) + 1 : 1;
      const number = seed().length + nextNumber(world, 'filings');
      return reports.add(call, {
        // A project that is filed again has its numbers.
        project_code: `BB2027${100 + number}`,
        project_number: `GC${2700 + number}`,
        ...saved,
        creat_time,
        report_nums: times,
        report_personnel: call.person?.name,
        audits: [],
        end_date: dayBefore(-180),
      });
    }),
    getReport: on(changes, reports.detail),
    delReportUrl: on(changes, reports.remove),
    renewalUrl: on(
      changes,
      reports.change(({ body }) => ({
        project_progress: body.data.project_progress,
        renewal: false,
        end_date: dayBefore(-365),
      })),
    ),
    checkReportUrl: on(changes, (call) => {
      const { report_state, reporter_remark, check_user_name = '' } = call.body.data;
      const [report] = reports.named(call);
      if (!report) return refuse('该报备不存在');
      const isFirst = [0, 2].includes(Number(report.report_state_value));
      const code = report_state === '2' ? (isFirst ? 2 : 8) : isFirst ? 1 : 5;
      const by = call.person?.name ?? '';
      const at = timeBefore().slice(0, 16);
      return reports.change({
        report_state_value: code,
        report_state: stateText(states.find(({ id }) => id === code)!.name),
        checked_remark: reporter_remark,
        allow_check: code !== 5,
        allow_edit: code !== 5,
        allow_again_add: code === 5,
        ...(isFirst
          ? { checked_by: by, invoicing_checked_by: check_user_name }
          : { invoicing_checked_by: by }),
        audits: [
          ...report.audits,
          audited(isFirst ? '冲突' : '开票', by, at, report_state !== '2', reporter_remark, check_user_name),
        ],
      })(call);
    }),
    checkUserUrl: people('invoicingAuditors', auditors, 'searchKey'),
    managerUrl: people('filingManagers', managers, 'name'),
    auditLogUrl: (call) => {
      const [report] = reports.named(call);
      if (!report) return [];
      const { report_personnel, creat_time, audits } = report;
      const first = {
        auditTypeName: '提交申请',
        auditStatus: 3,
        auditStatusName: '已提交',
        updateUser: `${report_personnel}(华东工程部)`,
        updateDate: creat_time,
      };
      return [first, ...audits];
    },
  };
});
