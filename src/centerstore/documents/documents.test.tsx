import { act, screen, waitFor } from '@testing-library/react';
import { Format } from '@/base/constStr';
import { plansOf } from '../../../backend/centerstore/plans';
import { refuse } from '../../../backend/service';
import { fillAlbum } from '../../../tests/album';
import { press, see, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo } from '../../../tests/backend';
import { shorten } from '../../../tests/shorten';
import type { PlanAttachmentsRecord } from './planAttachments';

jest.mock('expo-image-picker');

const open = async () => {
  const uploadfileurl = backend.world.at('/file/api/file/upload');
  const viewfile = backend.world.at('/file/api/file/view');
  const urls = { ...backend.world.urls('/centerstore'), uploadfileurl, viewfile };
  await startApp({ as: 'u4', at: 'CenterStorageUploadTickets', params: { urls } });
  await see('XQ20270101046');
};

const submit = () => press('提交');

/** Adds pictures to one of the plans, counted from the top. */
const pickPictures = async (plan: number, ...names: string[]) => {
  await fillAlbum(...names);
  await tapLabel('添加图片', plan);
  await screen.findAllByLabelText(names.at(-1)!);
};

const askedFor = () =>
  callsTo('getplanattachmentslist').map(({ url }) => {
    const { token: _, pageSize: _size, ...query } = Object.fromEntries(new URL(url).searchParams);
    return query;
  });

test('a search needs a start date, and asks for what is filled in', async () => {
  await open();
  const today = Format(new Date(), 'yyyy-MM-dd');
  await tap(/重置筛选/);
  await see('请先关键字或选择日期筛选！');
  expect(screen.queryByText('提交')).toBeNull();
  await type('搜索车牌号', ' 浙G60100 ');
  await tap('搜索');
  await see('请必须至少选择开始日期');
  await tap('开始日期');
  await tap('确定');
  await see('XQ20270101046');
  expect(askedFor()).toEqual([
    { page: '1', startDate: today, endDate: today },
    { page: '1', startDate: today, vehicle: '浙G60100' },
  ]);
});

test('a picture that does not arrive stops the submit, and the next one sends only what is missing', async () => {
  await open();
  await submit();
  await see('没有需要更新的计划单单据！');
  await pickPictures(2, '4.jpg');
  await pickPictures(0, '1.jpg', '2.jpg', '3.jpg');

  const release = [1, 2, 3].map(() => backend.faults.hold('/file/upload'));
  await submit();
  await act(async () => {
    release[0]!();
    release[1]!();
    release[2]!(refuse('文件过大'));
  });
  await see('计划单-XQ20270101046中第3张图片上传失败！文件过大');
  await tap('确定');
  expect([callsTo('/file/upload').length, callsTo('commitplanattachments').length]).toEqual([3, 0]);

  backend.faults.answer('commitplanattachments', refuse('服务器繁忙'));
  await submit();
  await see('单据保存失败!服务器繁忙');
  await submit();
  await see('单据保存成功!');
  expect(callsTo('/file/upload')).toHaveLength(5);
  const { type: kind, list } = (await bodiesTo('commitplanattachments')).at(-1);
  expect(kind).toBe('发货单据');
  const names = list.map(({ planno, fileList }: any) => [
    planno,
    fileList.map(({ originalFilename }: any) => originalFilename),
  ]);
  expect(names).toEqual([
    ['XQ20270101046', ['1.jpg', '2.jpg', '3.jpg']],
    ['XQ20270101044', ['4.jpg']],
  ]);
});

test('pictures that are not submitted are only lost when the user says so', async () => {
  await open();
  await tapLabel('删除', 0);
  await see('删除后点击提交按钮更新数据，是否确认删除?');
  await tap('确定');
  await tap('搜索');
  await tap('取消');
  expect(askedFor()).toHaveLength(1);
  await submit();
  await see('单据保存成功!');
  expect((await bodiesTo('commitplanattachments'))[0].list).toEqual([
    expect.objectContaining({ planno: 'XQ20270101045', fileList: [] }),
  ]);
});

test('papers that somebody else has added to the same plan stay with it', async () => {
  await open();
  await pickPictures(0, '1.jpg');
  const [plan] = backend.world.shelf<PlanAttachmentsRecord[]>('planAttachments', () => []);
  plan!.fileList = [...plan!.fileList!, { fileId: 'theirs', originalFilename: '2.jpg' }];
  backend.faults.answer('getplanattachmentslist', refuse('列表暂不可用'));
  await submit();
  await see('列表暂不可用');
  const restore = shorten(10_000, 50);
  const release = backend.faults.hold('getplanattachmentslist');
  await submit();
  await see('单据列表尚未刷新，请稍后重试');
  release();
  restore();
  await submit();
  await see('单据保存成功!');
  expect(plan!.fileList).toMatchObject([{ originalFilename: '1.jpg' }, { originalFilename: '2.jpg' }]);
});

test('papers go out also after newer plans have pushed theirs out of the list', async () => {
  await open();
  await pickPictures(0, '1.jpg');
  loseReplyTo('commitplanattachments');
  const plans = plansOf(backend.world).all();
  plans.unshift(...Array.from({ length: 20 }, (_, n) => ({ ...plans[0]!, id: 100 + n, planno: `XQ2${n}` })));
  await submit();
  await see('XQ219');
  await submit();
  await tap('确定');
  await see('单据保存成功!');
  expect((await bodiesTo('commitplanattachments'))[1].list).toMatchObject([{ planno: 'XQ20270101046' }]);
});

test('after a lost answer the list loads again, and keeps what the server has not taken', async () => {
  await open();
  await pickPictures(0, '1.jpg');
  // Nothing has reached the server.
  backend.faults.answer('commitplanattachments', refuse('not for anybody'));
  loseReplyTo('commitplanattachments');
  await submit();
  await see(/网络中断/);
  await waitFor(() => expect(askedFor()).toHaveLength(3));
  await screen.findByLabelText('1.jpg');

  loseReplyTo('commitplanattachments');
  await submit();
  await tap('确定');
  await waitFor(() => expect(askedFor()).toHaveLength(5));
  await screen.findByLabelText('1.jpg');
  await waitFor(async () => {
    await submit();
    await see('没有需要更新的计划单单据！');
  });
});
