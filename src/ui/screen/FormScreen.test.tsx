import { screen } from '@testing-library/react';
import { Text, TextInput } from 'react-native';
import { navigationRef } from '@/base/nav/nav';
import { failure, success } from '@/base/outcome';
import { addScreens, pressBack, see, seeNot, startApp, tap, type } from '../../../tests/app';
import { FormScreen } from './FormScreen';

declare module '@/base/nav/routes' {
  interface Routes {
    complaint: {};
  }
}

const upload = jest.fn();
const send = jest.fn();

class Complaint extends FormScreen {
  override title = '投诉';
  form = this.fields({ text: '', phone: '', photos: ['a.jpg'] });
  submit = this.sends(this.form, {
    check: ({ text }) => !text && '请输入内容',
    upload: async (values) => success({ ...values, photos: values.photos.map(upload) }),
    send,
    done: '提交成功',
  });

  protected override renderFields() {
    return (
      <>
        <TextInput {...this.form.text('text')} placeholder="内容" />
        <TextInput {...this.form.text('phone')} placeholder="电话" />
        <Text onPress={this.submit}>提交</Text>
        <Text onPress={() => this.form.restore({ text: '漏水', phone: '139' })}>草稿</Text>
        <Text onPress={() => this.form.fill({ phone: '136' })}>本人电话</Text>
      </>
    );
  }
}
addScreens({ complaint: Complaint });

test('a refused form keeps what was typed and what was uploaded', async () => {
  upload.mockImplementation((photo: string) => (photo.startsWith('/sent/') ? photo : `/sent/${photo}`));
  await startApp({ at: 'complaint' });
  await type('电话', '138');
  await tap('提交');
  await see('请输入内容');
  expect(upload).not.toHaveBeenCalled();

  await type('内容', '门锁松动');
  send.mockResolvedValueOnce(failure('服务器繁忙'));
  await tap('提交');
  await see('服务器繁忙');
  expect(screen.getByDisplayValue('138')).toBeTruthy();

  send.mockResolvedValueOnce(success(null));
  await tap('提交');
  await see('提交成功');
  expect(upload.mock.calls.map(([photo]) => photo)).toEqual(['a.jpg', '/sent/a.jpg']);
  expect(send).toHaveBeenLastCalledWith({ text: '门锁松动', phone: '138', photos: ['/sent/a.jpg'] });
});

const question = '有未提交的内容，确定离开吗？';
const mend = () => type('内容', '门锁松动');

test.each<[string, boolean, () => Promise<unknown>]>([
  ['nothing', false, async () => {}],
  ['what comes by itself', false, () => tap('本人电话')],
  ['a stored record', false, () => tap('草稿')],
  ['a changed record', true, () => tap('草稿').then(mend)],
  ['a text', true, mend],
  ['a text that was taken back', false, () => mend().then(() => type('内容', ''))],
  [
    'what was refused',
    true,
    () =>
      mend()
        .then(() => tap('提交'))
        .then(() => see('服务器繁忙')),
  ],
])('going back from a form with %s asks: %p', async (_, asks, fillIn) => {
  upload.mockImplementation((photo: string) => photo);
  send.mockResolvedValue(failure('服务器繁忙'));
  await startApp({ at: 'complaint' });
  await see('提交');
  await fillIn();
  // An iPhone's swipe would leave without a question.
  const { gestureEnabled } = navigationRef.getCurrentOptions() as { gestureEnabled?: boolean };
  expect(gestureEnabled === false).toBe(asks);
  await pressBack();
  if (asks) {
    await see(question);
    await tap('取消');
    await seeNot(question);
    await see('提交');
    send.mockResolvedValueOnce(success(null));
    await tap('提交');
    await see('提交成功');
    await pressBack();
  }
  await seeNot('提交');
  expect(screen.queryByText(question)).toBeNull();
});
