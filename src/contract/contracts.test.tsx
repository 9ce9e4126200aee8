import { cleanup, screen } from '@testing-library/react';
import { setRecord } from '@/base/storage/store';
import { refuse } from '../../backend/service';
import { pressBack, see, seeNot, startApp, tap, tapLabel, type } from '../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo, replyWith } from '../../tests/backend';
import { addPhoto } from '../../tests/contracts';
import { enter } from '../../tests/systems';
import type { ContractParams } from './records';

jest.mock('expo-image-picker');

const opened = (urls: ContractParams['urls'], params: Partial<ContractParams> = {}): ContractParams => ({
  urls,
  salesDepartmentId: 1,
  salesDepartment: '华东销售部',
  contractTypeId: 31,
  supplySituation: '未批量供货',
  ...params,
});

const south = { salesDepartmentId: 2, salesDepartment: '华南销售部' };
const letter = { itemData: { contractNo: 'HT2027S0001' } };
const work = { itemData: { contractNo: 'HT2027S0002' } };

const open = async (at: 'noticeLetter' | 'workContract', params?: Partial<ContractParams>) => {
  const urls = await enter('sale', '/sale', 'u1');
  await startApp({ as: 'u1', at, params: opened(urls, params) });
};

const valuesOf = (placeholder: string) =>
  screen.getAllByPlaceholderText<HTMLInputElement>(placeholder).map(({ value }) => value);

test('a half-written application comes back for another department without its filing and contracting body', async () => {
  await open('noticeLetter');
  await type('请输入主送单位', "O'Neil & 建设");
  await tap('请选择备案信息');
  await tap('江南府1期');
  await tap('请选择我方主体');
  await tap('浙江柘岭门业有限公司');
  await pressBack();
  cleanup();

  await open('noticeLetter', south);
  await see('请选择我方主体');
  await see('请选择备案信息');
  expect(valuesOf('请输入主送单位')).toEqual(["O'Neil & 建设"]);
  await tap('请选择我方主体');
  await see('广东柘岭门业有限公司');
});

test('a changed application goes out whole under its number; a new one made of it takes no identity along', async () => {
  const refresh = jest.fn();
  await open('workContract', { ...work, code: 'edit', refresh });
  backend.faults.answer('/contractUpdate', refuse('服务器繁忙'));
  await tap('提交');
  await see('服务器繁忙');
  expect(refresh).not.toHaveBeenCalled();
  await tap('提交');
  await see('修改成功');
  expect(refresh).toHaveBeenCalledTimes(1);
  expect(callsTo('/contractUpdate').at(-1)!.url).toMatch(/\?contractNo=HT2027S0002$/);
  const [changed] = await bodiesTo('/contractUpdate');
  expect(changed).toMatchObject({
    salesDepartment: '华东销售部',
    contructTypeId: 31,
    supplySituation: '未批量供货',
    contractNo: 'HT2027S0002',
    sumAmount: '17958.00',
    amountCapital: '壹万柒仟玖佰伍拾捌',
    formList: [{ amount: '15366.00' }, { amount: '2592.00' }],
  });
  expect([changed.id, changed.formList[0].id]).toEqual([undefined, undefined]);
  cleanup();

  await open('workContract', { ...work, code: 'quote' });
  await tap('提交');
  await see('已提交');
  const [added] = await bodiesTo('/contractAdd');
  expect(JSON.stringify(added)).not.toMatch(/"(id|contractNo|createTime)"/);
  expect(added.formList).toHaveLength(2);
});

test('what nobody answered is not sent again unasked, out of the old application or out of the draft', async () => {
  const send = async (params: Partial<ContractParams>) => {
    await open('workContract', params);
    await tap('提交');
  };
  const sendTwice = async (params: Partial<ContractParams>) => {
    loseReplyTo('/contractAdd');
    await send(params);
    await see(/网络中断/);
    cleanup();
    await send(params);
    await see(/没有收到答复/);
    cleanup();
  };
  await sendTwice({ ...work, code: 'quote' });
  const [sent] = await bodiesTo('/contractAdd');
  await setRecord('saleParadigm31_u1', sent);
  await sendTwice({});
  expect(callsTo('/contractAdd')).toHaveLength(2);
});

test('who looks at an application reads all of it, as soon as it is there, and changes nothing', async () => {
  const release = backend.faults.hold('/ourBody');
  await open('workContract', { ...work, code: 'see' });
  for (const text of ['柘岭工程安装有限公司', '进户门 / 钢质门 / 甲级防盗门', '壹万柒仟玖佰伍拾捌'])
    await see(text);
  await tap('进户门 / 钢质门 / 甲级防盗门');
  await tap('防火门');
  await see('进户门 / 钢质门 / 甲级防盗门');
  expect(document.querySelectorAll('input, textarea, [role=radio]')).toHaveLength(0);
  for (const label of ['添加', '删除', '添加图片']) expect(screen.queryByLabelText(label)).toBeNull();
  expect(screen.queryByText('提交')).toBeNull();
  release();
  await pressBack();
  await seeNot('柘岭工程安装有限公司');
});

test('an application without content opens no form that could replace it', async () => {
  backend.faults.answer('/contractDetail', replyWith(null));
  await open('noticeLetter', { ...letter, code: 'edit' });
  await see('没有找到该合同申请的内容');
  expect(screen.queryByText('提交')).toBeNull();
  await tap('点击刷新');
  await see('滨江花园1期');
});

test('who finds an application gone sees its list as it is now', async () => {
  const refresh = jest.fn();
  backend.faults.answer('/contractDetail', refuse('该合同申请不存在'));
  await open('noticeLetter', { ...letter, code: 'edit', refresh });
  await see('该合同申请不存在');
  await pressBack();
  await seeNot('该合同申请不存在');
  expect(refresh).toHaveBeenCalledTimes(1);
});

test('while nobody knows the bodies of the new department, none of the old one signs', async () => {
  backend.faults.answer('/getMainBody', refuse('服务器繁忙'));
  await open('noticeLetter', { ...letter, ...south, code: 'edit' });
  await see('加载失败，点击重试');
  await tap('提交');
  await see('请选择我方主体');
  expect(callsTo('/contractUpdate')).toEqual([]);
  await tap('加载失败，点击重试');
  await seeNot('加载失败，点击重试');
  await tap('我方主体');
  await tap('广东柘岭门业有限公司');
  await tap('提交');
  await see('修改成功');
  expect(await bodiesTo('/contractUpdate')).toMatchObject([
    { salesDepartment: '华南销售部', ourMainBody: '广东柘岭门业有限公司' },
  ]);
});

test('each of several goods keeps what is its own when another goes, and the total follows', async () => {
  await open('workContract', { ...work, code: 'quote' });
  await tapLabel('添加', 0);
  await tap('请选择产品类别');
  await tap('防火门');
  // Half chosen, it moves up with its line.
  await tapLabel('删除', -2);
  await seeNot('定制拱形门');
  await tap('请选择产品类别');
  await tap('钢质防火门');
  await tap('乙级防火门');
  await tap('提交');
  await see('请正确的完善产品2信息');
  await type('请输入规格', '1000×2100');
  await tap('樘');
  await tap('㎡');
  await tap('提交');
  await see('请输入正确的产品2数量与单价');
  await type('请输入数量', '1.005');
  await type('请输入单价', '1');
  // Less than it looks: the service rounds the nearest number that it can hold.
  await see('15367.00');
  await tap('㎡');
  await tap('扇');
  await tap('提交');
  await see('已提交');
  const [{ formList, sumAmount }] = await bodiesTo('/contractAdd');
  expect(sumAmount).toBe('15367.00');
  expect(formList).toMatchObject([
    { productType: '甲级防盗门', amount: '15366.00' },
    {
      productClassifyI: '防火门',
      productClassifyIi: '钢质防火门',
      productType: '乙级防火门',
      unit: '扇',
      quantity: '1.005',
      amount: '1.00',
    },
  ]);
});

test('a product that no list has is typed', async () => {
  await open('workContract', { ...work, code: 'quote' });
  await tap('定制拱形门');
  expect(valuesOf('请输入产品类别..')).toEqual(['定制拱形门']);
  await type('请输入产品类别..', ' 圆顶门 ');
  await tap('确定');
  await see('圆顶门');
  await tap('圆顶门');
  // Taking back the second level leaves no third one to choose.
  await tap('定制门');
  expect(screen.queryByPlaceholderText('请输入产品类别..')).toBeNull();
  await tap('提交');
  await see('请正确的完善产品2信息');
});

const known = '99010119900307004X';
const unknown = '990101198805120016';
const failing = '990101198511200029';

/** Into the first side that has no photo. */
const take = (name: string) => addPhoto(name, 0);

test('photos belong to the number of a card, also to one with a small x', async () => {
  await open('workContract', { ...work, code: 'quote' });
  const number = '请输入客户身份证号';
  await type(number, '');
  await type(number, known.toLowerCase());
  expect(valuesOf(number)).toEqual([known]);

  // Nothing is on file: the photos of the one before must not go out with the new number.
  await type(number, unknown);
  await see('未找到身份证信息');
  await tap('提交');
  await see('请上传身份证人像面');
  await take('portrait.jpg');
  await tap('提交');
  await see('请上传身份证国徽面');
  await take('emblem.jpg');

  await type(number, failing);
  await see('未找到身份证信息：实名信息服务繁忙');
  await tap('提交');
  await see('请上传身份证人像面');
  await type(number, unknown);
  await take('portrait.jpg');
  await take('emblem.jpg');

  // The portrait of another card: the emblem side was not its own.
  const data = { frontImgUrl: 'http://localhost/other.jpg', idCardNo: known, name: '何晓芸' };
  backend.faults.answer('/ocrUrl', replyWith(data));
  await tapLabel('删除', 0);
  await take('other.jpg');
  await tap('提交');
  await see('请上传身份证国徽面');
  await take('emblem.jpg');
  await tap('提交');
  await see('身份证号与上传的照片不一致');
  await tapLabel('删除', 0);
  await take('portrait.jpg');
  await take('emblem.jpg');
  await tap('提交');
  await see('已提交');
  const [{ idCardInfo }] = await bodiesTo('/contractAdd');
  expect(idCardInfo).toMatchObject({ idCardNo: unknown, name: '沈立新', validEndDate: '2039-05-20' });
});

test('who ends the upload of a card’s photo stays in the form, without that photo', async () => {
  await open('workContract', { ...work, code: 'quote' });
  await type('请输入客户身份证号', unknown);
  await see('未找到身份证信息');
  const arrive = backend.faults.hold('/uploadUrl');
  await take('portrait.jpg');
  await see('图片上传中');
  await pressBack();
  await seeNot('图片上传中');
  arrive();
  await tap('提交');
  await see('请上传身份证人像面');
  expect(callsTo('/ocrUrl')).toHaveLength(0);
});
