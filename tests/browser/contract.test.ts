import assert from 'node:assert/strict';
import { road } from './phone.ts';

road(
  'a contract is begun, found again half-written, sent, and completed by its promise',
  async ({ page, see, choose, back, logIn }) => {
    const input = (hint: string) => page.getByPlaceholder(hint, { exact: true }).first();
    const fill = async (texts: Record<string, string>) => {
      for (const [hint, text] of Object.entries(texts)) await input(hint).fill(text);
    };
    const tab = (title: string) => page.getByText(title, { exact: true }).first().tap();
    const begin = async () => {
      await page.getByLabel('添加', { exact: true }).last().tap();
      await choose('请选择所属部门', '华东销售部', '请选择资料类型', '供货安装合同');
      await choose('请选择供货情况', '未批量供货', '下一步');
      await input('请输入发包方').waitFor();
    };
    await logIn('13800000001');
    await tab('工程项目');
    await choose('工程后台资料', '销售范式', '合同申请');
    await see(/^\d+月·已审核合同$/).waitFor();

    await begin();
    await fill({ 请输入发包方: '江南置业', 请输入工程名称: '江南府9期' });
    await choose('请选择我方主体', '浙江柘岭门业有限公司');
    await back();
    await see('添加合同申请').waitFor();
    await back();
    await see(/^\d+月·已审核合同$/).waitFor();

    await begin();
    assert.equal(await input('请输入发包方').inputValue(), '江南置业');
    await see('浙江柘岭门业有限公司').waitFor();
    await choose('选择省市区', '浙江省', '金华市', '永康市');
    await choose('请选择备案信息', '江南府1期');
    await choose('请选择产品类别', '进户门', '钢质门', '甲级防盗门');
    await fill({
      请输入上账客户名称: '陈国强',
      '输入详细地址(请勿与省市区重复)': '科源路9号',
      请输入规格: '960×2050',
      请输入表面处理: '喷塑',
      请输入数量: '12',
      请输入单价: '1280.5',
      请输入工期: '60天',
      请输入预付款: '30',
      请输入进场款: '30',
      请输入安装验收款: '20',
      请输入结算款: '15',
      请输入质保金: '5',
    });
    await choose('提交');

    await see('工程项目信息').waitFor();
    const number = await input('请输入待签约合同编号').inputValue();
    assert.match(number, /^HT2027/);
    await choose('张建国', '提交');
    await see(/^\d+月·已审核合同$/).waitFor();
    await tab('待审核');
    // The contract, and its promise above it.
    await see(number).waitFor();
    const [promise, contract] = await page
      .getByText(/^(工程项目信息交底承诺书|供货安装合同)$/)
      .allTextContents();
    assert.deepEqual([promise, contract], ['工程项目信息交底承诺书', '供货安装合同']);
  },
);
