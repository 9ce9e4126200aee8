const list = (...lines: string[]) => `<ul>${lines.map((line) => `<li>${line}</li>`).join('')}</ul>`;

/** The content pages of the hall, by the title of their module. */
export const pagesIn = (
  pictureAt: (number: number) => string,
): Record<string, { name: string; value?: string }[]> => ({
  公司简介: [
    {
      name: '公司简介',
      value: `<img src="${pictureAt(0)}" style="width:100%"><h3>柘岭门业</h3>
        <p>柘岭门业创立于 1998 年，专注安全门的研发与制造，产品覆盖防盗门、防火门、木门与工程门。</p>
        <p>四大生产基地，年产能 320 万樘，服务网点遍布全国 2600 余个县市。</p>`,
    },
  ],
  代理政策: [
    {
      name: '代理条件',
      value: `<h3>代理条件</h3>${list('县级以上城市，门店面积不少于 80 平方米', '具备独立法人资格或个体工商户执照', '认同品牌理念，遵守市场价格体系')}`,
    },
    {
      name: '专卖店补贴',
      value: `<h3>专卖店补贴</h3><p>新开或翻新专卖店，门头与样品按所选方案的比例补贴：</p>${list('标准门头：补贴样品金额的 10%', '旗舰门头：补贴样品金额的 30%')}<p>补贴在验收合格后的次月发放。</p>`,
    },
    {
      name: '培训支持',
      value: `<h3>培训支持</h3>${list('开业前店长培训 5 天', '每季度一次产品与安装培训')}`,
    },
  ],
  加盟故事: [
    {
      name: '金华店',
      value: `<img src="${pictureAt(1)}" style="width:100%"><p>从 60 平方米的小店，到当地最大的门类展厅，用了三年。</p>`,
    },
    { name: '成都店', value: '<p>两位合伙人，一年开出三家分店。</p>' },
    { name: '苏州店', value: '<p>工程与零售并重，年销售额突破千万。</p>' },
    { name: '更多' },
  ],
});
