import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import type { AttributeValue } from '@/order/config/records';
import { getRemarkSelData, remarkOf } from '@/order/config/remarks';
import { tap, type } from '../../../tests/app';
import { CheckListModal } from './CheckListModal';

const options: AttributeValue[] = [
  { attri_name: '加锁' },
  { attri_name: '加锁芯', attri_extend: 'y' },
  { attri_name: '不打孔' },
];

async function open(picks: AttributeValue[]) {
  const modal = createRef<CheckListModal<AttributeValue>>();
  render(<CheckListModal ref={modal} label="attri_name" canInputLabel="attri_extend" />);
  const result = jest.fn();
  await act(async () => modal.current!.show(options, picks, result));
  return result;
}

const ticks = () =>
  screen
    .getAllByRole('checkbox')
    .map((row) => `${row.getAttribute('aria-checked')} ${row.textContent?.slice(1)}`);

test('picks lead the list, those that are gone before them, and can be dropped for good', async () => {
  const result = await open([{ attri_name: '旧要求' }, { attri_name: '不打孔' }]);
  expect(ticks()).toEqual(['true 旧要求', 'true 不打孔', 'false 加锁', 'false 加锁芯']);
  await tap('旧要求');
  expect(ticks()).toHaveLength(3);
  await tap('加锁');
  await tap('确定');
  expect(result).toHaveBeenCalledWith([{ attri_name: '不打孔' }, { attri_name: '加锁' }]);
});

test('a text typed before its entry is ticked goes along, and a search changes no pick', async () => {
  const result = await open([{ attri_name: '不打孔' }]);
  await type('请输入其他信息', 'C级；两把');
  await type('搜索关键字 ...', '芯');
  expect(ticks()).toEqual(['false 加锁芯']);
  await tap('加锁芯');
  await tap('确定');
  const picks = result.mock.calls[0][0];
  const remark = remarkOf(picks);
  expect(remark).toBe('不打孔；加锁芯C级，两把');
  expect(remarkOf(getRemarkSelData(options, remark))).toBe(remark);
  expect(getRemarkSelData(options, remark)[1]).toEqual({ ...options[1], inputText: 'C级，两把' });
});

test('clearing takes all picks', async () => {
  const result = await open([{ attri_name: '旧要求' }, { attri_name: '加锁芯', inputText: 'C级' }]);
  await tap('清除');
  expect(screen.queryByText('清除')).toBeNull();
  expect((screen.getByPlaceholderText('请输入其他信息') as HTMLTextAreaElement).value).toBe('');
  await act(async () => void fireEvent.click(screen.getByText('确定')));
  expect(result).toHaveBeenCalledWith([]);
});
