import { screen, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { refuse } from '../../../backend/service';
import { press, see, seeNot, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';

const url = 'http://localhost/demo/platform/feedback';

/** The user centre takes the fields as one Base64 text. */
const sent = async () =>
  (await bodiesTo('/sendFeedback')).map(({ data }) => {
    const { content, classtype } = JSON.parse(atob(data));
    return [classtype, decodeURIComponent(content)];
  });

test('feedback needs its types, and goes on with the chosen one', async () => {
  backend.faults.answer('/platform/feedback', refuse('服务器繁忙'));
  await startApp({ as: 'u2', at: 'fankui', params: { url } });
  await see('服务器繁忙');
  backend.faults.answer('/platform/feedback', replyWith(null));
  await tap('点击刷新');
  await see('数据格式错误');
  await tap('点击刷新');
  await tap('安装问题');
  await press('提交');
  await see('内容不能为空');
  const hint = /^感谢支持/;
  await type(hint, '门框 & 100%');
  backend.faults.answer('/sendFeedback', refuse('系统繁忙'));
  await press('提交');
  await see('系统繁忙');
  await press('提交');
  await see('提交成功');
  await type(hint, '第二条');
  await press('提交');
  await waitFor(async () =>
    expect((await sent()).slice(1)).toEqual([
      ['install', '门框 & 100%'],
      ['install', '第二条'],
    ]),
  );
  await tap('我的反馈');
  await see('门框 & 100%');
});

test('a report begins with its reason', async () => {
  await startApp({ as: 'u2', at: 'ReportIndex' });
  await tap('低俗');
  await type('请描述举报内容的详细信息', '第三条评论');
  await press('提交');
  await see('举报成功');
  expect(await sent()).toEqual([['product', '【低俗】第三条评论']]);
  await waitFor(() => expect(nav.current()).toBe('tabmain'));
});

test('a post is liked once, and a refused comment is not lost', async () => {
  const { getcomment, addpraise, addcomment, del } = backend.world.urls('/platform/moments');
  const urls = {
    mom_getcomment: getcomment!,
    mom_addpraise: addpraise!,
    mom_addcomment: addcomment!,
    mom_del: del!,
  };
  const told = jest.fn();
  const rowData = { id: '1', nickname: '余杭旗舰店', comments: { count: 5 } };
  await startApp({ as: 'u2', at: 'PostDetail', params: { urls, rowData, changeCallback: told } });
  await see('评论(45)');
  await tapLabel('点赞');
  await see('点赞成功');
  await tapLabel('点赞');
  await see('您已经点过赞了！');
  expect(callsTo('/addpraise')).toHaveLength(1);

  await tap('评论...');
  await tap('发送');
  await see('请输入评论文字！');
  await type('请输入您的评论', '好看👍');
  await tap('发送');
  await see('不允许输入表情评论！');
  await type('请输入您的评论', '好看');
  backend.faults.answer('/addcomment', refuse('内容审核中'));
  await tap('发送');
  await see('内容审核中');
  await tap('评论...');
  expect(screen.getByDisplayValue('好看')).toBeTruthy();
  await tap('发送');
  await see('评论(46)');
  await see('138****0002');
  await seeNot('写评论');
  expect(told.mock.calls).toEqual([['praise'], ['comment']]);
});
