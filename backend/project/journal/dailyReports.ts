/*
 * Keeps the daily reports of installers and serves their listing, entry, correction, deletion and
 * audit. A report starts in state 1 and an audit moves it to 2, passed, or 3, rejected. Correcting
 * a rejected report puts it back to 1, so it can be audited again, while a passed one can be
 * neither changed nor deleted. Reports are stored whole, but the list shows one row per
 * specification.
 */
import { dayBefore } from '../../clock.ts';
import { records } from '../../records.ts';
import { on, pageOf, refuse, service, type Answer } from '../../service.ts';
import { inQuery } from '../../terms.ts';
import { forProject } from '../construction/terms.ts';
import { projectSystem } from '../system.ts';

/**
 * Numbers are held as text here and converted where they are calculated with.
 */
interface Spec {
  guige?: string;
  num?: string;
  avg_num?: string;
}

/**
 * `batch` identifies a report in changes, deletions and audits. The index signature admits the
 * many descriptive fields that are only stored and shown.
 */
interface Report {
  batch?: string;
  project_id: string;
  installation_date: string;
  state: string;
  specList?: Spec[];
  [field: string]: unknown;
}

const step = (name: string, measurement_unit: string, unit_price: string) => ({
  name,
  measurement_unit,
  unit_price,
});

const products = [
  {
    name: '入户门',
    costCategoryList: [
      {
        name: '安装',
        processNameList: [
          step('门框安装', '元/樘', '35'),
          step('搬运上楼', '元/樘/层', '2'),
          step('平地搬运', '元/樘/80米', '3'),
        ],
      },
      {
        name: '点工',
        processNameList: [step('零星小时工', '元/小时', '40'), step('零星日工', '元/天', '320')],
      },
    ],
  },
  {
    name: '防火门',
    costCategoryList: [{ name: '安装', processNameList: [step('整门安装', '元/樘', '55')] }],
  },
];

const states = [
  { id: '1', name: '待项目经理审核' },
  { id: '2', name: '审核通过' },
  { id: '3', name: '审核不通过' },
];

/**
 * The keys are the values of `type` that `daylogdic` answers.
 */
const dictionaries: Record<string, string[]> = {
  expense_category: ['正常费用', '售后费用'],
  expense_base: ['永康基地', '武义基地'],
};

const installers = ['张师傅', '李师傅', '王师傅', '赵师傅', '陈师傅'];

/**
 * `avg_num` is the share of one installer: 12 doors among 3 people give 4.00.
 */
const done = (guige: string, num: number, people: number) => ({
  guige,
  num: String(num),
  avg_num: (num / people).toFixed(2),
});

/**
 * Reports have one to three dealers by turns. The second specification appears only where there is
 * a single dealer, which is why its share is divided by 1.
 */
const seed = (): Report[] =>
  Array.from({ length: 34 }, (_, index) => ({
    batch: `RB2027${String(index + 1).padStart(4, '0')}`,
    project_id: '101',
    building: `${(index % 6) + 1}幢-1单元-${(index % 9) + 1}层`,
    group: '张师傅安装队',
    installation_date: dayBefore(index % 28),
    base_name: '永康基地',
    dealer: installers.slice(0, (index % 3) + 1),
    product_cate: '入户门',
    cost_cate: '安装',
    processname: '门框安装',
    measurement_unit: '元/樘',
    unit_price: '35',
    measurement_value: '',
    install_number: `AZ${2700 + index}`,
    expense_category: '正常费用',
    expense_base: '',
    remark: '',
    specList: [done('2050*950', 12, (index % 3) + 1), ...(index % 3 ? [] : [done('2100*1500', 4, 1)])],
    state: index % 4 === 3 ? '2' : '1',
  }));

/**
 * Despite the name this is the area, in square metres from millimetres: 2050*950 gives 1.9475,
 * shown as 1.95. A missing specification gives 0, because both factors fall back to or convert to
 * 0.
 */
const widthOf = (guige = '') => {
  const [height = 0, width = 0] = guige.split('*').map(Number);
  return (height * width) / 1e6;
};

/**
 * The order here is the order of the columns on screen. `statetext`, `area` and `total_cost` are
 * not stored; `dayloglist` adds them to the rows.
 */
const columns = {
  batch: '流水号',
  statetext: '状态',
  group: '安装队伍',
  building: '楼栋',
  product_cate: '产品类别',
  processname: '工序细分',
  measurement_value: '计量',
  guige: '规格',
  num: '安装数量',
  avg_num: '平分数量',
  area: '面积',
  unit_price: '单价',
  total_cost: '合计',
  remark: '备注',
  check_remark: '审核意见',
};

const header = [
  ...Object.entries(columns).map(([field, headerName]) => ({ field, headerName })),
  { headerName: '操作', field: 'operate', noText: true },
];

/** What the installers of a project did each day. */
export const dailyReports = service('/project/IDIndex', { ...projectSystem, token: inQuery }, (world) => {
  const reports = records(world, 'RB', seed, {
    key: 'batch',
    filters: ['project_id', 'state', 'base_name'],
  });
  // Maps the name of a request value to the report field it searches; they differ for `fix_mode`,
  // which looks in `product_cate`.
  const named = {
    fix_mode: 'product_cate',
    cost_cate: 'cost_cate',
    processname: 'processname',
    batch: 'batch',
  };
  /** Somebody may have passed it since the list was loaded. */
  const unlessPassed =
    (change: Answer): Answer =>
    (call) => {
      // Only state 2 blocks the change. One passed report among those named refuses the whole
      // call, and its batch is given in the message.
      const passed = reports.named(call).find(({ state }) => state === '2');
      return passed ? refuse(`${passed.batch}已审核通过，不能修改或删除`) : change(call);
    };
  const inBoth = { values: ['query' as const, 'body' as const] };

  return {
    // An unknown type gets an empty list.
    daylogdic: ({ value }) => (dictionaries[value('type')] ?? []).map((label) => ({ label })),
    getcondition: () => ({
      position: '队长',
      team: '张师傅安装队',
      base_name: '永康基地',
      area_type: '县城',
      stateList: states,
      productCategoryList: products,
      base_list: [{ base_name: '永康基地' }, { base_name: '金华基地' }],
      floorList: Array.from({ length: 18 }, (_, index) => ({ building: `1幢-1单元-${index + 1}层` })),
      dealerList: installers.map((name) => ({ name })),
      measurement_unit: ['元/樘'],
    }),
    // Filters whole reports first, then splits them into rows and pages last. The count is
    // therefore of rows: a report with two specifications counts twice.
    dayloglist: (call) => {
      const { value } = call;
      // Dates are compared as text, both ends included, which needs year, month and day in that
      // order and with fixed width. Empty values let every report through. `dealer` is a list, so
      // it is joined with commas before the name is searched in it. A report without
      // specifications still gives one row, priced as a quantity of 1; otherwise 12 doors at 35
      // make 420.
      const rows = reports
        .found(call)
        .filter(
          (report) =>
            (!value('startDate') || report.installation_date >= value('startDate')) &&
            (!value('endDate') || report.installation_date <= value('endDate')) &&
            String(report.dealer).includes(value('name')) &&
            ['', report.expense_category].includes(value('expense_category')) &&
            ['', report.expense_base].includes(value('expense_base')) &&
            Object.entries(named).every(([name, field]) => String(report[field]).includes(value(name))),
        )
        .flatMap(({ specList, state, ...report }) =>
          (specList?.length ? specList : [{}]).map((spec: Spec) => ({
            ...report,
            ...spec,
            state,
            area: widthOf(spec.guige).toFixed(2),
            statetext: states.find(({ id }) => id === state)?.name,
            total_cost: Number(report.unit_price) * (Number(spec.num) || 1),
            check_flag: state === '1',
            modify_flag: state !== '2',
          })),
        );
      // Renames `total` to `count`, the name this reply uses.
      const { list, total: count } = pageOf(rows, call);
      return { list, count, header, auth: { check: '1', check_name: '项目经理审核' } };
    },
    daylogdetail: reports.detail,
    daylogadd: on(inBoth, (call) => reports.add(call, { ...call.body.data, state: '1' })),
    daylogupdate: on(inBoth, unlessPassed(reports.change(({ body }) => ({ ...body.data, state: '1' })))),
    daylogdel: on({ ...forProject, token: projectSystem.token }, unlessPassed(reports.remove)),
    daylogcheck: on({ ...forProject, token: projectSystem.token }, ({ body }) => {
      const { list, result, remark: check_remark } = body.data;
      // Batches that don't exist are ignored as long as at least one is found.
      const audited = reports.all().filter(({ batch }) => list.includes(batch));
      if (!audited.length) return refuse('记录不存在');
      // An audit applies only to reports still waiting for it. The check covers the whole
      // selection before the loop, so a refusal leaves no report half done.
      const done = audited.find(({ state }) => state !== '1');
      if (done) return refuse(`${done.batch}已审核`);
      for (const report of audited) {
        // `result` must be the number 1 to pass; any other value, the text '1' included, rejects.
        Object.assign(report, { state: result === 1 ? '2' : '3', check_remark });
      }
    }),
  };
});
