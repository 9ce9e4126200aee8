import { fireEvent, render, screen } from '@testing-library/react';
import { getDocumentAsync } from 'expo-document-picker';
import { see, tapLabel } from '../../../tests/app';
import { LayerToast } from '../Toast';
import { FilePickerList } from './FilePickerList';

jest.mock('expo-document-picker');

const callback = jest.fn();

const choose = async (name: string, size: number, uri = `blob:http://localhost/${Math.random()}`) => {
  jest.mocked(getDocumentAsync).mockResolvedValueOnce({
    canceled: false,
    assets: [{ uri, name, size, lastModified: 1 }],
  });
  await tapLabel('添加文件');
};

test('a file is refused a second time, another of its name is not', async () => {
  render(
    <>
      <FilePickerList uriLabel="url" nameLabel="name" maxLength={2} callback={callback} />
      <LayerToast />
    </>,
  );
  await choose('100% 合同.pdf', 1536);
  await choose('100% 合同.pdf', 1536);
  await see('请勿重复选择！');
  expect(callback).toHaveBeenCalledTimes(1);
  await choose('100% 合同.pdf', 2048);
  const files = callback.mock.lastCall[0];
  expect(files).toMatchObject([{ name: '100% 合同.pdf' }, { name: '100% 合同.pdf' }]);
  expect(files[0].url).not.toBe(files[1].url);

  expect(screen.queryByLabelText('添加文件')).toBeNull();
  fireEvent.click(screen.getAllByLabelText('删除')[0]!);
  expect(callback).toHaveBeenLastCalledWith([files[1]]);
  await screen.findByLabelText('添加文件');
});
