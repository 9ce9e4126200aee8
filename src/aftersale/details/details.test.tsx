import { screen, waitFor } from '@testing-library/react';
import { disk } from '@/base/files/disk';
import { PluginList } from '@/base/native/PluginList';
import { refuse } from '../../../backend/service';
import { enterAfterSale } from '../../../tests/aftersale';
import { see, startApp, tap } from '../../../tests/app';
import { backend, callsTo, replyWith } from '../../../tests/backend';
import type { SporadicCaseRow } from '../cases/records';
import { copiedUsers, getLogInfo } from './caseLog';

const open = async (row: Partial<SporadicCaseRow>) =>
  startApp({
    as: 'u4',
    at: 'AfterSaleDetailExternal',
    params: { urls: await enterAfterSale('u4'), rowData: { applyId: 'LX1', ...row } },
  });

/** The value behind a label. */
const valueOf = (label: string) => screen.getByText(`${label}：`).nextSibling!.textContent;

test('a sporadic case shows its feedbacks in their order, and what is unknown as such', async () => {
  await open({
    classInfo: ['外观问题-门扇-划伤', '功能问题-锁具-锁舌卡滞'],
    problemAndOrder: [
      {
        order_info: [
          { orderNum: 'DD1', gdh_detail: [{ outstoreDate: '2023-03-01' }, { outstoreDate: '2023-04-15' }] },
        ],
      },
    ],
    second: [{ second_apply_count: 2 }, { second_apply_count: 3 }],
    evaluateAttitude: 0,
    checkBeforeAcceptance: '已解决',
  });
  for (const heading of ['一次反馈', '二次反馈', '三次反馈', '2023-04-15']) await see(heading);
  expect(valueOf('质量问题')).toBe('外观问题-门扇-划伤\n功能问题-锁具-锁舌卡滞');
  expect(valueOf('质量问题描述')).toBe('无');
  expect(valueOf('申请人验收')).toBe('-');
  expect(screen.queryByText('销售财务审核费用')).toBeNull();
});

test('a video is taken along under a name of its own; a refusal is none', async () => {
  const opened = jest.spyOn(PluginList, 'openFile').mockImplementation();
  await open({ videos: 'http://localhost/demo/file/api/file/view?fileId=video' });
  // The player brings its own copy.
  await waitFor(() => expect(callsTo('/file/view')).toHaveLength(1));
  backend.faults.answer('/file/view', refuse('文件已过期'));
  await tap('下载视频');
  await see('文件已过期');
  expect(screen.queryByText(/下载成功/)).toBeNull();
  await tap('下载视频');
  const told = await see(/下载成功，您可以到'.*\/柘岭掌册\/video_\d{8}_\d{6}\.mp4'目录中查看!/);
  const [, path] = told.textContent!.split("'");
  const files = await disk.list(path!.slice(0, path!.lastIndexOf('/')));
  expect(files.filter(({ name }) => name.startsWith('video_'))).toEqual([
    expect.objectContaining({ path, isDir: false }),
  ]);
  await tap('确定');
  expect(opened.mock.calls).toEqual([[path]]);
});

test('a step tells what it recorded, in the order in which it was asked for', () => {
  const content = {
    create_user: '孙丽',
    apply_id: '1',
    remark: '同意维修',
    result: '同意',
    chuli_way: null,
    cc_user_2: [{ username: '何志远' }, { name: '胡海涛' }],
    cc_user: [{ username: '王建国' }],
    basename: '永康基地',
  };
  expect(getLogInfo(content).map(({ name }) => name)).toEqual(['处理结果', '受理基地', '备注']);
  expect(copiedUsers(content)).toEqual(['何志远', '胡海涛']);
});

test('a batch case that failed to load can be asked for again', async () => {
  const urls = await enterAfterSale('u4');
  backend.faults.answer('/getDetail', refuse('服务器繁忙'));
  await startApp({ as: 'u4', at: 'AfterSaleDetail', params: { urls, rowData: { apply_id: 'SH20270304' } } });
  await see('服务器繁忙');
  await tap('点击刷新');
  await see('审核进度');
});

test('a case opens although its service sends null for what nobody filled in', async () => {
  const urls = await enterAfterSale('u4');
  const data = { apply_id: 'SH1', detailsOfQualityProblems: [{ description: null, product_type: null }] };
  backend.faults.answer('/getDetail', replyWith(data));
  await startApp({ as: 'u4', at: 'AfterSaleDetail', params: { urls, rowData: { apply_id: 'SH1' } } });
  await see('质量问题明细1');
});
