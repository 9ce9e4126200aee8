import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { PluginList } from '@/base/native/PluginList';
import { LayerHost } from '@/ui/overlay/LayerHost';
import { see } from '../../../tests/app';
import { requests } from '../../../tests/backend';
import { FileListView } from './FileListView';
import { keptFile, shownFiles } from './files';

test.each([
  [
    'blob:x#/%E5%90%88%E5%90%8C.pdf',
    { downloadUrl: 'blob:x#/%E5%90%88%E5%90%8C.pdf', originalFilename: '合同.pdf' },
  ],
  [{ uri: '/a/1.jpg' }, { uri: '/a/1.jpg', downloadUrl: '/a/1.jpg', originalFilename: '1.jpg' }],
  [
    { fileId: '7', downloadUrl: 'u' },
    { fileId: '7', downloadUrl: 'u' },
  ],
])('the form keeps %j with its address and name', (picked, kept) => expect(keptFile(picked)).toEqual(kept));

test('stored pictures are viewed and other files downloaded', () => {
  const files = [
    { fileId: '1', originalFilename: 'photo.JPG' },
    { fileId: '2', originalFilename: 'report.pdf', downloadUrl: 'old' },
  ];
  const addresses = shownFiles(files).map((file: any) => file.downloadUrl);
  expect(addresses).toEqual([
    expect.stringMatching(/\/view\?fileId=1$/),
    expect.stringMatching(/\/download\?fileId=2$/),
  ]);
  expect(files[1]!.downloadUrl).toBe('old');
});

test('a download opens its own copy, also beside another file of the same name', async () => {
  const openFile = jest.spyOn(PluginList, 'openFile').mockReturnValue();
  const contracts = ['report', 'contract', 'missing'].map((fileId) => ({
    fileId,
    originalFilename: '合同.pdf',
  }));
  render(
    <LayerHost>
      <FileListView content={contracts} canDownload showFrom="detail" />
    </LayerHost>,
  );
  const press = (index: number) => fireEvent.click(screen.getAllByLabelText('下载')[index]!);
  press(0);
  await waitFor(() => expect(openFile).toHaveBeenCalledTimes(1));
  press(1);
  await waitFor(() => expect(openFile).toHaveBeenCalledTimes(2));
  press(0);
  await waitFor(() => expect(openFile).toHaveBeenCalledTimes(3));
  const [first, second, again] = openFile.mock.calls;
  expect(first).toEqual([expect.stringMatching(/工作流\/合同.*\.pdf$/), 'pdf']);
  expect(second![0]).not.toBe(first![0]);
  expect(again).toEqual(first);
  expect(requests).toHaveLength(2);

  press(2);
  await see('下载失败文件不存在');
});
