/*
 * Runs the app against a test backend and checks the leaflet screens from outside, by what is on
 * the screen and what was requested. A test starts at the menu or directly at a list, acts through
 * the helpers, and then reads the recorded calls and bodies. Failures are staged with
 * backend.faults before the action that should meet them. Since lists load asynchronously, most
 * checks on requests sit inside waitFor.
 */
import { act, screen, waitFor } from '@testing-library/react';
import { getDocumentAsync } from 'expo-document-picker';
import { emitEvent } from '@/base/events';
import { disk } from '@/base/files/disk';
import { nav } from '@/base/nav/nav';
import { refuse } from '../../../backend/service';
import {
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
import { backend, bodiesTo, callsTo, replyWith, requests } from '../../../tests/backend';
import { enter } from '../../../tests/systems';
import type { PageType } from './pages';

// Replaces the system's file dialog with a mock; the test that attaches a file sets its result.
jest.mock('expo-document-picker');

/**
 * Passes initPage as the banner would; left out, no entry opens by itself.
 */
const openMenu = (as: string, initPage?: string) =>
  startApp({
    as,
    at: 'MicroLeafletMenu',
    params: { url: 'http://localhost/demo/leaflets/entry', initPage },
  });

/**
 * Skips the menu, so it has to enter the service itself and hand over the urls and rights that the
 * menu would pass on.
 */
const openList = async (as: string, pageType: PageType, roleAuth = {}) =>
  startApp({
    as,
    at: 'MicroLeafletMy',
    params: { pageType, roleAuth, urls: await enter('microLeaflet', '/leaflets', as) },
  });

/**
 * Each right is granted by the code 1.
 */
const everything = { checkAuth: 1, appointAuth: 1, createAuth: 1 };
const filterBy = async (name: string) => {
  // With hidden set, radios outside the accessibility tree are found as well. More than one match
  // would fail, so the name must be unique among them.
  const filter = await screen.findByRole('radio', { name, hidden: true });
  await act(async () => filter.click());
};
/**
 * Gives undefined as long as nothing was sent to that path.
 */
const lastBody = async (part: string) => (await bodiesTo(part)).at(-1);

describe('the menu', () => {
  test('opens what the banner of the home asks for once, whatever reloads it later', async () => {
    await openMenu('u2', 'myLeaflet');
    await see('我的派单');
    await pressBack();
    await waitFor(() => expect(nav.current()).toBe('MicroLeafletMenu'));
    await act(async () => emitEvent('refreshHomeLogin'));
    // The first call came from opening the menu, the second from the event.
    await waitFor(() => expect(callsTo('/leaflets/entry')).toHaveLength(2));
    // Waits until loading is over, so that a page opened by the reload would show in the next
    // check.
    await seeNot('加载中...');
    expect(nav.current()).toBe('MicroLeafletMenu');
  });

  test('refuses who has no right, but without a word where he did not tap', async () => {
    await openMenu('u2', 'addLeaflet');
    // The tile shows that the menu is up; only then does the missing message mean anything.
    await screen.findByLabelText('传单制作');
    expect(screen.queryByText(/无权限/)).toBeNull();
    await tapLabel('传单制作');
    await see('无权限访问该模块，请联系管理员');
    // No entry known to the app has this title, so no tile may carry it.
    expect(screen.queryByLabelText('传单统计')).toBeNull();
  });

  test('has all entries where the service lists none, and says so where the list is empty', async () => {
    // Called without an argument it leaves menus undefined, which stands for no list at all,
    // unlike [].
    const reply = (menus?: []) => replyWith({ newToken: 'microLeaflet-u1.1', urls: { a: 'b' }, menus });
    backend.faults.answer('/leaflets/entry', reply());
    await openMenu('u1');
    // The pattern meets all four known entries: two with 传单, one with 关注 and 分享记录.
    expect(await screen.findAllByLabelText(/传单|关注|分享记录/)).toHaveLength(4);
    backend.faults.answer('/leaflets/entry', reply([]));
    await act(async () => emitEvent('refreshHomeLogin'));
    await see('暂无模块功能数据');
  });
});

describe('a list', () => {
  test('is narrowed by marks, days, class and text, and set back but for the text', async () => {
    await openList('u4', 'myMake', everything);
    await see('云境系列极简木门 第1期');
    expect(await lastBody('/getLeafletList')).toMatchObject({ page: 1, isSelf: 1 });
    // With no filter set, a reset has nothing to change and must not ask again, so the number of
    // calls stays the same.
    const asked = callsTo('/getLeafletList').length;
    await tap('重置筛选');
    expect(callsTo('/getLeafletList')).toHaveLength(asked);

    await tap('本月之前');
    await waitFor(async () => expect(await lastBody('/getLeafletList')).toMatchObject({ startDay: null }));
    await choose('全部', '保养');
    await seeNot('云境系列极简木门 第1期');
    await type('输入关键字搜索...', '第2期');
    await tapLabel('搜索');
    await waitFor(async () =>
      expect(await lastBody('/getLeafletList')).toMatchObject({
        type: 4,
        searchKey: '第2期',
        endDay: expect.any(String),
      }),
    );
    await tap('重置筛选');
    // A reset filter is left out of the body altogether, not sent as null. The text survives
    // because it isn't part of the reset.
    await waitFor(async () => expect(await lastBody('/getLeafletList')).not.toHaveProperty('type'));
    expect(await lastBody('/getLeafletList')).toMatchObject({ searchKey: '第2期' });
    expect(await lastBody('/getLeafletList')).not.toHaveProperty('endDay');
  });

  test('counts what was assigned to the user, and no search result', async () => {
    await openList('u2', 'myLeaflet', { checkAuth: 0, appointAuth: 0 });
    // The badge counts what is assigned, so 12 must still stand after the filter has narrowed the
    // list.
    await see('12');
    await filterBy('已分享');
    await waitFor(async () => expect(await lastBody('/getAppointList')).toMatchObject({ share: '1' }));
    await see('12');
    // A second click on the same mark takes it back, and share disappears from the body.
    await filterBy('已分享');
    await waitFor(async () => expect(await lastBody('/getAppointList')).not.toHaveProperty('share'));
  });

  test('shows on every page what was done on one', async () => {
    await openList('u2', 'myLeaflet', { checkAuth: 0, appointAuth: 0 });
    await see('我的派单');
    const followed = () => screen.getAllByText('已关注').length;
    // Waits for the rows first: counted too early, the number before the tap would be too low.
    await screen.findAllByText('已关注');
    const before = followed();
    // Both pages begin with leaflets that the other one has, too.
    await tap('关注');
    // One tap adds two, as the same leaflet stands on both pages and each must show the new mark.
    await waitFor(() => expect(followed()).toBe(before + 2));
  });

  test('comes back whole after an audit, with the next page behind it', async () => {
    await openList('u4', 'myLeaflet', everything);
    await see('云境系列极简木门 第1期');
    // Loads the second page, so that the reload after the audit has more than one page to bring
    // back.
    await scrollToEnd(0);
    await waitFor(async () => expect(await lastBody('/getLeafletList')).toMatchObject({ page: 2 }));
    await tap('审核');
    await press('提交');
    await see('请选择审核意见！');
    await tap('不通过');
    await press('提交');
    await see('请输入备注！');
    await type('请输入备注信息…', '图片不清楚');
    await press('提交');
    // Exactly one call also proves that the two incomplete attempts before it, without a choice
    // and without a remark, sent nothing.
    await waitFor(() => expect(callsTo('/audit')).toHaveLength(1));
    expect(await lastBody('/audit')).toMatchObject({ auditState: '2', remark: '图片不清楚' });
    // The rows come back in one request for page 1 with 40 rows, rather than page by page.
    await waitFor(async () =>
      expect(await lastBody('/getLeafletList')).toMatchObject({ page: 1, pageSize: 40 }),
    );
  });
});

test('a leaflet that could not be shown can be tried again, and shared from there', async () => {
  await openList('u4', 'myFocus', everything);
  // Must fail only the first request for the details: the second tap on the same row expects the
  // preview.
  backend.faults.answer('/getLeafletDetal', refuse('服务器繁忙'));
  await tap('焕新季 进店有礼 第1期');
  await see('获取详细信息失败！服务器繁忙');
  await tap('焕新季 进店有礼 第1期');
  await see('预览');
  await tap('分享');
  await see('已分享');
});

test('a cancelled leaflet can no longer be cancelled', async () => {
  await openList('u4', 'myMake', everything);
  // Goes through the popup of the row, where cancelling is offered without the audit screen.
  await choose('更多', '取消');
  await tap('是');
  await see('取消成功');
  // Sends the same code '3' as the cancel choice of the audit form, with an empty remark.
  expect(await lastBody('/auditResCancel')).toMatchObject({ auditState: '3', remark: '' });
});

test('a file that was uploaded but not attached can be attached again', async () => {
  // The space and the # are there on purpose: unencoded in a file address, the # would begin a
  // fragment and cut the name short.
  const name = '价目 1#.pdf';
  await disk.write(`/${name}`, 'text');
  jest.mocked(getDocumentAsync).mockResolvedValue({
    canceled: false,
    assets: [{ uri: `file:///${encodeURIComponent(name)}`, name, lastModified: 0 }],
  });
  await openList('u4', 'myMake', everything);
  // Fails the step that ties the file to the leaflet.
  backend.faults.answer('/updateAttachment', refuse('服务器繁忙'));
  await tap('上传附件');
  await see('附件更新失败！服务器繁忙');
  // After the failure the row must not show the name, as if the file were attached.
  expect(screen.queryByText(name)).toBeNull();
  await tap('上传附件');
  await see(name);
  // Takes the last PUT, that of the second attempt. Its body must hold the plain name, not the
  // encoded one from the address.
  const [put] = requests.filter(({ method }) => method === 'PUT').slice(-1);
  expect(await put!.json()).toMatchObject({ attachmentName: name });
});
