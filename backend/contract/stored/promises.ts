/*
 * Builds stored applications of type 21, enough to fill several pages. A number goes into promise
 * and comes back as a record, which the exported list wraps with a status and, in some rows, the
 * remarks of a check or an ending. Numbers 10 to 53 come first, all with status 1, then 9 down to
 * 1 written by hand. Each number is used once, so a new row needs a number of its own to keep its
 * contract number unique.
 */
import type { StoredApplication } from '../applications.ts';

/**
 * The number fixes what varies: promise(10) gives 江南府4期, as 10 % 3 is 1 and 1 + 3 is 4, with
 * contract number GC2027011. Only the default dataType leaves the customer's name and contact
 * empty.
 */
const promise = (number: number, dataType = '非集采直接工程') => ({
  dataType,
  partners: ['杭州滨江建设集团', '永康市城建投资有限公司', '金华宏远置业'][number % 3],
  projectName: `${['滨江花园', '江南府', '云溪小镇'][number % 3]}${1 + Math.floor(number / 3)}期`,
  projectProvince: '浙江省',
  projectCity: '金华市',
  projectCounty: '永康市',
  projectAddress: `科源路${number + 1}号`,
  developmentMode: '自有资源开发  自营',
  buildCompany: '永康市城建投资有限公司',
  contractingCompany: '浙江宏达建设集团',
  projectContactName: '何晓芸',
  projectContactTitle: '采购经理',
  projectContactInformation: '057986661234',
  projectOther: '',
  projectContractNo: `GC2027${String(number + 1).padStart(3, '0')}`,
  customerName: dataType === '非集采直接工程' ? '' : '永康市恒达门业专卖店',
  customerLegalPerson: '',
  customerRelationship: '',
  customerContactName: dataType === '非集采直接工程' ? '' : '陈国强',
  customerContactTitle: '',
  customerContactInformation: '',
  customerOther: '',
  customerContractNo: '',
  authorizerSign: '张建国',
});

/**
 * The row with status 2 writes its own pair of these fields instead.
 */
const managerCheck = { managerCheckRemark: '情况属实，同意。', managerCheckStatus: 1 };

/** Enough of them for several pages, and one in each state. */
export const promises: StoredApplication[] = [
  ...Array.from({ length: 44 }, (_, index) => ({
    contructTypeId: 21,
    status: 1,
    ...managerCheck,
    record: promise(index + 10),
  })),
  { contructTypeId: 21, status: 9, record: promise(9) },
  { contructTypeId: 21, status: 6, record: promise(8), ...managerCheck },
  { contructTypeId: 21, status: 5, record: promise(7), endRemark: '客户取消了该项目。' },
  { contructTypeId: 21, status: 4, record: promise(6), endRemark: '范本已修改，请按新范本重新申请。' },
  // No department has this name any more.
  { contructTypeId: 21, status: 3, record: promise(5), salesDepartment: '西北销售部' },
  { contructTypeId: 21, status: 3, record: promise(4, '挂靠业务'), ...managerCheck, checkRemark: '已审核。' },
  {
    contructTypeId: 21,
    status: 2,
    record: promise(3),
    managerCheckRemark: '合作方名称与备案不一致。',
    managerCheckStatus: 2,
    checkRemark: '请核对后重新提交。',
  },
  { contructTypeId: 21, record: promise(2, '三方业务 (含税)') },
  { contructTypeId: 21, record: promise(1) },
];
