import { act, fireEvent, screen } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { see, tap } from '../../../tests/app';
import { backend, callsTo } from '../../../tests/backend';
import { openCenterStore } from '../../../tests/centerStore';

const open = async (planno: string) => {
  await openCenterStore('发货需求计划单');
  const row = await see(planno);
  await act(async () => void fireEvent.click(row));
};

test('a plan shows its papers, how far it is, and what was changed', async () => {
  await open('XQ20270101041');
  await see('提交需求');
  await see('车牌号');
  expect(screen.queryByText('发货数量')).toBeNull();
  await tap('更多', 0);
  await see('发货数量');
});

test('a plan that fails to load shows what the list knew, and can be asked for again', async () => {
  backend.faults.answer('/getplandetail_url', refuse('服务器繁忙'));
  await open('XQ20270101045');
  await see('服务器繁忙');
  await see('13800000001');
  expect(callsTo('/getplanattachmentslist')).toEqual([]);
  await tap('点击刷新');
  await see(/修改为/);
  expect(callsTo('/getplanattachmentslist')).toHaveLength(1);
});
