import { act, fireEvent, screen } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { getAsyncStorage } from '@/base/storage/store';
import { ImagePicker } from '@/ui/media/ImagePicker';
import { refuse } from '../../../backend/service';
import { accountOf } from '../../../backend/account/userCentre';
import { pressBack, see, startApp, tap } from '../../../tests/app';
import { backend, loseReplyTo, replyWith } from '../../../tests/backend';

const base = 'http://localhost/demo/platform/ucenter.php/Api/UCenter';
const userinfo = {
  getuserinfourl: `${base}/userinfo`,
  uploadimageurl: `${base}/uploadimage`,
  setimageurl: `${base}/setimage`,
};
const account = () => accountOf(backend.world, backend.world.people[0]!);

/** Nickname, QQ, WeChat and address, in the order of the page. */
const fill = (...texts: string[]) =>
  act(async () =>
    document
      .querySelectorAll('input')
      .forEach((input, index) => fireEvent.change(input, { target: { value: texts[index] } })),
  );

test('the profile is read, checked and saved', async () => {
  await startApp({ as: 'u1', at: 'info', params: { userinfo } });
  await screen.findByDisplayValue('周敏');
  for (const [qq, wx, answer] of [
    ['1234', '', 'QQ格式错误'],
    ['123456789012', '', 'QQ格式错误'],
    ['12345', 'Zhou', '微信号格式错误'],
    [' 123.5 ', 'zhou_88', '修改成功'],
  ] as const) {
    await fill('敏 & 敏', qq, wx, '杭州市余杭区');
    await tap('保 存');
    await see(answer);
  }
  expect(account().profile).toEqual({
    nickname: '敏 & 敏',
    qq: '123.5',
    wx: 'zhou_88',
    homeaddr: '杭州市余杭区',
  });
});

const base64 = `data:image/jpeg;base64,${btoa('face')}`;
const pickPicture = () =>
  jest
    .spyOn(ImagePicker, 'showImagePicker')
    .mockImplementation((_, done) => done([{ base64, uri: '', fileName: '', width: 1, height: 1 }]));

test('a new picture shows at once, and stays when the server has it', async () => {
  pickPicture();
  const shown = () => document.querySelector('img')?.src;
  await startApp({ as: 'u1', at: 'info', params: { userinfo } });
  const release = backend.faults.hold('/uploadimage');
  await tap('头像');
  expect(shown()).toBe(base64);
  release(refuse('图片太大'));
  await see('图片太大');
  expect(shown()).toBeUndefined();
  backend.faults.answer('/uploadimage', replyWith({}));
  await tap('头像');
  await see('服务器没有收到文件');
  await tap('头像');
  await see('修改头像成功');
  expect(shown()).toBe(base64);
  expect(account().imageurl).toMatch(/file\/view\?fileId=/);
});

test('the my-account tab shows a new name and a new picture as soon as they are saved', async () => {
  pickPicture();
  await startApp({ as: 'u1' });
  await tap('我的');
  await tap('周敏');
  await screen.findByDisplayValue('周敏');
  await fill('敏敏', '', '', '');
  await tap('保 存');
  await tap('头像');
  await see('修改头像成功');
  await see('敏敏');
  expect(document.querySelectorAll(`img[src="${account().imageurl}"]`)).not.toHaveLength(0);
});

test('the my-account tab shows a new name whose saving got no answer', async () => {
  await startApp({ as: 'u1' });
  await tap('我的');
  await tap('周敏');
  await screen.findByDisplayValue('周敏');
  await fill('敏敏', '', '', '');
  loseReplyTo('/updateuser');
  await tap('保 存');
  await see(/网络中断/);
  await pressBack();
  await tap('确定');
  await see('敏敏');
});

test('a logout asks before it drops what was typed, and leads to the login, not back to the profile', async () => {
  await startApp({ as: 'u1', at: 'info', params: { userinfo } });
  await screen.findByDisplayValue('周敏');
  await fill('敏敏', '', '', '');
  await tap('退出登录');
  await see('有未提交的内容，确定离开吗？');
  await tap('确定');
  await see('其他登录方式');
  expect(await getAsyncStorage('token')).toBeNull();
  await pressBack();
  expect(nav.current()).toBe('tabmain');
});
