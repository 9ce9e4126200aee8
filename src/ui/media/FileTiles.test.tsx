import { act, render } from '@testing-library/react';
import { disk } from '@/base/files/disk';
import { PluginList } from '@/base/native/PluginList';
import { LocalFiles } from '@/kit/LocalFiles';
import { refuse } from '../../../backend/service';
import { pressBack, see, seeNot, tap } from '../../../tests/app';
import { backend, requests } from '../../../tests/backend';
import { LayerHost } from '../overlay/LayerHost';
import { FileTiles } from './FileTiles';

const copies = new LocalFiles('附件');
const url = 'http://localhost/demo/file/api/file/download?fileId=notes';
const file = { fileId: 'notes', originalFilename: '安装说明.txt', url };
const draw = () =>
  render(
    <LayerHost>
      <FileTiles files={[file]} copies={copies} />
    </LayerHost>,
  );

afterEach(() => void jest.restoreAllMocks());

test('an attachment is brought once and then opens from the phone', async () => {
  const opened = jest.spyOn(PluginList, 'openFile').mockImplementation();
  backend.faults.answer('/api/file/download', refuse('文件已过期'));
  const { unmount } = draw();
  await tap('安装说明.txt');
  await see('文件已过期');
  await see('下载');
  expect(opened).not.toHaveBeenCalled();
  await tap('安装说明.txt');
  await see('已下载');
  unmount();
  draw();
  await see('已下载');
  await tap('安装说明.txt');
  await act(async () => {});
  expect(opened.mock.calls).toEqual([[copies.pathOf(file)], [copies.pathOf(file)]]);
  expect(requests).toHaveLength(2);
});

test('the back key ends a download that hangs', async () => {
  const opened = jest.spyOn(PluginList, 'openFile').mockImplementation();
  await disk.remove(copies.pathOf(file));
  backend.faults.hold('/api/file/download');
  draw();
  await tap('安装说明.txt');
  await see('取消');
  await pressBack();
  await seeNot('取消');
  expect(opened).not.toHaveBeenCalled();
  await tap('安装说明.txt');
  await see('已下载');
});
