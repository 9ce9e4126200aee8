/*
 * Drives the section screens through the running app against a simulated backend, and checks both
 * the visible texts and the bodies of the calls. A test enters as some user, builds parameters in
 * the older or newer shape, starts the app at a route, and then taps and types by what is on the
 * screen. The customers in backend.world are what the server answers from, so stored data has to
 * be changed before the app starts. Faults are set up before the tap that runs into them.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { onEvent } from '@/base/events';
import { ImagePicker } from '@/ui/media/ImagePicker';
import { customersOf } from '../../../backend/customer/customers';
import { refuse } from '../../../backend/service';
import { press, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo, replyWith } from '../../../tests/backend';
import { enter } from '../../../tests/systems';

/** Has none of the sections yet. */
const bare = 'k3';
/** Has all of them. */
const complete = 'k1';

const customerOf = (id: string) => customersOf(backend.world).find((customer) => customer.id === id)!;

/**
 * The older screens find the customer in defaultData, and fromPage tells which page opened them.
 */
const older = async (as: string, id: string, fromPage = 'customerInfo') => {
  const urls = await enter('order', '/customer/files', as);
  const defaultData = { id, customerName: customerOf(id).customerName };
  return { urls: { ...urls, imageHeadUrl: 'http://localhost/pictures' }, defaultData, fromPage };
};

/**
 * Leaving out id stands for a section that was not stored yet. The auditStatus of 2 has to turn up
 * again in the bodies sent.
 */
const newer = async (as: string, customerId: string, id?: string) => {
  const urls = await enter('order', '/customer/manage', as);
  const { customerName } = customerOf(customerId);
  return { urls, customerId, customerName, id, auditStatus: 2 };
};

const confirm = () => press('确认');

/** Fills in the inputs that are open, from top to bottom. */
const fillAll = async (...texts: string[]) => {
  // Locked rows don't show this placeholder, so the count also checks which rows are open: one
  // text too many or too few fails here.
  const inputs = await screen.findAllByPlaceholderText('必填');
  expect(inputs).toHaveLength(texts.length);
  inputs.forEach((input, index) => fireEvent.change(input, { target: { value: texts[index] } }));
};

/**
 * Answers at once with a single picture whose data is known, so that the uploaded base64 can be
 * compared exactly.
 */
const pickPhoto = () =>
  jest.spyOn(ImagePicker, 'showImagePicker').mockImplementation((_, done) =>
    done([
      {
        base64: `data:image/jpeg;base64,${btoa('licence')}`,
        uri: '',
        fileName: '',
        width: 1,
        height: 1,
      },
    ]),
  );

test('who has no shop has none of what stands in it; another kind of shop is filled in anew', async () => {
  const callback = jest.fn();
  await startApp({ as: 'u1', at: 'NewMarketInfo', params: { ...(await newer('u1', bare)), callback } });
  await tap('无库房');
  await tap('产品类型:');
  await see('不可选择');
  await tap('无门市');
  expect(screen.queryAllByPlaceholderText('必填')).toHaveLength(0);
  // One zero for the storeroom's area, and four for the shop's area, brand, product types and
  // number.
  expect(screen.getAllByText('0')).toHaveLength(5);
  await tap('专卖店');
  await confirm();
  await see('请将资料补充完整!');
  // The fraction in 86.5 is what gets the area refused below; the blanks around the brand are
  // there to be trimmed.
  await fillAll('86.5', ' 柘岭 & 云境 ', '12');
  // The second tap on 木门 takes it back, which leaves the first and the fourth type: '1,4'.
  for (const kind of ['防盗门', '木门', '智能锁', '木门']) await tap(kind);
  await confirm();
  await see('门市面积不符合规范!');
  await fillAll('86', ' 柘岭 & 云境 ', '12');
  await confirm();
  await waitFor(() => expect(callback).toHaveBeenCalledWith({ id: 'store-k3' }));
  await seeNot('门市库房信息');
  expect(await bodiesTo('/addMarketUrl')).toEqual([
    {
      auditStatus: 2,
      customerId: bare,
      storageType: 3,
      storageArea: '0',
      storeType: 1,
      storeArea: '86',
      storeNum: '12',
      storeBrand: '柘岭 & 云境',
      productType: '1,4',
    },
  ]);
});

test('a choice that was taken back is missing again', async () => {
  await startApp({ as: 'u1', at: 'marketInfo', params: await older('u1', complete) });
  await tap('专卖店');
  // The shop's rows are locked again, so the one open input left is the storeroom's area.
  expect(screen.getAllByPlaceholderText('必填')).toHaveLength(1);
  await confirm();
  await see('请将资料补充完整!');
  expect(callsTo('/addMarketUrl')).toHaveLength(0);
});

// Nothing is edited here, so the body must equal the stored section. The event with 0 is expected
// for customerInfo alone.
test.each([
  ['customerInfo', [0]],
  ['newCusDetails', []],
])('what was stored goes back as it came; opened by %s it tells the lists %j', async (fromPage, told) => {
  const callback = jest.fn();
  const heard: number[] = [];
  const stop = onEvent('updataCustomerList', (value) => void heard.push(value));
  const params = { ...(await older('u1', complete, fromPage)), callback };
  // Nobody offers the last of them any more.
  const store = { ...customerOf(complete).store, productType: '1,2,99', storeNum: 0 };
  // The 99 has to survive splitting and joining although no option carries it, and the number 0
  // must not pass for a missing value.
  customerOf(complete).store = store;
  await startApp({ as: 'u1', at: 'marketInfo', params });
  await confirm();
  await waitFor(() => expect(callback).toHaveBeenCalledWith());
  // The older screens send their token in the body, so it is set apart before the comparison.
  const [{ token, ...sent }] = await bodiesTo('/addMarketUrl');
  expect(token).toBeTruthy();
  expect(sent).toEqual(store);
  expect(heard).toEqual(told);
  stop();
});

test('a section whose answer was lost is changed by the next try, and not stored twice', async () => {
  await startApp({ as: 'u1', at: 'marketInfo', params: await older('u1', bare) });
  await tap('无库房');
  await tap('无门市');
  loseReplyTo('/addMarketUrl');
  await confirm();
  // The first call came from opening the screen, the second from checking whether the lost save
  // was stored. Confirming earlier would send no id again.
  await waitFor(() => expect(callsTo('/marketDetailUrl')).toHaveLength(2));
  await confirm();
  await tap('确定');
  await seeNot('门市库房信息');
  // The first try had no id to send; the second names the section that the first one had created.
  expect((await bodiesTo('/addMarketUrl')).map(({ id }) => id)).toEqual([undefined, 'store-k3']);
});

test('the photo of a licence waits for the next try, and arrives once', async () => {
  pickPhoto();
  const callback = jest.fn();
  const params = { ...(await newer('u1', bare)), callback };
  await startApp({ as: 'u1', at: 'NewBusinessInfo', params });
  await tapLabel('添加图片');
  for (const option of ['临街门店', '零售', '无']) await tap(option);
  await fillAll('6');
  for (const option of ['防盗门', '云境']) await tap(option);
  // The upload fails in two ways: it is refused, or it is answered without an attachId. Either
  // must keep the section itself from being sent.
  for (const answer of [refuse('图片太大'), replyWith(null)]) {
    backend.faults.answer('/updataImage', answer);
    await confirm();
    await see(answer instanceof Response ? '服务器没有收到文件' : '图片太大');
  }
  expect(callsTo('/addBusinessUrl')).toHaveLength(0);
  backend.faults.answer('/addBusinessUrl', refuse('服务器繁忙'));
  await confirm();
  await see('服务器繁忙');
  await confirm();
  await waitFor(() => expect(callback).toHaveBeenCalledWith({ id: 'business-k3' }));
  const photos = await bodiesTo('/updataImage');
  // Four confirmations make three uploads: two failed, the third worked, and the fourth reused its
  // attachId after the section itself had been refused.
  expect(photos).toHaveLength(3);
  expect(photos[0]).toEqual({
    aliasName: 'xx.jpg',
    base64: btoa('licence'),
    username: params.customerName,
  });
  // Index 1 is the repeated save, since index 0 was the refused one.
  expect((await bodiesTo('/addBusinessUrl'))[1]).toEqual({
    auditStatus: 2,
    customerId: bare,
    attachId: '2',
    businessName: '',
    businessNature: '',
    businessCar: '无',
    businessCarNum: '0',
    businessPersonNum: '6',
    businessRatio: '',
    businessProduct: '1',
    businessBrand: '2',
    businessBrandText: '',
    businessPremises: '临街门店',
    managementType: '零售',
  });
});

test('holders of accounts differ, and empty rows are neither compared nor sent', async () => {
  await startApp({ as: 'u1', at: 'businessInfo', params: await older('u1', complete) });
  await screen.findByDisplayValue('陈国强');
  // The first and the last optional input are no holders of accounts, so they are cut off.
  const holders = () => screen.getAllByPlaceholderText<HTMLInputElement>('选填').slice(1, -1);
  const write = (position: number, text: string) => {
    fireEvent.change(holders()[position]!, { target: { value: text } });
    fireEvent.blur(holders()[position]!);
  };
  await tapLabel('添加户名');
  await tapLabel('添加户名');
  await see('请将户名3补充完整');
  // The blank at the end must not hide that this is the name in the first row.
  write(1, '陈国强 ');
  await see('存在重复户名！');
  await confirm();
  expect(callsTo('/addBusinessUrl')).toHaveLength(0);
  // Leaves a gap between two filled rows; the text sent below joins its neighbours without an
  // empty entry.
  write(1, '');
  write(2, "O'Neil");
  await type('请输入其它品牌', ' 老牌 ');
  await confirm();
  await seeNot('经营概况信息');
  const [sent] = await bodiesTo('/addBusinessUrl');
  expect(sent).toMatchObject({
    id: 'business-k1',
    accountbBankPerson: "陈国强,O'Neil",
    businessBrandArray: ['1', '2'],
    businessBrandText: '老牌',
    attachId: '1',
  });
  // The licence was on the server already, so its attachId '1' is sent without another upload.
  expect(callsTo('/updataImage')).toHaveLength(0);
});

test('an empty reply has failed, and can be asked for again', async () => {
  // An empty object lacks the options the form needs, so it has to count as a failure and not as
  // an empty section.
  backend.faults.answer('/businessDetailUrl', replyWith({}));
  await startApp({ as: 'u1', at: 'businessInfo', params: await older('u1', complete) });
  await tap('点击刷新');
  await screen.findByDisplayValue('陈国强');
});
