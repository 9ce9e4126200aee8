/** What can be applied for. No form of the app knows the last one. */
const names = [
  '联合经营合作合同',
  '开票业务合同',
  '产品销售合同（个人）',
  '供货安装合同',
  '居间合同(有具体项目)',
  '验收提示函',
  '项目配合函',
  '锁具配合函',
  '付款通知函（个人）',
  '产品销售合同（公司）',
  '付款通知函（公司）',
  '居间合同(无具体项目)',
  '代理销售协议-无项目版',
  '代理销售协议-有项目版',
  '风险责任书',
  '投标授权书',
  '签约授权书',
  '日常业务授权书',
  '挂靠工程合同',
  '直营工程产品销售合同',
  '工程项目信息交底承诺书',
  '门店代理协议',
  '定作合同',
  '工程两方协议',
  '集采产品销售合同',
  '集采风险责任书',
  '定作合同（清单）',
  '补充协议（个人）',
  '补充协议（公司）',
  '代收款协议',
  '战略合作框架协议',
];

export const contractTypes = names.map((typename, index) => ({ typeid: index + 1, typename }));

export const typeName = (id: number) =>
  contractTypes.find(({ typeid }) => typeid === id)?.typename ?? '未知资料类型';
