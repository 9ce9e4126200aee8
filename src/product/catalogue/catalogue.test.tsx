import { screen, waitFor } from '@testing-library/react';
import { see, startApp, tap, tapLabel, press } from '../../../tests/app';
import { callsTo } from '../../../tests/backend';
import { isOffered } from './conditions';
import { productIntro } from './encyclopedia';

const service = 'http://localhost/demo/products';

test('a filter leads to the doors that have all of it', async () => {
  const url = `${service}/index.php/Api/ProductEncy/getAccess`;
  await startApp({ at: 'products', params: { url, urls: {} } });
  await tap('筛选');
  await see('门类型号：');
  await press('确认');
  await see('请选择筛选条件');
  await tap('FD-1');
  await tap('MM-3');
  await tap('70mm');
  await press('确认');
  await tapLabel('取消70mm');
  await waitFor(() => expect(callsTo('/search')).toHaveLength(2));
  const [first, second] = callsTo('/search').map((request) => new URL(request.url).search);
  expect(first).toBe('?menleixh=FD-1&menkuanghd=70mm&biaomianfs=&page=1&pagesize=10');
  expect(second).toBe('?menleixh=FD-1&menkuanghd=&biaomianfs=&page=1&pagesize=10');
  await tap('智能门');
  await waitFor(() => expect(callsTo('/search').at(-1)!.url).toContain('typeid=3'));
  expect(screen.queryByLabelText('取消FD-1')).toBeNull();
});

test('without an endpoint table the catalogue is a web page', async () => {
  await startApp({ at: 'products', params: { url: service } });
  await waitFor(() =>
    expect(document.querySelector('iframe')?.src).toMatch(`${service}/proprice?from=app&utdid=`),
  );
});

test('a value is offered while some door has it with all that is chosen', () => {
  const doors = [
    { menleixh: 'A', menkanghd: '70', biaomianfs: '烤漆' },
    { menleixh: 'B', menkanghd: '90', biaomianfs: '烤漆' },
  ];
  expect(isOffered(doors, {}, 'menkanghd', '90')).toBe(true);
  expect(isOffered(doors, { menleixh: 'A' }, 'menkanghd', '90')).toBe(false);
  expect(isOffered(doors, { menleixh: 'A' }, 'biaomianfs', '烤漆')).toBe(true);
  expect(isOffered(doors, { menleixh: 'A' }, 'menleixh', 'B')).toBe(false);
  expect(isOffered(doors, { menleixh: '' }, 'menleixh', 'C')).toBe(false);
});

test('what is not known of a door is left out', () => {
  const door = { productname: '', detail_url: '', menleixh: 'A', biaomianfs: '烤漆' };
  expect(productIntro(door)).toBe('门类型号：A；表面方式：烤漆；');
});
