import { act, render } from '@testing-library/react';
import { LayerToast } from '@/ui/Toast';
import { refuse } from '../../../backend/service';
import { see } from '../../../tests/app';
import { backend, replyWith, requests } from '../../../tests/backend';
import { disk } from '../files/disk';
import { getfileManagerUrl, postImage as postAttachment } from '../files/fileService';
import { sourceOf } from '../files/sources';
import { postImage, postImageList, storeFile, submitAllPhotos, uploadImg } from './uploads';

const { upload, imgview } = getfileManagerUrl();
const sent = { fileId: '7', url: 'https://x.cn/7', originalFilename: '%E9%97%A8.jpg' };

beforeEach(async () => {
  for (const name of ['大门 #1.jpg', 'b.jpg']) await disk.write(`/documents/${name}`, name);
});

test('what is on the server already is not sent again', async () => {
  expect(await postImage(upload, sent)).toMatchObject({ data: sent });
  expect(await postImage(upload, 'https://x.cn/a.jpg')).toMatchObject({ data: 'https://x.cn/a.jpg' });
  expect(await postImage(upload, '')).toMatchObject({ data: '' });
  expect(await postImageList(upload, [sent])).toMatchObject({ data: [{ originalFilename: '门.jpg' }] });
  expect(requests).toEqual([]);
});

test.each([
  ['an address', sent, '', { data: sent.url }],
  ['nothing', null, '', { ok: false, text: '服务器没有收到文件' }],
  ['an empty list', [], '', { ok: false }],
  ['no address for data', {}, 'base64', { ok: false }],
] as const)('a file that must arrive is stored only by %s', async (_, data, mode, expected) => {
  backend.faults.answer('/api/file/upload', replyWith(data));
  expect(await storeFile(upload, '/documents/b.jpg', mode)).toMatchObject(expected);
});

test('in mode "all" a missing file stops no other and is told', async () => {
  render(<LayerToast />);
  const files = ['/documents/b.jpg', '/documents/missing.jpg', '/documents/%E5%A4%A7%E9%97%A8%20%231.jpg'];
  expect(await act(async () => submitAllPhotos(upload, files, 'all'))).toMatchObject({
    data: [expect.stringContaining(imgview), expect.stringContaining(imgview)],
  });
  await see('图片上传失败,请重新选择！:文件不存在');
  expect(await submitAllPhotos(upload, files)).toMatchObject({ ok: false, text: '文件不存在' });
});

test('a list goes up in one request, behind the files that were there', async () => {
  const files = [{ uri: '/documents/大门 #1.jpg' }, sent, { uri: '/documents/b.jpg' }];
  const names = ['门.jpg', '大门 #1.jpg', 'b.jpg'];
  expect(await postImageList(upload, files)).toMatchObject({
    data: names.map((originalFilename) => ({ originalFilename })),
  });
  expect(requests).toHaveLength(1);
  backend.faults.answer('/api/file/upload', replyWith([sent]));
  expect(await postImageList(upload, files)).toMatchObject({ ok: false });
});

test('an attachment of a form comes back with its reference, or with the reason', async () => {
  const local = 'file:///documents/大门 #1.jpg';
  const { fileId, ...file } = (await postAttachment(upload, local)) as { fileId: string };
  expect(file).toEqual({ downloadUrl: imgview + fileId, originalFilename: '大门 #1.jpg', fileSize: 13 });
  expect(sourceOf(imgview + fileId)).toBe(local);
  expect(await postAttachment(upload, { downloadUrl: '/none' })).toEqual({
    downloadUrl: '/none',
    err: '文件不存在',
  });
  backend.faults.answer('/api/file/upload', refuse('空间不足'));
  expect(await postAttachment(upload, local)).toEqual({ downloadUrl: local, err: '空间不足' });
});

test.each([
  ['its data', replyWith('ok'), 'ok'],
  ['its refusal', Response.json({ code: -1, message: '图片太大' }), '图片太大'],
  ['a failure', new Response('{}', { status: 500 }), '图片上传失败'],
])('a picture sent past the request layer gives %s', async (_, reply, expected) => {
  backend.faults.answer('/api/file/upload', reply);
  expect(await new Promise((done) => uploadImg(upload, '/documents/b.jpg', done, done))).toBe(expected);
});
