import { waitFor } from '@testing-library/react';
import { disk } from '@/base/files/disk';
import { getDownloadPath } from '@/base/files/downloadFolder';
import { turnBack } from '@/base/platform/turnBack';
import { refuse } from '../../../../backend/service';
import { see, tap, tapLabel } from '../../../../tests/app';
import { backend, callsTo } from '../../../../tests/backend';
import { openFinance } from '../../../../tests/finance';

jest.mock('@/base/platform/turnBack', () => ({ turnBack: jest.fn(async () => {}) }));

const asked = () =>
  callsTo('listurl').map(({ url }) =>
    url.replace(/.*projectid\/101\/|\/page\/1\/pagesize\/30|\/token.*/g, ''),
  );

test('a start alone narrows nothing, an end does, and only in its own tab', async () => {
  await openFinance('ChanZhiList');
  await tapLabel('起始时间', 0);
  await tap('确定');
  await waitFor(() => expect(asked()).toEqual(['type/1', 'type/2']));
  await tapLabel('终止时间', 0);
  await tap('确定');
  const day = /startTime\/(.*)\/endTime\/\1$/;
  await waitFor(() => expect(asked()[2]).toMatch(day));
  await tapLabel(/^终止时间\d/, 0);
  await tap('确定');
  expect(asked()).toHaveLength(3);
});

test('the tab in front is exported under a safe name, and a refusal is no file', async () => {
  await openFinance('ChanZhiList', { pjName: '1/2号楼' });
  await tap('合同外安装完成产值清单');
  backend.faults.answer('exportUrl', refuse('没有导出权限'));
  await tap('导出');
  await see('没有导出权限');
  const path = `${getDownloadPath()}1_2号楼合同外安装完成产值清单.xls`;
  expect(await disk.info(path)).toBeUndefined();
  await tap('导出');
  await see(/^导出成功，您可以到".*"目录中查看!$/);
  expect(callsTo('exportUrl')[1]!.url).toContain('/projectid/101/type/2/');
  expect(await disk.info(path)).toBeDefined();
});

test('the finished work is requested as such', async () => {
  await openFinance('ChanZhiList', {
    urls: { finishUrl: { submitUrl: 'http://localhost/demo/project/applyMoneyList/submitUrl' } },
  });
  jest.mocked(turnBack).mockClear();
  await tap('安装完成请款');
  await see('安装完毕款');
  expect(turnBack).toHaveBeenCalledTimes(1);
  expect(callsTo('fundstype')).toEqual([]);
});
