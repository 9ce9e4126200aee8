import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { refuse } from '../../../backend/service';
import { see, tap, type, tapLabel } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';
import { openCenterStore } from '../../../tests/centerStore';

const title = '设置开放产品';
const switches = () => screen.getAllByLabelText('开放') as HTMLInputElement[];
const turn = (place: number) => act(async () => void fireEvent.click(switches()[place]!));

test('an office may not open products', async () => {
  await openCenterStore(title);
  await see('无权限');
  expect(nav.current()).toBe('CenterStorageIndex');
});

test('a product is opened and closed at once, and stays as it was where the server refuses', async () => {
  await openCenterStore(title, 'u4');
  await waitFor(() =>
    expect(
      switches()
        .map(({ checked }) => checked)
        .slice(1, 3),
    ).toEqual([true, false]),
  );
  await turn(1);
  await turn(2);
  await waitFor(() =>
    expect(
      switches()
        .map(({ checked }) => checked)
        .slice(1, 3),
    ).toEqual([false, true]),
  );
  const sent = await bodiesTo('/open_product_url');
  expect(sent.map(({ base, data }) => [base, data[0].open_state])).toEqual([
    ['201', '0'],
    ['201', 1],
  ]);
  backend.faults.answer('/open_product_url', refuse('产品已下架'));
  await turn(2);
  await see('产品已下架');
  expect(switches()[2]!.checked).toBe(true);

  await tap('全部');
  await tap('未开放');
  await type('请输入搜索关键字', '2350*1200 / 右');
  await tapLabel('搜索');
  await waitFor(() => expect(callsTo('/getproductinfo_url')).toHaveLength(4));
  expect(callsTo('/getproductinfo_url')[3]!.url).toMatch(
    /\/page\/1\/pagesize\/20\/base\/201\/open_state\/0\/searchkey\/2350\*1200%20%2F%20%E5%8F%B3\//,
  );
});
