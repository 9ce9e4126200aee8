/*
 * Runs the contract forms as a user would, against a simulated backend. Most tests change a stored
 * application with renew, open it, press the button to submit, and then look at the message on
 * screen and at the bodies the backend received. That covers both directions: how stored values
 * get into the form and how they are sent. The last test calls laterCycles directly. Changes to a
 * stored record must come before the form is opened, which renew takes care of.
 */
import { screen } from '@testing-library/react';
import { disk } from '@/base/files/disk';
import { refuse } from '../../../backend/service';
import { see, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';
import { addPhoto, openContract, storedOf } from '../../../tests/contracts';
import { laterCycles } from './assessmentCycles';

jest.mock('expo-image-picker');

/** Makes a new application out of the stored one of its type. */
const renew = (typeId: number, changes: object = {}) => {
  // Changes the stored record itself, so the form loads the changed values the way it loads any
  // others.
  Object.assign(storedOf(typeId).record, changes);
  return openContract(typeId);
};

// Several types share an address, such as 5 and 12 or 9 and 11, so the type's number is checked in
// each body along with the values that set it apart.
test.each([
  [
    1,
    'addJoint',
    {
      paymentOfGoodsB: 30.3,
      partyBAmountTemp: '399000.00',
      pCPaymentMethodList: ['银行承兑汇票', '以房抵款'],
    },
  ],
  [5, 'addInter', { projectReportId: '501', idCardInfo: { idCardNo: '99010119900307004X' } }],
  [12, 'addInter', { unit: '㎡' }],
  [6, 'addAccept', { ccArr: ['滨江监理公司', '江南物业'], formHm: '1030' }],
  [7, 'addProject', { customerName: '永康市恒达门业专卖店' }],
  [8, 'addLock', { customerName: '永康市恒达门业专卖店' }],
  [9, 'addPayment', { customerName: '沈立新', accountNumber: '0193330104000098765' }],
  [11, 'addPayment', { customerName: '永康市恒达门业专卖店', customerCompany: '沈立新' }],
  [16, 'addAuthorize', { authorizer: '张建国', ourMainBody: '浙江柘岭门业有限公司' }],
  [18, 'addAuthorize', { projectReportId: '' }],
  [
    22,
    'contractAdd',
    { agencyPeriod: '3', productCategory: '铸铝门', targetTasks: [{ salesVolumeYear: 150 }, {}] },
  ],
])('a stored application of type %i makes a new one at %s', async (typeId, address, expected) => {
  // The name goes into every record but matters for the payment notices: type 9 must send it as
  // customerName too, while type 11 keeps its own customer.
  await renew(typeId, { customerCompany: '沈立新' });
  await tap('提交');
  await see('已提交');
  // Extra fields in a body are ignored, but the number of bodies has to match, so a second request
  // would fail the test.
  expect(await bodiesTo(`/${address}`)).toMatchObject([{ contructTypeId: typeId, ...expected }]);
});

// "其他" is never tapped here: typing alone has to select it.
test('of a payment method that no list has, the last text alone is sent', async () => {
  await renew(1, { pCPaymentMethodList: ['银行承兑汇票'] });
  // Whoever types one means "其他".
  await type('请输入其他支付方式', '分期付款');
  // Refusing the first request keeps the form open with its values, so the text can be changed and
  // sent again.
  backend.faults.answer('/addJoint', refuse('服务器繁忙'));
  await tap('提交');
  await see('服务器繁忙');
  // Emptying the text leaves "其他" selected, so the form must complain and send nothing. That is
  // why only two bodies are expected below.
  await type('请输入其他支付方式', '');
  await tap('提交');
  await see('请输入其他支付方式');
  await type('请输入其他支付方式', '以房抵款');
  await tap('提交');
  await see('已提交');
  const sent = await bodiesTo('/addJoint');
  expect(sent.map((joint) => joint.pCPaymentMethodList)).toEqual([
    ['银行承兑汇票', '分期付款'],
    ['银行承兑汇票', '以房抵款'],
  ]);
});

// Exactly half is still allowed, a cent more is not. In the last case 0.06 doubles to 0.12, which
// is above 0.1.
test.each([
  ['1000', '500', '已提交'],
  ['1000', '500.01', '居间报酬不能超过公司利润的50%'],
  ['0.1', '0.06', '居间报酬不能超过公司利润的50%'],
])('of a profit of %s a fee of %s: %s', async (companyProfit, remuneration, told) => {
  await renew(12, { companyProfit, remuneration });
  await tap('提交');
  await see(told);
});

test('an input for a further copy of a letter is filled in or taken away', async () => {
  await renew(6, { ccArr: ['监理', '物业', '业主'] });
  // A space counts as empty. The input is the second of three, and the message has to name that
  // number.
  await type('请输入抄送单位2', ' ');
  await tap('提交');
  await see('请输入抄送单位2');
  await tapLabel('删除抄送单位2');
  await tap('提交');
  await see('已提交');
  expect(await bodiesTo('/addAccept')).toMatchObject([{ ccArr: ['监理', '业主'] }]);
});

// The backend lists the same name twice, so only the company in brackets tells the entries apart.
// Choosing the second must send that company along with the name.
test('one person signs for each of his companies', async () => {
  const signer = { itemName: '张建国' };
  const companies = ['浙江柘岭门业有限公司', '柘岭智能家居有限公司'];
  const data = companies.map((category) => ({ ...signer, category }));
  backend.faults.answer('/getLegalPerson', replyWith(data));
  await renew(16);
  await tap('张建国');
  await tap('张建国（柘岭智能家居有限公司）');
  await tap('提交');
  await see('已提交');
  expect(await bodiesTo('/addAuthorize')).toMatchObject([
    { authorizer: '张建国', ourMainBody: companies[1] },
  ]);
});

test('a photo that is gone from the phone stops an agency; the others are not sent twice', async () => {
  await renew(22, { storeImages: [] });
  await addPhoto('shop.jpg', -1);
  await addPhoto('sign.jpg', -1);
  // The file vanishes after it was picked but before sending, so the failure shows up only during
  // the upload.
  await disk.remove('/sign.jpg');
  await tap('提交');
  await see('第2项附件上传失败！文件不存在');
  // One failed photo must keep the whole agreement from being sent.
  expect(callsTo('/contractAdd')).toEqual([]);
  // Below the photos stand the lines of the targets.
  await tapLabel('删除', -2);
  await addPhoto('board.jpg', -1);
  await tap('提交');
  await see('已提交');
  // One upload is for shop.jpg in the first attempt and one for board.jpg in the second. A third
  // would mean that shop.jpg was uploaded again.
  expect(callsTo('/uploadUrl')).toHaveLength(2);
  const [{ storeImages }] = await bodiesTo('/contractAdd');
  expect(storeImages).toMatchObject([{ fileName: 'shop.jpg' }, { fileName: 'board.jpg' }]);
});

test('an affiliated project leads on to its promise', async () => {
  await renew(19);
  await tap('提交');
  await see('提交成功，请继续完成‘工程项目信息交底承诺书’填写');
  // The project's name stands in an input of the next form, which shows that the sent values were
  // carried over.
  await screen.findByDisplayValue('滨江花园1期');
  await see('工程项目信息交底承诺书');
});

// The second case crosses a leap year: the year from 2027-03-01 ends on 2028-02-29, and the one
// after it on 2029-02-28.
test.each([
  ['2024-12-31', '2025-01-01', '2025-12-31', '2026-01-01', '2026-12-31'],
  ['2027-02-28', '2027-03-01', '2028-02-29', '2028-03-01', '2029-02-28'],
])('after a first period until %s come %s to %s and %s to %s', (end, ...later) => {
  // Object.values keeps the order in which laterCycles lists its keys, so the dates come out as
  // start and end of the second period, then of the third.
  expect(Object.values(laterCycles(end))).toEqual(later);
});
