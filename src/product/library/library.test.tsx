import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { nav, navigationRef } from '@/base/nav/nav';
import { refuse } from '../../../backend/service';
import {
  addScreens,
  choose,
  press,
  pressBack,
  scrollToEnd,
  see,
  seeNot,
  startApp,
  tap,
  tapLabel,
  type,
} from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo, replyWith } from '../../../tests/backend';
import { ClassTree } from './ClassTree';
import type { ProductCallback } from './products';

// Web pages need a real browser.
jest.mock('@/ui/web/Article', () => ({ Article: () => null }));

const centre = 'http://localhost/demo/platform/products';
const isNew = { isNew: true, urlVersion: '/appver/v2', baseData: ['全部基地', '永康基地', '重庆基地'] };
const urls = () => backend.world.urls('/platform/products');

/** What was asked of the list, without the token. */
const productsAsked = () =>
  callsTo('/productList').map(({ url }) => {
    const { searchParams } = new URL(url);
    return `${searchParams.get('classid')} ${searchParams.get('page')}/${searchParams.get('pagesize')}`;
  });

async function openLibrary(as?: string) {
  await startApp({ as, at: 'productLibrary', params: { urls: urls(), ...isNew } });
  await see('瑞安 甲级防盗门');
}

const marked = () => screen.queryAllByLabelText('移除图册').length;
const logIn = async () => {
  await type('请输入手机号', '13800000002');
  await type('请输入密码', '123456');
  await tap(/登录即代表同意/);
  await press('登录');
};

test('the centre shows what it knows, and asks for a login where one is needed', async () => {
  await startApp({ at: 'productIndex', params: { url: centre, pageTitle: '产品中心' } });
  await see('新产品库');
  expect(screen.queryByText('直播回放')).toBeNull();
  await tap('我关注的');
  await logIn();
  await see('暂无数据');
  expect(callsTo('/followList')).toHaveLength(1);
});

test('the centre forgets what it showed when it cannot load again', async () => {
  backend.faults.answer('/productClassify', refuse('服务器繁忙'));
  await startApp({ at: 'productIndex', params: { url: centre } });
  await see('服务器繁忙');
  await tap('点击刷新');
  await see('新产品库');
});

test('a product picked in its detail is marked without a request; a changed album reloads all rows', async () => {
  addScreens({ tempStorageAlbum: () => '图册' });
  await openLibrary('u2');
  await scrollToEnd();
  await waitFor(() => expect(productsAsked()).toEqual(['39 1/20', '39 2/20']));
  await tap('瑞安 甲级防盗门');
  await tap('加入图册');
  await see('移除图册');
  await pressBack();
  await waitFor(() => expect(marked()).toBe(1));
  expect(productsAsked()).toHaveLength(2);

  await tapLabel('电子图册');
  await see('图册');
  const { callback } = navigationRef.getCurrentRoute()!.params as { callback: ProductCallback };
  await act(async () => callback('refreshData', { count: 7 }));
  // The albums lead back without parameters.
  await act(async () => nav.open('productLibrary'));
  await see('7');
  await waitFor(() => expect(productsAsked().slice(2)).toEqual(['39 1/40']));
  await scrollToEnd();
  await waitFor(() => expect(productsAsked().at(-1)).toBe('39 3/20'));
});

test('a guest who taps a mark logs in and finds his own list, with nothing added', async () => {
  await openLibrary();
  const dealer = backend.world.people.find(({ uid }) => uid === 'u2')!;
  backend.world.shelf<string[]>(`album list of ${dealer.uid}`, () => ['p1', 'p2']);
  await tapLabel('加入图册', 0);
  await logIn();
  await waitFor(() => expect(marked()).toBe(2));
  await see('2');
  expect(callsTo('/addOrCancelToTempShare')).toHaveLength(0);
});

test('classes, products and bar are always those of one base', async () => {
  await openLibrary('u2');
  await tap('木门');
  backend.faults.answer('/productClassifyNew', refuse('服务器繁忙'));
  await choose('全部基地', '永康基地');
  await see('服务器繁忙');
  expect(screen.queryByText('防盗门')).toBeNull();
  await choose('永康基地', '重庆基地');
  await see('套装门');
  expect(screen.queryByText('防盗门')).toBeNull();
  expect(new URL(callsTo('/productList').at(-1)!.url).searchParams.get('base')).toBe('重庆基地');
  expect(productsAsked().at(-1)).toBe('39 1/20');
});

test('a class without any below it may say null', () => {
  const classes = [{ id: 1, classname: '木门', children: null }];
  render(<ClassTree classes={classes} onPress={() => {}} />);
  screen.getByText('木门');
});

test('a second tap on a class takes the choice back', async () => {
  await openLibrary('u2');
  await tap('木门');
  await waitFor(() => expect(productsAsked()).toHaveLength(2));
  await see('木门');
  await tap('木门');
  await waitFor(() =>
    expect(productsAsked()).toEqual(['39 1/20', expect.stringMatching(/^39\d+ 1/), 'null 1/20']),
  );
});

test('an own product keeps its pictures and their order when it is changed', async () => {
  await startApp({ as: 'u2', at: 'addProductInfo', params: { urls: urls(), rowData: { id: 1 } } });
  await type('请输入产品名称', '展厅样门');
  await press('提交');
  await waitFor(() => expect(callsTo('/addOrUpdateCustomizeProduct')).toHaveLength(1));
  const [{ data }] = await bodiesTo('/addOrUpdateCustomizeProduct');
  const picture = (index: number) => `http://localhost/demo/platform/drawing/door/${index}.jpg`;
  expect(data).toMatchObject({ id: 1, product_name: '展厅样门', piclist: [picture(4), picture(5)] });
  expect(data.attribue).toHaveLength(5);
  expect(callsTo('/uploadcontent')).toHaveLength(0);
});

test('an own product shows its pictures, whose addresses tell no kind', async () => {
  const address = 'http://localhost/demo/file/api/file/view?fileId=door';
  const product = { product_name: '展厅样门', piclist: [address] };
  backend.faults.answer('/getCustomizeProductDetail', replyWith({ product, attribue: [] }));
  await startApp({ as: 'u2', at: 'customProductDetail', params: { urls: urls(), rowData: { id: 1 } } });
  await see('展厅样门');
  fireEvent.click(document.querySelector(`img[src="${address}"]`)!);
  await screen.findByLabelText('保存');
});

test('an own product that is gone is not replaced by an empty form', async () => {
  backend.faults.answer('/getCustomizeProductDetail', replyWith({ product: null, attribue: null }));
  await startApp({ as: 'u2', at: 'addProductInfo', params: { urls: urls(), rowData: { id: 1 } } });
  await see('暂无数据');
  expect(screen.queryByText('提交')).toBeNull();
});

describe('the detail of a product', () => {
  const open = (productId: string) =>
    startApp({ as: 'u2', at: 'RecommedProDetail', params: { productId, detailUrl: `${centre}/detail` } });

  test('without a page to share it can only be collected', async () => {
    await open('p3');
    await see('产品卖点');
    await tapLabel('更多');
    await see('已收藏');
    expect(screen.queryByText('复制链接地址')).toBeNull();
    expect(screen.queryByText('QQ')).toBeNull();
  });

  test('a product of the old kind is only to be looked at', async () => {
    await open('p2');
    await see('产品卖点');
    expect(screen.queryByText('关注')).toBeNull();
    expect(screen.queryByText('下单')).toBeNull();
  });

  test('shows what became of it when nobody answered', async () => {
    await open('p1');
    await see('关注');
    loseReplyTo('/follow');
    await tap('关注');
    await see('取消关注');
    await seeNot('关注成功');
  });

  test('leads a guest to the orders that come with his login', async () => {
    addScreens({ orderList: ({ params }) => `订单 ${params.url}` });
    const params = { productId: 'p1', detailUrl: `${centre}/detail` };
    await startApp({ at: 'RecommedProDetail', params, overHome: true });
    await tap('下单');
    const release = backend.faults.hold('Home/index');
    await logIn();
    await seeNot('登录');
    release();
    await see(/^订单 http/);
  });
});
