import { act, cleanup, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { emitEvent } from '@/base/events';
import { topRoute } from '@/base/nav/nav';
import { refuse } from '../../../backend/service';
import { press, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend } from '../../../tests/backend';
import { refusalOf, roleIn, routeOf, tilesOf, type InvestModule } from './modules';
import { TwoLevelMenuPopup } from './TwoLevelMenuPopup';

const open = (as?: string) => {
  const urls = { mainEnter: backend.world.at('/invest/mainEnter') };
  return startApp({ as, at: 'InvestIndex', params: { urls } });
};

test('a guest reads, logs in, and finds his module open', async () => {
  await open();
  await tapLabel('代理政策');
  await see('专卖店补贴');
  await tapLabel('返回');

  await tapLabel('招商报名');
  await type('请输入手机号', '13800000004');
  await type('请输入密码', '123456');
  await tap(/登录即代表同意/);
  await press('登录');
  await seeNot('密码登录');
  await tapLabel('招商报名');
  // Her role reviews, so that the list opens and not the form.
  await act(async () => {});
  expect(topRoute()).toMatchObject({
    name: 'MyInvestSignInfo',
    params: { pageTitle: '招商报名', roleType: 'manager', userInfo: { fundRealUserName: '孙丽' } },
  });
});

test('without the service the modules of last time are there, and their roles come back with it', async () => {
  await open('u2');
  await tapLabel('品推基金申请');
  await see('无角色权限，请联系管理员！');
  expect(screen.queryByLabelText('招商训练营')).toBeNull();

  backend.faults.answer('/mainEnter', refuse('服务器繁忙'));
  await act(async () => emitEvent('refreshHomeLogin'));
  await see('服务器繁忙');
  await tapLabel('招商报名');
  await see('角色权限获取失败，下拉刷新重试或联系客服!');
  await act(async () => emitEvent('refreshHomeLogin'));
  await tapLabel('招商报名');
  await act(async () => {});
  expect(topRoute()!.name).toBe('InvestSignup');
});

test('the modules of last time are those of their user alone', async () => {
  await open('u2');
  await see('招商报名');
  cleanup();
  backend.faults.answer('/mainEnter', refuse('服务器繁忙'));
  await open('u1');
  await see('下拉刷新');
  expect(screen.queryByLabelText('招商报名')).toBeNull();
});

test('a hall that never loaded tells why it is empty', async () => {
  backend.faults.answer('/mainEnter', refuse('服务器繁忙'));
  await open('u1');
  await see('下拉刷新');
  expect(screen.getAllByText('服务器繁忙').length).toBeGreaterThan(0);
});

const no = '无权限访问该模块，请联系管理员';

test.each<[label: string, role: string | undefined, where: unknown, own?: Partial<InvestModule>]>([
  ['companyinfo', undefined, 'InvestWebViewIntro'],
  ['enterfor', 'outsideUser', 'InvestSignup'],
  ['enterfor', 'salesFinance', 'MyInvestSignInfo'],
  ['enterfor', 'standardCheckUser', no],
  ['enterfor', 'standardCheckUser', 'MyInvestSignInfo', { checkViewRole: ['standardCheckUser'] }],
  ['brandFundApply', 'insideUser', 'InvestBrundApply'],
  ['brandFundApply', 'outsideUser', no],
  ['stories', undefined, 'InvestWebViewIntro', { isWebview: true, bgImage: 'http://a/1.png' }],
  ['stories', undefined, no, { isWebview: true, bgImage: 'http://a/1.png', checkViewRole: [], addRole: [] }],
])('%s opens for %s: %s', (...[label, role, where, own]) => {
  const [module] = tilesOf([{ label, ...own }]);
  const roles = { signUpAuth: role, fundApplyAuth: role } as Parameters<typeof roleIn>[1];
  const found = roleIn(module!, roles);
  expect(refusalOf(module!, found) || routeOf(module!, found)).toBe(where);
});

test('the menu reports a class with parts when it closes over it, and once', async () => {
  const classes = [
    { id: 0, classname: '全部' },
    { id: 1, classname: '防盗门', children: [{ id: 11, classname: '子母门' }] },
  ];
  const chosen = jest.fn();
  const menu = createRef<TwoLevelMenuPopup>();
  render(<TwoLevelMenuPopup ref={menu} data={classes} callback={chosen} />);
  const openAt = (...at: Parameters<TwoLevelMenuPopup['open']>) => act(async () => menu.current!.open(...at));
  const close = () => act(async () => menu.current!.close());

  await openAt(classes[0]);
  await tap('全部');
  await seeNot('防盗门');
  expect(chosen).not.toHaveBeenCalled();

  await openAt(classes[0]);
  await tap('防盗门');
  await close();
  await openAt({ id: '1', classname: '' });
  await close();
  expect(chosen.mock.calls).toEqual([[classes[1]]]);

  await openAt(classes[1]);
  await tap('子母门');
  expect(chosen.mock.lastCall).toEqual([
    { id: 1, classname: '防盗门' },
    { id: 11, classname: '子母门' },
  ]);
  await openAt(classes[1], { id: '11', classname: '' });
  await tap('子母门');
  await see('防盗门');
  expect(chosen).toHaveBeenCalledTimes(2);
});
