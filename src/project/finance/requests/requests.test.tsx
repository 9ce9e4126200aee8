import { act, screen, waitFor } from '@testing-library/react';
import { disk } from '@/base/files/disk';
import { refuse } from '../../../../backend/service';
import { pickPhotos } from '../../../../tests/album';
import { freeButtons, press, see, startApp, tap, tapLabel, tapTwice, type } from '../../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../../tests/backend';
import { openFinance } from '../../../../tests/finance';
import { enter } from '../../../../tests/systems';
import { attachmentsOf } from './reminder';

jest.mock('expo-image-picker');

test.each([
  [null, []],
  ['', []],
  ['[{"url":"http://a/1.pdf"}]', [{ url: 'http://a/1.pdf' }]],
  ['http://a/1.pdf', ['http://a/1.pdf']],
])('attachments sent as %p are kept', (file_url, files) =>
  expect(attachmentsOf({ file_url })).toEqual(files),
);

test('only what has not arrived is uploaded again, and nothing is sent before all are there', async () => {
  const urls = await enter('project', '/project/applyMoneyList', 'u1');
  const reminder = 101001;
  const files = ['/1.pdf', '/gone.pdf', 'http://localhost/3.pdf'];
  await disk.write('/1.pdf', 'one');
  const rowData = {
    id: reminder,
    request_name: '预付款',
    request_type: 1,
    price: 5,
    data_Latest: '2027-04-01',
  };
  const reBack = jest.fn();
  await startApp({
    as: 'u1',
    at: 'doApplyMoney',
    params: { pjId: 101, urls, rowData: { ...rowData, file_url: files }, reBack },
  });
  await press('确认请款');
  await see('第2项附件上传失败！文件不存在');
  expect(callsTo('submitUrl')).toEqual([]);

  await disk.write('/gone.pdf', 'two');
  backend.faults.answer('submitUrl', refuse('项目已结算'));
  await press('确认请款');
  await see('项目已结算');
  const release = backend.faults.hold('submitUrl');
  freeButtons();
  await tapTwice('确认请款');
  release();
  await see('提交成功');
  expect(callsTo('uploadUrl')).toHaveLength(2);
  expect(reBack).toHaveBeenCalledTimes(1);
  const [, body, ...more] = await bodiesTo('submitUrl');
  expect(more).toEqual([]);
  expect(body.data).toMatchObject({ remind_id: reminder, request_type: 1, price: '5', remark: '' });
  expect(JSON.parse(body.data.file_url)).toEqual([
    { url: expect.stringMatching(/^http/), title: '1.pdf' },
    { url: expect.stringMatching(/^http/), title: 'gone.pdf' },
    'http://localhost/3.pdf',
  ]);
});

test('the list offers what its endpoints allow, and asks before a reminder goes', async () => {
  await openFinance('applyMoneyList', { urls: { submitUrl: '', editurl: undefined } });
  await screen.findAllByText('忽略');
  expect(screen.queryByText('编辑')).toBeNull();
  expect(screen.queryByLabelText('添加')).toBeNull();
  await tap('忽略');
  await tap('取消');
  expect(callsTo('ignoreurl')).toEqual([]);
  await tap('忽略');
  await tap('确定');
  await see('忽略成功');
  await waitFor(() => expect(callsTo('listurl')).toHaveLength(2));
});

test('without a reminder the user says what for, and the next request begins empty', async () => {
  await openFinance('applyMoneyList');
  await screen.findAllByText('忽略');
  backend.faults.answer('fundstype', new Response('<html>', { status: 502 }));
  await tapLabel('添加');
  await tap('点击刷新');
  await press('确认请款');
  await see('请录入完整信息');
  await tap('款项类别');
  const kind = await screen.findByRole('menuitem', { name: '质保金' });
  await act(async () => kind.click());
  await type('请输入请款金额', ' 1800.5 ');
  await tap('资料最晚提交时间');
  await tap('确定');
  await press('确认请款');
  await see('请上传附件！');
  await pickPhotos('1.jpg');
  await tap('图片');
  await screen.findByLabelText('1.jpg');
  await press('确认请款');
  await see('提交成功');
  const [{ data }] = await bodiesTo('submitUrl');
  expect(data).toMatchObject({ remind_id: '', request_type: 4, price: '1800.5' });
  for (const hint of ['请选择款项类别', '请选择请款日期', '请选择资料最晚提交时间']) await see(hint);
  expect(screen.queryByLabelText('1.jpg')).toBeNull();
});
