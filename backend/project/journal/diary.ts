/*
 * Keeps the journal entries of all project sites and serves their listing, correction and audit, a
 * summary added up from them, and reminders about progress. Two flags steer an entry: `modify`
 * allows changing and deleting it, `check` says that it still waits for an audit. The summary is
 * computed from the entries on each request, so it follows their changes at once. The reminders
 * and the progress table are fixed data built from the sites, which entries don't affect.
 */
import { dayBefore } from '../../clock.ts';
import type { Call } from '../../call.ts';
import { records } from '../../records.ts';
import { on, pageOf, refuse, service, type Answer } from '../../service.ts';
import { inQuery } from '../../terms.ts';
import { forProject } from '../construction/terms.ts';
import { projectSystem } from '../system.ts';
import { categories, processes, sites, sizes } from './sites.ts';

/**
 * The flags are optional in the type, and a missing one counts as false: the entry is then locked
 * or already audited.
 */
interface JournalEntry {
  id?: string;
  day: string;
  modify?: boolean;
  check?: boolean;
  [field: string]: unknown;
}

/** Most of today, so that the month has more than one page from its first day on. */
const seed = (): JournalEntry[] =>
  Array.from({ length: 56 }, (_, index) => {
    // The different cycle lengths mix sites, products and sizes. They need at least 12 sites, 3
    // categories and 20 sizes to index into.
    const site = sites[index % 12]!;
    const category = categories[index % 3]!;
    const [height, width] = sizes[index % 20]!.split('*').map(Number);
    // The first 46 entries are of today; the other ten lie 46 to 55 days back, one per day.
    return {
      day: dayBefore(index < 46 ? 0 : index),
      project_xh: site.project_xh,
      project_code: site.project_code,
      keshi: site.project_dept_name,
      project_name: site.project_name,
      contract_totalnum: String(site.contract_totalnum),
      product_dalei: category.name,
      product_fenlei: category.subitem[0]!.name,
      process: processes[2 + (index % 5)]!,
      guige: `${height}*${width}`,
      shigong_type: index % 4 ? '正常施工' : '返工',
      shigong_num: String(4 + index),
      shigong_area: ((height! * width!) / 1e6).toFixed(2),
      abnormal_remark: '',
      createman: '周敏',
      manager_check_remark: '',
      section_chief_remark: '',
      modify: index % 3 !== 2,
      check: index % 4 !== 3,
    };
  });

/**
 * Turns a table of field and title into column definitions, in the order the table is written.
 */
const columns = (fields: Record<string, string>) =>
  Object.entries(fields).map(([field, headerName]) => ({ field, headerName }));

const header = [
  ...columns({
    project_xh: '项目序号',
    project_code: '项目编码',
    keshi: '科室',
    project_name: '项目名称',
    contract_totalnum: '合同量',
    product_dalei: '产品大类',
    product_fenlei: '产品分类',
    process: '工序',
    guige: '规格(高*宽)',
    shigong_type: '施工分类',
    shigong_num: '施工量',
    shigong_area: '施工面积(㎡)',
    abnormal_remark: '异常事项备注',
    createman: '经手人',
    manager_check_remark: '项目经理审核意见',
    section_chief_remark: '项目科长审核意见',
  }),
  { headerName: '操作', field: 'operate', noText: true },
];

/**
 * The fields are those of the groups built in `sums`, which are named differently from the fields
 * of an entry.
 */
const summaryHeader = columns({
  projectXh: '项目序号',
  projectCode: '项目编码',
  projectDeptName: '科室',
  projectName: '项目名称',
  contractNum: '合同量',
  productCategories: '产品大类',
  productFenlei: '产品分类',
  process: '工序',
  guige: '规格(高*宽)',
  constructionType: '施工分类',
  shigongNum: '施工量',
});

/** How far the sites are; every seventh is late. */
const progress = sites.map(({ project_xh, project_name, project_dept_name }, index) => ({
  projectNumber: project_xh,
  projectName: project_name,
  projectDeptName: project_dept_name,
  ...Object.fromEntries(
    processes.map((_, step) => [`step${step}`, step <= index % 7 ? `${8 + index}樘` : '-']),
  ),
  currentProcess: index === 5 ? '' : `step${index % 7}`,
  overdue: index % 7 === 1,
}));

/**
 * The step columns are keyed by position, `step0` onwards, as in `progress`. There the site at
 * index 9 has 9 % 7 = 2, so steps 0 to 2 show 17樘, later ones show a dash and `step2` is current.
 */
const progressHeader = columns({
  projectNumber: '项目序号',
  projectName: '项目名称',
  projectDeptName: '科室',
  ...Object.fromEntries(processes.map((name, step) => [`step${step}`, name])),
});

/** What was done on the sites of all projects. */
export const diary = service('/project/journal', projectSystem, (world) => {
  const entries = records(world, 'journal', seed, {
    filters: [],
    reply: ['list', 'count'],
    // An empty bound is open and both days are included. The comparison is of text, so the days
    // must sort as text in the order of time.
    only: ({ day }, { value }) =>
      (!value('stime') || day >= value('stime')) && (!value('etime') || day <= value('etime')),
  });
  /** Somebody may have passed it since the list was loaded. */
  const unlessPassed =
    (change: Answer): Answer =>
    (call) =>
      entries.named(call).every(({ modify }) => modify)
        ? change(call)
        : refuse('该记录已审核通过，不能修改或删除');
  // Gives the very object from `sites`, which `getSpecifications` relies on, or undefined if the
  // number is unknown.
  const siteOf = ({ value }: Call) => sites.find(({ project_xh }) => project_xh === value('project_xh'));
  // Some screens expect `subitem` and `count` where `pageOf` gives `list` and `total`.
  const paged = (rows: object[], call: Call) => {
    const { list: subitem, total: count } = pageOf(rows, call);
    return { subitem, count };
  };

  // Adds up the amount of work of entries that agree in project, product class, process, size and
  // kind of work. The remaining columns are taken from the first entry of a group.
  const sums = () => {
    const groups = new Map<string, Record<string, unknown> & { shigongNum: number }>();
    for (const entry of entries.all()) {
      const { project_xh, product_fenlei, process, guige, shigong_type } = entry;
      // The line break keeps neighbouring values apart, so that 1 and 23 don't make the same key
      // as 12 and 3.
      const key = [project_xh, product_fenlei, process, guige, shigong_type].join('\n');
      const group = groups.get(key) ?? {
        projectXh: project_xh,
        projectCode: entry.project_code,
        projectDeptName: entry.keshi,
        projectName: entry.project_name,
        contractNum: entry.contract_totalnum,
        process,
        guige,
        productCategories: entry.product_dalei,
        productFenlei: product_fenlei,
        constructionType: shigong_type,
        shigongNum: 0,
      };
      // `shigong_num` is text: without the conversion, 4 and 16 would be joined to a string
      // instead of giving 20.
      group.shigongNum += Number(entry.shigong_num);
      groups.set(key, group);
    }
    // Groups come out in the order in which their first entries appear, which keeps the pages
    // stable between requests.
    return [...groups.values()];
  };
  /** By which column the summary is narrowed under which name. */
  const narrows = {
    process: 'process',
    productCategories: 'productCategories',
    productClass: 'productFenlei',
    constructionType: 'constructionType',
    projectXh: 'projectXh',
    projectName: 'projectName',
    specifications: 'guige',
  };

  return {
    getListUrl: on({ token: inQuery }, (call) => ({
      ...entries.list(call),
      header,
      auth: { check: call.person?.role === 'staff' ? '2' : '1' },
    })),
    // The day and the flags follow the request's data, so the request can't set them: a new entry
    // is always of today, open to changes and waiting for an audit.
    addUrl: (call) => {
      entries.add(call, { ...call.body.data, day: dayBefore(0), modify: true, check: true });
    },
    // A corrected entry is reviewed again.
    editUrl: unlessPassed(entries.change(({ body }) => ({ ...body.data, check: true }))),
    deleteUrl: unlessPassed(entries.remove),
    checkUrl: on(forProject, (call) => {
      const { id, remark, result } = call.body.data;
      const audited = entries.all().filter((entry) => id.includes(entry.id));
      // If no entry is found or one has been audited, the whole selection is refused before any
      // entry changes.
      if (!audited.length || audited.some(({ check }) => !check)) return refuse('记录已审核，请刷新后重试');
      for (const entry of audited) {
        // A `result` of 1 locks the entry. Any other leaves `modify` true, so it can be corrected,
        // and `editUrl` then sets `check` again for another audit.
        Object.assign(entry, { check: false, modify: result !== 1, manager_check_remark: remark || '通过' });
      }
    }),

    // Supplies the choices for filling in an entry; the name of the person is left undefined if
    // nobody is signed in.
    getProcess: ({ person }) => ({
      createman: person?.name,
      constructionClassfy: [{ name: '正常施工' }, { name: '返工' }, { name: '维修' }],
      productCategory: categories,
      productGx: processes.map((name) => ({ name })),
    }),
    getProjectXh: (call) =>
      paged(
        sites
          .filter(({ project_xh }) => project_xh.includes(call.value('searchkey')))
          .map(({ project_xh }) => ({ project_xh })),
        call,
      ),
    // The site is returned as it stands, with all its fields.
    getProjectInfo: (call) => siteOf(call) ?? refuse('该项目不存在'),
    getchiocecondition: () => ({ productCategory: categories }),
    getProcessnew: (call) =>
      paged(
        processes.map((process) => ({ process })),
        call,
      ),
    getSpecifications: on({ token: inQuery }, (call) => {
      // Compares object identity: only the first site offers all sizes. Other sites, and a request
      // without a known project, get the first twelve, and the search is applied after that cut.
      const first = siteOf(call) === sites[0];
      const names = (first ? sizes : sizes.slice(0, 12)).filter((name) =>
        name.includes(call.value('searchkey')),
      );
      // This reply keeps `list` and `total`, unlike those that go through `paged`.
      return pageOf(
        names.map((name) => ({ name })),
        call,
      );
    }),

    getProcessRemind: on({ token: inQuery }, (call) =>
      pageOf(
        progress.slice(0, 23).map(({ projectNumber, overdue }) => ({
          projectNumber,
          state: overdue ? '工序填报已逾期，请尽快填报' : '今日工序待填报',
        })),
        call,
      ),
    ),
    getProcessRemindDetail: on({ token: inQuery }, (call) => ({
      ...pageOf(
        progress.filter(({ projectNumber }) => projectNumber.includes(call.value('projectNumber'))),
        call,
      ),
      header: progressHeader,
    })),
    journalSummary: on({ token: inQuery }, (call) => {
      // A row must contain the text of every filter, and an empty filter matches all rows. Numbers
      // and missing fields are turned into text first. `productClass` and `specifications` are the
      // names that differ from their columns, `productFenlei` and `guige`.
      const found = sums().filter((row: Record<string, unknown>) =>
        Object.entries(narrows).every(([name, field]) => String(row[field]).includes(call.value(name))),
      );
      // Paging comes after the filter, so the total counts only the groups that matched.
      return { ...pageOf(found, call), header: summaryHeader };
    }),
  };
});
