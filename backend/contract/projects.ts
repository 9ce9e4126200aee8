/*
 * Finds the projects that a contract can be about, in two separate sources. Filings made today are
 * read from the world on each call and stand before the fixed ones; the register is fixed. Both
 * searches return at most 20 records, so later ones need a narrower text.
 */
import { dayBefore } from '../clock.ts';
import { filingsIn } from '../project/filing.ts';
import { on } from '../service.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { sale } from './sale.ts';

const cities = ['杭州市', '金华市', '宁波市'];

/**
 * The first entry is also the template for filedToday, which overwrites only some of its fields.
 * Index 4, for example, becomes 江南府2期 with id 505 and code BA20270005.
 */
const filings = Array.from({ length: 36 }, (_, index) => ({
  id: 501 + index,
  projectName: `${['滨江花园', '江南府', '云溪小镇'][index % 3]}${1 + Math.floor(index / 3)}期`,
  projectCode: `BA2027${String(index + 1).padStart(4, '0')}`,
  state: index % 5 === 1 ? 6 : 1,
  stateName: index % 5 === 1 ? '已失效' : '已通过',
  auditStateName: index % 2 ? '' : '开票审核通过',
  province: '浙江省',
  // Not every filing names its city.
  city: index % 7 === 2 ? undefined : cities[index % 3],
  county: ['滨江区', '永康市', '鄞州区'][index % 3],
  detailAddress: `江南大道${index + 1}号`,
  reportPerson: ['周敏', '孙丽'][index % 2],
  reportEntity: '永康城西专卖店',
  entityUnit: '浙江柘岭门业有限公司',
  businessPerson: '王海',
}));

/** What was filed since the demo has started, as contracts know it. */
const filedToday = (world: World) =>
  filingsIn(world)
    .all()
    .filter(({ creat_time }) => creat_time >= dayBefore(0))
    .map((report) => ({
      ...filings[0]!,
      id: report.report_id,
      projectName: report.project_name,
      projectCode: report.project_code ?? '',
      stateName: report.report_state,
      auditStateName: report.report_state_value === 5 ? '开票审核通过' : '',
      province: report.province,
      city: report.city,
      county: report.country,
      detailAddress: report.project_address,
      reportPerson: report.report_personnel,
    }));

/** Numbers that begin with a B are found by a search alone. */
const register = Array.from({ length: 60 }, (_, index) => ({
  projectXh: `${index < 30 ? 'A' : 'B'}${2027001 + index}`,
  projectName: `${index < 30 ? '城北安置房' : '科技园宿舍'}${(index % 30) + 1}号楼`,
  projectAddress: `浙江省金华市永康市科源路${index + 1}号`,
}));

/**
 * The line break between values keeps a search from matching across two fields. An empty text
 * matches every record, and numbers such as an id are searched as text.
 */
const holds = (text: string) => (record: object) => Object.values(record).join('\n').includes(text);

/** Projects that a contract is about: what was filed, and the register of numbers. */
export const projects = sale((world) => ({
  getProjectReportNew: on({ token: inQuery }, ({ value }) => ({
    list:
      value('phone') && value('type') === 'app'
        ? [...filedToday(world), ...filings].filter(holds(value('queryKey'))).slice(0, 20)
        : [],
  })),
  // With an empty search the first 20 are all A numbers, while B2027031 finds exactly one project.
  progdoorProject: ({ value }) => register.filter(holds(value('searchKey'))).slice(0, 20),
}));
