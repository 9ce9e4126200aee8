import { act, render, screen, waitFor } from '@testing-library/react';
import { getDocumentAsync } from 'expo-document-picker';
import { launchImageLibraryAsync, type ImagePickerResult } from 'expo-image-picker';
import { useState } from 'react';
import { Linking, Platform } from 'react-native';
import { PluginList } from '@/base/native/PluginList';
import * as permissions from '@/base/tools/permissions';
import { see, tap, tapLabel } from '../../../tests/app';
import { LayerHost } from '../overlay/LayerHost';
import { AttachmentPicker, type AttachmentPickerProps } from './AttachmentPicker';
import type { MediaItem } from './mediaItem';

jest.mock('expo-document-picker');
jest.mock('expo-image-picker');

const album = jest.mocked(launchImageLibraryAsync);
const photo = (name: string) => ({
  uri: `file:///${name}`,
  mimeType: 'image/jpeg',
  fileName: name,
  fileSize: 10,
  width: 3,
  height: 4,
});
const picks = (...names: string[]) => album.mockResolvedValue({ canceled: false, assets: names.map(photo) });

let kept: MediaItem[] = [];

/** A form that keeps the list of its grid. */
function Form({ start = [], ...settings }: Partial<AttachmentPickerProps> & { start?: MediaItem[] }) {
  const [items, setItems] = useState(start);
  kept = items;
  return (
    <LayerHost>
      <AttachmentPicker {...settings} imageArray={items} callback={setItems} />
    </LayerHost>
  );
}

beforeEach(() => album.mockReset());
afterEach(() => jest.restoreAllMocks());

test('a pick takes the free places and no more', async () => {
  render(<Form start={['https://x/1.jpg', { uri: '/2.pdf' }]} maxLength={4} />);
  picks('3.jpg', '4.jpg', '5.jpg');
  await tapLabel('添加图片');
  expect(album).toHaveBeenCalledWith(expect.objectContaining({ selectionLimit: 2 }));
  await see('最多选择2张图片');
  expect(kept).toEqual([
    'https://x/1.jpg',
    { uri: '/2.pdf' },
    expect.objectContaining({ uri: 'file:///3.jpg' }),
    expect.objectContaining({ uri: 'file:///4.jpg' }),
  ]);
  expect(screen.queryByLabelText('添加图片')).toBeNull();
  await tapLabel('删除');
  expect(kept).toHaveLength(3);
  await screen.findByLabelText('添加图片');
});

test('the form is covered until the pictures are ready, or the user does without them', async () => {
  render(<Form />);
  let answer = (_: ImagePickerResult) => {};
  album.mockImplementation(() => new Promise((done) => (answer = done)));
  const take = () => act(async () => answer({ canceled: false, assets: [photo('a.jpg')] }));
  await tapLabel('添加图片');
  await see('处理中');
  await tap('取消');
  await take();
  expect(kept).toEqual([]);
  await tapLabel('添加图片');
  await see('处理中');
  await take();
  expect(kept).toHaveLength(1);
  expect(screen.queryByText('处理中')).toBeNull();
});

test('a picture that can’t be read, or is empty, leaves the others', async () => {
  render(<Form />);
  const empty = { ...photo('b.jpg'), fileSize: 0 };
  album.mockResolvedValue({ canceled: false, assets: [photo('a.jpg'), empty, photo('c.jpg')] });
  await tapLabel('添加图片');
  await see('1张图片无法读取，请重新选择');
  expect(kept).toMatchObject([{ fileName: 'a.jpg' }, { fileName: 'c.jpg' }]);
});

test('texts come back as texts, new picks as their address, stored files as they were', async () => {
  const stored = { fileId: '1', originalFilename: '合同.pdf' };
  render(<Form start={['https://x/1.jpg', stored]} returnType="str" />);
  picks('3.jpg');
  await tapLabel('添加图片');
  expect(kept).toEqual(['https://x/1.jpg', stored, 'file:///3.jpg']);
});

test.each([
  ['a picture', undefined, false],
  ['a file of any kind', 'all', true],
])('an address that names no file is %s', (_, fileType, isFile) => {
  render(<Form start={['https://x/view?fileId=1']} fileType={fileType} />);
  expect(screen.queryAllByText('view')).toHaveLength(isFile ? 1 : 0);
});

test('a pick that is given up changes nothing and says nothing', async () => {
  const { container } = render(<Form />);
  const before = container.innerHTML;
  album.mockResolvedValue({ canceled: true, assets: null });
  await tapLabel('添加图片');
  expect(album).toHaveBeenCalled();
  expect(container.innerHTML).toBe(before);
});

test('the list is the owner’s: each of his redraws brings it anew', async () => {
  const { rerender } = render(<AttachmentPicker />);
  picks('a.jpg');
  await tapLabel('添加图片');
  await screen.findByLabelText('a.jpg');
  rerender(<AttachmentPicker imageArray={['/b.jpg']} />);
  expect(screen.queryByLabelText('a.jpg')).toBeNull();
  await screen.findByLabelText('b.jpg');
  rerender(<AttachmentPicker imageArray={'' as never} disabled />);
  expect(screen.queryAllByRole('button')).toEqual([]);
});

test('a file that the phone has no browser for is told', async () => {
  jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No Activity found to handle Intent'));
  render(<Form start={['https://x/1.pdf']} />);
  await tapLabel('1.pdf');
  await see('没有可以打开此链接的应用');
});

test('missing permissions are explained before they are asked for', async () => {
  jest.spyOn(permissions, 'checkAndroidPermissions').mockResolvedValue(1);
  const ask = jest.spyOn(permissions, 'checkAndroidRequestPermissions');
  render(<Form />);
  picks('a.jpg');
  await tapLabel('添加图片');
  await see('上传图片或视频，需要您授予摄像头权限和存储权限?');
  await tap('取消');
  await tapLabel('添加图片');
  expect(ask).not.toHaveBeenCalled();
  await tap('确定');
  await waitFor(() => expect(kept).toHaveLength(1));
  expect(ask).toHaveBeenCalledTimes(1);
});

test.each([
  ['android', '请授予文件管理权限', 0],
  ['ios', 'report.pdf', 1],
])('on %s the right to all files decides about "所有文件": %s', async (system, text, choosers) => {
  jest.replaceProperty(Platform, 'OS', system as 'ios');
  jest.spyOn(PluginList, 'checkManagePermission').mockResolvedValue(false);
  const choose = jest.mocked(getDocumentAsync).mockReset();
  choose.mockResolvedValue({
    canceled: false,
    assets: [{ uri: 'file:///report.pdf', name: 'report.pdf', lastModified: 1 }],
  });
  render(<Form fileType="all" />);
  await tapLabel('添加图片');
  await tap('所有文件');
  await see(text);
  expect(choose).toHaveBeenCalledTimes(choosers);
  if (!choosers) return;
  await tapLabel('添加图片');
  await tap('所有文件');
  await see('请勿重复选择！');
});
