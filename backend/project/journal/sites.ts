/** What can be done on a site, and of what. Both the journal and the daily reports choose from these. */
export const processes = ['下单', '验收', '安装门框', '安装门体', '灌浆', '安装五金', '打胶收尾'];

export const categories = [
  { name: '钢质门', subitem: [{ name: '入户门' }, { name: '单元门' }] },
  {
    name: '防火门',
    subitem: ['整体公区防火门', '分离公区防火门', '防火窗', '卷帘门'].map((name) => ({ name })),
  },
  { name: '车库门', subitem: [{ name: '翻板车库门' }] },
];

export const sizes = Array.from({ length: 26 }, (_, index) => `${2000 + 50 * index}*${900 + 20 * index}`);

interface Site {
  project_xh: string;
  project_code: string;
  project_name: string;
  project_dept_name: string;
  contract_totalnum: number;
}

/** The third number has a special character. */
export const sites: Site[] = Array.from({ length: 48 }, (_, index) => ({
  project_xh: index === 2 ? 'XH3#东区' : `XH${index + 1}`,
  project_code: `GC2027${String(index + 1).padStart(4, '0')}`,
  project_name:
    ['金华万达广场二期', '杭州绿城·桂花园三标段', '义乌国际商贸城酒店', '武义县人民医院'][index] ??
    `永康城东安置房 ${index - 3} 标`,
  project_dept_name: ['工程一科', '工程二科'][index % 2]!,
  contract_totalnum: 120 + 15 * index,
}));
