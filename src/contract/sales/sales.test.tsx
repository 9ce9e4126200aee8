import { act, cleanup, fireEvent, screen, within } from '@testing-library/react';
import { applicationsIn } from '../../../backend/contract/applications';
import { refuse } from '../../../backend/service';
import { see, seeNot, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';
import { openContract as open, storedOf } from '../../../tests/contracts';

/** Taps a chip of the row with this title. */
const answer = async (title: string, choice: string) => {
  const box = (await screen.findByText(title)).parentElement!;
  await act(async () => void fireEvent.click(within(box).getByText(choice)));
};

const refusedWith = async (text: string | RegExp) => {
  await tap('提交');
  await see(text);
};

const sent = async (part: string, told: string | RegExp = '已提交') => {
  await refusedWith(told);
  return (await bodiesTo(part)).at(-1);
};

const uncollected = '请落实税金收取事项，【未收取不可提交】合同需求！';

test('between two parties a company pays its taxes in the price or apart, with a third one nobody asks', async () => {
  // Answers from before the third party came.
  Object.assign(storedOf(10).record, {
    businessRelation: '三方业务',
    isIncludeTaxes: '否',
    isCollectTaxes: '否',
  });
  await open(10);
  for (const text of ['合同单价是否包含税金', '税金是否收取', uncollected])
    expect(screen.queryByText(text)).toBeNull();
  await answer('业务关系', '两方业务');
  await refusedWith('请选择合同单价是否包含税金');
  await answer('合同单价是否包含税金', '否');
  await refusedWith(uncollected);
  await answer('税金是否收取', '否');
  await refusedWith(uncollected);
  expect(callsTo('/addProduct')).toEqual([]);
  await answer('税金是否收取', '是');
  expect(await sent('/addProduct')).toMatchObject({ isIncludeTaxes: '否', isCollectTaxes: '是' });
});

test('a private person gets no invoice, or a third party buys at a price with taxes', async () => {
  await open(3);
  await answer('本业务是否需要开具发票', '是');
  await refusedWith(/^合同范本选择有误/);
  await answer('业务关系', '三方业务');
  await refusedWith('请选择单价是否包含税金');
  await answer('合同单价是否包含税金', '否');
  await refusedWith('请输入第三方单位名称');
  await type('请输入第三方单位名称', '宁波甬江地产');
  await refusedWith('无法提交合同，请核实 单价是否包含税金');
  await answer('合同单价是否包含税金', '是');
  await type('请输入合作方', ' 何晓云 ');
  const sale = await sent('/addProduct');
  expect(sale).toMatchObject({ isRequireInvoicing: '', partyB: '何晓云', customerName: '何晓云' });
  expect(sale).not.toHaveProperty('accProducts');
});

test('a contract may have no project, but not a part of one', async () => {
  await open(2);
  await type('请输入工程名称', '');
  await refusedWith('请输入工程名称');
  await type('输入详细地址(请勿与省市区重复)', '');
  await tapLabel('清空工程地址');
  await tapLabel('清空备案信息');
  expect(await sent('/addIvoice')).toMatchObject({ projectProvince: '', projectReportId: '' });
  cleanup();

  await open(10);
  await type('请输入工程名称', '');
  await type('输入详细地址(请勿与省市区重复)', '');
  // Where the goods go there, it must be named after all.
  await refusedWith('请输入工程名称');
  await type('请输入工程名称', '云溪小镇');
  await refusedWith('请完善工程地址信息');
});

test.each([
  ['浙江省', ''],
  ['', '江南大道1号'],
])('who looks at a place of "%s" and "%s" reads no empty row', async (projectProvince, projectAddress) => {
  Object.assign(storedOf(2).record, { projectProvince, projectCity: '', projectArea: '', projectAddress });
  await open(2, 'see');
  expect(document.body.textContent).toContain(`工程地址${projectProvince}${projectAddress}备案信息`);
});

test('the place of delivery tells how the goods travel, also where the service has no lists', async () => {
  // One answer for each list.
  backend.faults.answer('/businessDict', refuse('服务器繁忙'));
  backend.faults.answer('/businessDict', refuse('服务器繁忙'));
  await open(10);
  await see('获取下拉数据失败 服务器繁忙');
  await tap('交货地点');
  await tap('供方仓库');
  await tap('运输方式');
  const modes = await screen.findAllByRole('menuitem');
  expect(modes.map(({ textContent }) => textContent)).toEqual(['需方自提']);
  await tap('需方自提');
  await type('请输入运费承担方', '');
  await tap('交货地点');
  await tap('项目地址');
  await see('汽运（运费由需方承担）');
  await tap('运输方式');
  await tap('汽运（合同单价含运费）');
  await answer('合同单价包含配件', '锁体');
  await answer('合同单价包含配件', '闭合器');
  expect(await sent('/addProduct')).toMatchObject({
    deliveryLocation: '项目地址',
    transport: '汽运（合同单价含运费）',
    freightPayer: '需方',
    includingAccessories: '铰链、把手、闭合器',
  });
});

test('a supporting product that we do not supply needs its reasons', async () => {
  await open(2);
  await answer('防火卷帘门', '否');
  await refusedWith('请选择配套产品-防火卷帘门-未承接理由');
  await tap('其它');
  await refusedWith('请输入配套产品-防火卷帘门-其它未承接理由');
  await type('请输入其它原因..', '交期太长');
  await tap('价格原因');
  await refusedWith('请输入配套产品-防火卷帘门-实际承接单位');
  await type('请输入实际承接单位', '宁波安达门业');
  await type('请输入承接价格', '1200.50');
  await answer('电子锁', '是');
  await answer('楼宇门', '否');
  await answer('楼宇门', '否');
  const { accProducts } = await sent('/addIvoice');
  expect(accProducts).toHaveLength(8);
  expect(accProducts[4]).toEqual({
    productName: '防火卷帘门',
    hasUndertaken: '否',
    noUndertakenReason: '价格原因',
    noUndertakenReasonOther: '',
    actualUndertaking: '宁波安达门业',
    undertakenPrice: '1200.50',
  });
  expect([accProducts[0].hasUndertaken, accProducts[7].hasUndertaken]).toEqual(['是', '']);
});

test('the shares of a supply contract make the whole price, and its promise follows', async () => {
  await open(4);
  const notWhole = '预付款、进场款、安装验收款、结算款、质保金的比例之和应为100%';
  await type('请输入结算款', '');
  await refusedWith('请输入正确的结算款');
  await type('请输入结算款', '0.1');
  await refusedWith(notWhole);
  await type('请输入结算款', '0');
  const told = '提交成功，请继续完成‘工程项目信息交底承诺书’填写';
  const supply = await sent('/addSupply', told);
  expect(supply).toMatchObject({ advanceCharge: '0.7', sumAmount: '16710.00' });
  await see('工程项目信息交底承诺书');
  const valueOf = (hint: string) => screen.getAllByPlaceholderText<HTMLInputElement>(hint).at(-1)!.value;
  expect(valueOf('请输入合作方')).toBe(supply.partyA);
  const { contractNo } = applicationsIn(backend.world)[0]!;
  expect(screen.getByDisplayValue(contractNo)).toBeTruthy();
});

test('a promise whose contract came back without a number has an empty one', async () => {
  backend.faults.answer('/addSupply', replyWith(null));
  await open(4);
  await refusedWith(/^提交成功/);
  const [number] = await screen.findAllByPlaceholderText<HTMLInputElement>('请输入待签约合同编号');
  expect(number!.value).toBe('');
});

test.each([
  ['请输入开票费率', '100.5', '请输入正确的开票费率', '100'],
  ['请输入客户外购产品费率', '7.9', '请输入正确的客户外购产品费率(不低于8%)', '8'],
  ['请输入退款费率', '1.99', '请输入正确的退款费率(不低于2%)', '2'],
])('%s: %s is refused', async (hint, wrong, told, right) => {
  await open(15);
  await type(hint, wrong);
  await refusedWith(told);
  await type(hint, right);
  await sent('/addRisk');
});

test('an agency without a project sends none, and a changed one no identity', async () => {
  await open(13);
  const agency = await sent('/addAgent', /^提交成功/);
  expect(agency).toMatchObject({ gzm: '68', agentSalesForms: [{ guige: '960×2050' }, {}] });
  for (const field of ['projectName', 'crmChangeImageList']) expect(agency).not.toHaveProperty(field);
  await see('三方业务 (含税)');
  for (const text of ['金华宏远置业', '何晓芸']) expect(screen.getAllByDisplayValue(text)).toBeTruthy();
  cleanup();

  await open(14, 'edit');
  const changed = await sent('/updateAgent', '修改成功');
  expect(JSON.stringify(changed)).not.toMatch(/"(id|contractNo|createTime)"/);
  expect(changed.projectName).toBe('滨江花园1期');
});

test('one process of each group is included in the price', async () => {
  backend.faults.answer('/processInfo', refuse('服务器繁忙'));
  await open(20);
  await tap('表面工艺：木纹转印；包装方式：纸箱');
  await seeNot('加载失败');
  await tap('表面工艺：木纹转印；包装方式：纸箱');
  await tap('喷塑');
  await tap('纸箱');
  await tap('岩棉');
  expect(await sent('/contractAdd', /^提交成功/)).toMatchObject({
    processInclude: '表面工艺：喷塑；门扇填充：岩棉',
    processNotInclude: '包装方式',
    leafPlateFhm: '0.8',
  });
});
