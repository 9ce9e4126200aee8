/*
 * Runs the contract forms through the screen against a simulated service, and checks the messages
 * shown and the bodies sent. A test opens a contract by the number of its type, mostly filled from
 * a stored record, changes some fields and submits. Where a form is opened twice in one test,
 * cleanup removes the first screen, so that texts are found on the second alone.
 */
import { cleanup, screen } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { pressBack, see, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';
import { openContract, storedOf } from '../../../tests/contracts';
import { withoutLineIds } from '../storedRecord';

/**
 * Submits and waits for a text, whichever it is. The helper below uses it for the message of
 * success too.
 */
const refusedWith = async (text: string) => {
  await tap('提交');
  await see(text);
};

/** What a new application is sent with. */
const sent = async (told = '已提交') => {
  await refusedWith(told);
  // The last body counts, because a test may send more than one application.
  return (await bodiesTo('/contractAdd')).at(-1);
};

const valueOf = (hint: string) => screen.getAllByPlaceholderText<HTMLInputElement>(hint).at(-1)!.value;

/** Finds what the first list doesn't show. */
const find = async (title: string, number: string) => {
  // The lists of the service hold just some entries, so the number has to be searched for before
  // it can be tapped.
  await type(`搜索${title}`, number);
  await tap(number);
};

// Types 28 and 29 are the supplementary agreements, which set a message of their own.
test.each([
  [23, '已提交'],
  [24, '已提交'],
  [25, '已提交'],
  [26, '已提交'],
  [27, '已提交'],
  [28, '提交成功'],
  [29, '提交成功'],
  [30, '已提交'],
])('a new application of type %i holds all that the old one had', async (typeId, told) => {
  await openContract(typeId);
  // The stored lines have ids and those of a new application don't, so the ids are left out of the
  // comparison.
  expect(await sent(told)).toMatchObject(withoutLineIds(storedOf(typeId).record));
});

test('whoever chooses another project keeps nothing of the one before', async () => {
  await openContract(25);
  await tap('项目序号管理');
  // Changing the source has emptied the number, so the form can't be sent with a number from the
  // other source.
  await refusedWith('请选择项目序号');
  await tap('请选择项目序号');
  await find('项目序号', 'B2027035');
  await type('请输入丙方', '沈立新');
  expect(await sent()).toMatchObject({
    projectNo: 'B2027035',
    projectName: '科技园宿舍5号楼',
    projectAddress: '浙江省金华市永康市科源路35号',
    projectReportId: '',
    projectReportName: '',
    partyC: '沈立新',
    customerName: '沈立新',
  });
  cleanup();

  await openContract(23);
  await tap('项目报备');
  await tap('请选择项目序号');
  await tap('BA20270004');
  expect(await sent()).toMatchObject({
    projectNo: 'BA20270004',
    projectName: '滨江花园2期',
    projectAddress: '浙江省杭州市滨江区江南大道4号',
  });
});

test('what a choice leaves out the user types, and finds again', async () => {
  const company = { ourMainBody: '柘岭智能科技有限公司' };
  const answer = () => backend.faults.answer('/ourBody', replyWith([company]));
  answer();
  // This entry has a number but no name, which opens the name for typing.
  backend.faults.answer('/progdoorProject', replyWith([{ projectXh: 'B1' }]));
  await openContract(23, 'add');
  await tap('签署地点');
  await see('请选择承揽方 (乙方)');
  await tap('请选择承揽方 (乙方)');
  await tap(company.ourMainBody);
  await type('请输入签署地点', '永康');
  await tap('项目序号管理');
  await tap('请选择项目序号');
  await tap('B1');
  await type('请输入工程名称', '新');
  // Typed in two steps on purpose: after the first the name is no longer empty, and the field
  // stays open just because the user filled it himself.
  await type('请输入工程名称', '新村');
  await pressBack();
  cleanup();

  answer();
  backend.faults.answer('/progdoorProject', replyWith([{ projectXh: 'B1' }]));
  await openContract(23, 'add');
  // Place, company and project name come back from what was left half-written.
  expect(await screen.findByDisplayValue('永康')).toBeTruthy();
  await see(company.ourMainBody);
  await see('新村');
  // The same number once more lets him correct it.
  await tap('B1');
  // The number is already on the form, so the test waits for the end of the opened list before it
  // taps the entry. Choosing it again empties the name and opens the field.
  await see('没有更多数据');
  await tap('B1');
  await type('请输入工程名称', '新城');
});

test('a performance bond is asked for under its own name', async () => {
  await openContract(26);
  // A blank counts as nothing entered.
  await type('请输入开立保函金额', ' ');
  await refusedWith('请输入开立保函金额');
  await tap('履约保证金金额');
  await refusedWith('请输入履约保证金金额');
  await type('请输入履约保证金金额', '十万元');
  expect(await sent()).toMatchObject({ performanceBondMoney: '十万元' });
});

test('a list of work names any product, each with its unit', async () => {
  await openContract(27);
  await tapLabel('添加', 0);
  await type('请输入或选择产品名称', '拱形门');
  await type('请输入施工内容', '安装');
  await type('请输入数量', '2');
  await type('请输入单价', '0.7');
  // An added line has no unit yet, which makes the third product incomplete.
  await refusedWith('请正确的完善产品3信息');
  await type('请输入单位', '项');
  // The empty objects match whatever the first two lines hold. The third is 2 × 0.7 = 1.40.
  expect(await sent()).toMatchObject({
    formList: [{}, {}, { productName: '拱形门', unit: '项', sumOfMoney: '1.40' }],
    totalAmount: '7958.90',
    contractDurationDay: '30',
  });
});

test('a main contract brings its parties, and the money collected reads with its cents', async () => {
  await openContract(30);
  await tap('ZHT2027002');
  await find('主合同编号', 'ZHT2026001');
  await type('≤主合同金额 (元) 保留两位小数', '100');
  await see('壹佰点零零');
  // The first call fetched the list without a number, so the search is the second.
  expect(callsTo('/queryMainContractCollection').at(1)!.url).toMatch(
    /\?contractTypeId=30&mainContractNo=ZHT2026001$/,
  );
  expect(await sent()).toMatchObject({
    mainContractNo: 'ZHT2026001',
    mainContractName: '江南府1期入户门采购合同',
    partyA: '浙江柘岭门业有限公司',
    partyC: '宁波甬江地产',
    collectionAmountCapital: '壹佰点零零',
  });
});

const price = '请输入含税单价';

test('the clause of a supplementary agreement follows its list and what becomes of that', async () => {
  await openContract(29);
  await type('请输入主合同价款', '');
  await refusedWith('请输入主合同价款');
  await type('请输入主合同价款', '1000');
  await type(price, '13');
  // Ten pieces at 13 make the 130.00 that is added to 1000.
  await see(/总价： 1000 \+ 130\.00 = 1130\.00 （元）/);
  await tap('调整');
  await type(price, '10');
  expect(await sent('提交成功')).toMatchObject({
    addOrAfterUpdate: '调整后',
    totalAmount: '100.00',
    totalAmountCapital: '壹佰',
    noTaxAmount: '88.50',
    noTaxAmountCapital: '捌拾捌点伍零',
    taxAmount: '11.50',
    updateResultAmount: '100.00',
    // As it was when the list was still added.
    addResultAmount: '1130.00',
    contractContent: expect.stringMatching(
      /^甲、乙双方完全同意对主合同基础清单进行调整.* {4}100\.00 {2}（元）执行。$/,
    ),
  });
});

test('the service words the clause, and what was agreed to stays as it reads', async () => {
  // Single quotes keep the placeholder as plain text, so it is the form that puts the total in.
  const list = [{ id: 7, dictValue: '清单调整为${totalAmount}元。' }];
  const answerOnce = () => backend.faults.answer('/businessDict', replyWith({ list }));
  answerOnce();
  await openContract(28);
  await see('清单调整为1130.00元。');
  // The prepared entry words an adjustment, so adding falls back on the built-in words.
  await tap('增加');
  await see(/^甲、乙双方完全同意对主合同基础清单上增加以上清单/);
  cleanup();

  answerOnce();
  await openContract(28, 'see');
  // The dictionary would word it differently, but a contract that is only looked at shows its
  // stored clause.
  await see(/^甲、乙双方完全同意对主合同基础清单进行调整/);
  cleanup();

  // Without the dictionary the agreement can still be changed and sent, in the built-in words.
  backend.faults.answer('/businessDict', refuse('服务器繁忙'));
  await openContract(28, 'edit');
  await see(/^甲、乙双方完全同意对主合同基础清单进行调整/);
  await refusedWith('修改成功');
  const [changed] = await bodiesTo('/contractUpdate');
  expect(changed).toMatchObject({ formList: [{ id: 71 }], customerName: '何晓芸' });
  expect(changed).not.toHaveProperty('createTime');
});

test('a half-written supplementary agreement asks for the name of its main contract anew', async () => {
  await openContract(29, 'add');
  await type('请输入主合同名称', '滨江花园合同');
  await type('请输入上账客户名称', '陈国强');
  await pressBack();
  cleanup();
  await openContract(29, 'add');
  // The customer is restored, while the main contract's name has to be entered again.
  expect([valueOf('请输入上账客户名称'), valueOf('请输入主合同名称')]).toEqual(['陈国强', '']);
});
