/** What `dropdown` lists by the name of a class, beside the content pages. */
export const options: Record<string, object[]> = {
  业务员门头补贴: [
    { name: '标准门头', value: '10' },
    { name: '旗舰门头', value: '30' },
  ],
  产品型号: [{ value: '甲级防盗门' }, { value: '装甲门' }, { value: '木质入户门' }],
  客户代理产品类别: [{ value: '防盗门' }, { value: '木门' }],
};

/** Whom an applicant can name, by the name of their role. */
export const reviewers = [
  { roleName: '大区主管', list: [{ userName: '孙丽' }, { userName: '赵刚' }] },
  { roleName: '品推审核', list: [{ userName: '孙丽' }, { userName: '林芳' }] },
  { roleName: '销售财务', list: [{ userName: '刘芳' }, { userName: '吴迪' }] },
];
