import { screen } from '@testing-library/react';
import { Text, TextInput } from 'react-native';
import { failure, success } from '@/base/outcome';
import { addScreens, see, startApp, tap, type } from '../../../tests/app';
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
