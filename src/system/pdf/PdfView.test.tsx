/*
 * Starts the app at the PDF screen and checks what the download button leads to. A finished file
 * is handed to the phone's opener or only told of; a refused or missing address ends in a text.
 * The parameters given to `open` decide which.
 */
import { waitFor } from '@testing-library/react';
import { disk } from '@/base/files/disk';
import { getDownloadPath } from '@/base/files/downloadFolder';
import { PluginList } from '@/base/native/PluginList';
import { see, startApp, tap } from '../../../tests/app';
import type { PdfParams } from './PdfView';

const file = (name: string) => `http://localhost/demo/h5/file/id/${name}`;

const open = (params: PdfParams) => startApp({ at: 'PdfView', params });

test('a file without a preview is downloaded under its own name and opened', async () => {
  const openFile = jest.spyOn(PluginList, 'openFile').mockReturnValue();
  await open({ filePath: file('site.zip'), fileName: '../现场' });
  await see('不支持该格式的预览');
  await tap('下载PDF');
  // `../现场` has to come out as `_现场`, which stays inside the folder; `.zip` is taken from the
  // address.
  const path = `${getDownloadPath()}_现场.zip`;
  await waitFor(() => expect(openFile).toHaveBeenCalledWith(path));
  expect(await disk.info(path)).toBeDefined();
});

test.each<[string, PdfParams, string]>([
  ['told', { filePath: file('site.zip'), downFinishNotOpen: true }, '下载成功！'],
  ['refused by the server', { filePath: file('missing.zip') }, '文件不存在'],
  ['impossible without an address', {}, '文件URL错误,无法下载'],
])('a download is %s', async (_, params, text) => {
  await open(params);
  await tap('下载PDF');
  await see(text);
});
