/*
 * Runs the activity screens in the started app and checks both what the user sees and what is
 * sent. In the first group the test speaks for the web page: `open` starts the app and waits for
 * the frame, then `post` sends messages under a chosen origin. In the second, `won` plants a
 * single record before the start, and the bodies posted to the claim address are compared. Both
 * helpers have to run before anything is pressed.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { PluginList } from '@/base/native/PluginList';
import { setRecord } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { press, pressBack, see, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';

const demo = 'http://localhost/demo';

describe('the page of an activity', () => {
  // Looked up anew at each call, since the frame appears late and is gone once the activity is
  // left.
  const frame = () => document.querySelector('iframe');
  const foreign = 'https://example.com';
  // Has the same host as `demo`, so it speaks as the activity's own page.
  const page = 'http://localhost';

  const open = async (htmlurl = `${demo}/h5/activity`) => {
    await startApp({ as: 'u2', at: 'activity', params: { htmlurl, title: '进店有礼' } });
    // The screen reads the token and version before it renders the page, so a message sent earlier
    // would find no frame.
    await waitFor(() => expect(frame()?.src).toContain(htmlurl));
  };

  /** Nothing loads here, so the page's part of a message is played by the test. */
  const post = (message: object, origin = page) =>
    act(async () => {
      const data = JSON.stringify(message);
      // The source stays the frame's window whatever the origin, so one frame can speak for
      // several hosts.
      window.dispatchEvent(new MessageEvent('message', { data, origin, source: frame()!.contentWindow }));
    });

  test('its own host gets the token, any other neither that nor the app', async () => {
    await open();
    expect(frame()!.src).toContain('token=u2.');
    // Set up before the first message, so the check for silence covers all three that follow.
    const answered = jest.spyOn(frame()!.contentWindow!, 'postMessage');
    await post({ label: 'getToken' }, foreign);
    await post({ label: 'go', page: 'kuaidi' }, foreign);
    // Labels are matched by case, so this one names no command.
    await post({ label: 'GetToken' });
    expect(answered).not.toHaveBeenCalled();
    // The title is still there, so the foreign `go` has opened nothing.
    await see('进店有礼');
    // Spaces are taken out of a label, which makes this `getToken`.
    await post({ label: 'get Token' });
    expect(answered).toHaveBeenCalledWith({ run: expect.stringContaining('u2.') }, page);
  });

  test('a page of another host is shown without the token', async () => {
    await open(`${foreign}/activity`);
    // `activityPage` gives null for a foreign host, and the address then has no token at all.
    expect(frame()!.src).not.toContain('token=');
  });

  test('what it has prepared is shared from the bar, until the activity is left', async () => {
    const shared = jest.spyOn(PluginList, 'shareSNS').mockImplementation();
    await open();
    await tapLabel('更多');
    await see('暂无分享数据');
    // Without a `url` the share is turned down before a panel opens.
    await post({ label: 'share', data: { title: '无链接' } });
    await see('分享内容为空');
    await post({
      label: 'shareActivityData',
      data: { title: '门铃', url: `${page}/gift` },
      sharelist: ['wx'],
    });
    await tapLabel('更多');
    await see('微信好友');
    // The `sharelist` names just `wx`, so the panel leaves this target out.
    expect(screen.queryByText('QQ')).toBeNull();
    await post({ label: 'doshare', type: 'nowhere', data: { url: `${page}/gift` } });
    await post({ label: 'doshare', type: 'wxline', data: { title: '门铃', url: `${page}/gift` } });
    // One call in all: the unknown target before it has shared nothing.
    expect(shared.mock.calls).toEqual([['WechatTimeline', '门铃', `${page}/gift`, null, null, '']]);
  });

  test('one that leads on at once can be left', async () => {
    await open();
    // Plays the page that the server leads on to: its address differs from the first one, yet
    // there is nothing to go back to.
    const next = {
      location: { href: `${page}/next` },
      document: {},
      navigation: { canGoBack: false, addEventListener: () => {} },
      performance: { getEntriesByType: () => [] },
      ReactNativeWebView: {},
    };
    // An own property hides the getter that the element inherits.
    Object.defineProperty(frame()!, 'contentWindow', { value: next });
    await act(async () => void fireEvent.load(frame()!));
    await pressBack();
    expect(frame()).toBeNull();
  });

  test('it leads back to a tab', async () => {
    await open();
    await post({ label: 'go', page: 'tabmain', param: { index: 2 } });
    await see('行业资讯');
    expect(frame()).toBeNull();
  });
});

describe('prizes', () => {
  const claims = () => bodiesTo('/claim/');
  const won = async (record: object) => {
    const getprize_url = `${demo}/platform/activities/claim/prize/2`;
    // The spread comes last, so a test can replace the name or the claim address.
    const data = { activity_detail: [{}], record_detail: [{ getprize_url, pname: '奖品', ...record }] };
    // Has to be in place before the app starts on the screen that asks for it.
    backend.faults.answer('/activities/records', replyWith(data));
    await startApp({
      as: 'u2',
      at: 'activitydetail',
      params: { url: `${demo}/platform/activities/records/id/1` },
    });
  };

  test('one that is to be shared waits for its approval', async () => {
    // Kind 3 would claim at once, but state 3 is not the approved 2, so the claim stops earlier.
    await won({ state: 3, must_share: 1, get_prize_view: 3 });
    await see('审核未通过');
    await tap('领取奖品');
    await see('分享奖品！待审核通过后方可领取');
    // This one comes without a link.
    await tap('分享奖品');
    await see('暂时无法分享！');
    expect(callsTo('/claim/')).toEqual([]);
  });

  test('a number that is none stays in its box, and a refusal keeps it for the next try', async () => {
    await won({ state: 2, get_prize_view: 2 });
    await tap('领取奖品');
    await type('电话号码', '1380000000');
    await press('确定');
    await see('请输入11位手机号码!');
    await type('电话号码', '13800000002');
    // Meets just the first post; the same number goes through at the next press.
    backend.faults.answer('/claim/', refuse('奖品已发完'));
    await press('确定');
    await see('领取失败:奖品已发完');
    await press('确定');
    await see('领取奖品成功');
    // The planted prize is called 奖品, so this name shows that the records were loaded again.
    await see('智能门铃');
    // Two posts, the refused and the accepted one; the number of ten digits is in neither.
    expect(await claims()).toEqual([{ recvphone: '13800000002' }, { recvphone: '13800000002' }]);
  });

  test('one goes to an address of the order system', async () => {
    const order = { token: `${demo}/order/token` };
    // `claimToAddress` reads the address of the order system from this record.
    await setRecord('maincfg', {
      qvzk_message_urls: { msg_getlist: '', msg_getdetail: '', jump_urls: { order } },
    });
    // It is to be shared, but state 2 means approved, so the claim may go on.
    await won({ state: 2, must_share: 1, get_prize_view: 1 });
    backend.faults.answer('/claim/', replyWith(null));
    await tap('领取奖品');
    await tap('浙江省宁波市鄞州区下应街道启明路 818 号');
    await see('领取奖品成功');
    expect(await claims()).toEqual([
      {
        recvname: '李秀英（仓库）',
        recvphone: '13800000012',
        recvaddr: '浙江省宁波市鄞州区下应街道启明路 818 号',
      },
    ]);
  });
});

// Started without `as`, so nobody is logged in and the press leads to the phone number field of
// the login.
test('a guest logs in before an activity opens', async () => {
  await startApp({ at: 'activitylist', params: { pagename: 'huodong' } });
  await tap('安装案例征集');
  await screen.findByPlaceholderText('请输入手机号');
});
