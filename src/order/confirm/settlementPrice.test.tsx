import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { LayerHost } from '@/ui/overlay/LayerHost';
import { refuse } from '../../../backend/service';
import { scrollToEnd, see, seeNot, startApp, tap } from '../../../tests/app';
import { backend } from '../../../tests/backend';
import { orderUrls, sentTo } from '../../../tests/orderSystem';
import { blurPriceInput, isFocusNotBlur } from './priceFocus';
import type { PricedLine } from './records';
import { formatEndPrice } from './settlementPrice';
import { SettlementPriceCommon } from './SettlementPriceCommon';

const square = '平方单价(元/平)';
const surcharge = '增配加价(元/樘)';
const sales = '成品销售单价(元/樘)';
const component = '组件销售单价(元/樘)';

const input = (name: string, index = 0) => screen.getAllByLabelText<HTMLInputElement>(name)[index]!;
const write = async (name: string, text: string, index?: number) => {
  await act(async () => input(name, index).focus());
  await act(async () => void fireEvent.change(input(name, index), { target: { value: text } }));
};
const leave = () => act(async () => (document.activeElement as HTMLElement).blur());

beforeEach(() => orderUrls('u1'));

/** A line as its screen keeps it. */
function Line({ start, ...look }: { start: PricedLine; isPeijian?: boolean; disabled?: boolean }) {
  const [line, setLine] = useState(start);
  return (
    <LayerHost>
      <SettlementPriceCommon
        keyUnderLine
        {...look}
        doorType="M9"
        rowData={line}
        onChange={(price) => setLine({ ...line, ...price })}
      />
    </LayerHost>
  );
}

const size = { guige: '2000*1000' };
const bySquare = { ...size, price_method: '按平计价', square_price: '800', sales_price: '1300' };

test.each<[string, PricedLine, [string, string], string | null | undefined, string[]]>([
  ['the square metre makes both prices', bySquare, [surcharge, '50.5'], null, ['1650.50', '1320.40']],
  ['a typed sales price stays', bySquare, [sales, '1500.'], '1500', ['1500', '1200.00']],
  ['a component price is final', bySquare, [component, '999.'], undefined, ['1300', '999']],
  [
    'none is left of a sales price that goes',
    { ...bySquare, component_price: '1040' },
    [sales, ''],
    undefined,
    ['', ''],
  ],
  ['without a method nothing follows', size, [sales, '1500'], undefined, ['1500', '']],
  ['what is no amount is not taken', bySquare, [sales, '15a'], '1300', ['1300', '1040.00']],
])('%s', async (_, line, [name, text], sent, shown) => {
  render(<Line start={line} />);
  await write(name, text);
  expect(isFocusNotBlur()).toBe(true);
  await leave();
  await waitFor(() => expect(isFocusNotBlur()).toBe(false));
  const [asked] = await sentTo('settlement/product/splitRatio/getPrice');
  expect(asked?.salesPrice).toBe(sent);
  expect([input(sales).value, input(component).value]).toEqual(shown);
});

test('a price that could not be worked out is none, and goes out nowhere before it is there', async () => {
  const old = { ...size, price_method: '按樘计价', sales_price: '1000', component_price: '800' };
  render(<Line start={old} />);
  const fails = () => backend.faults.answer('getPrice', refuse('服务繁忙'));
  fails();
  await write(sales, '2000');
  expect(input(component).value).toBe('');
  await leave();
  await see('组件结算价计算失败！服务繁忙');
  expect([input(sales).value, input(component).value]).toEqual(['2000', '']);
  expect(isFocusNotBlur()).toBe(true);
  fails();
  await act(async () => blurPriceInput());
  expect(isFocusNotBlur()).toBe(true);
  await act(async () => blurPriceInput());
  await waitFor(() => expect(input(component).value).toBe('1600.00'));
  expect(isFocusNotBlur()).toBe(false);

  // The user may know it better.
  fails();
  await write(sales, '3000');
  await leave();
  await waitFor(() => expect(input(component).value).toBe(''));
  await write(component, '2500');
  await leave();
  await waitFor(() => expect(isFocusNotBlur()).toBe(false));
  expect(input(component).value).toBe('2500');
});

test('a price by the piece forgets the square metre, and a refused calculation only tells why', async () => {
  render(<Line start={{ ...bySquare, accessory_price: '5', component_price: '900' }} />);
  backend.faults.answer('getPrice', refuse('未维护拆分比例'));
  await tap('按樘计价');
  await see('组件结算价计算失败！未维护拆分比例');
  expect([input(sales).value, input(component).value]).toEqual(['1300', '']);
  await tap('按平方计价');
  expect([input(square).value, input(surcharge).value]).toEqual(['', '']);
});

test('a fitting has one price, by the piece', async () => {
  render(<Line start={size} isPeijian />);
  await tap('按平方计价');
  expect(screen.queryByLabelText(square)).toBeNull();
  await write(sales, '35');
  await leave();
  expect(input(component).value).toBe('35');
  expect(await sentTo('settlement')).toEqual([]);
});

test('a block that is locked or gone keeps nobody waiting', async () => {
  const { rerender, unmount } = render(<Line start={bySquare} />);
  await write(sales, '1500');
  rerender(<Line start={bySquare} disabled />);
  await waitFor(() => expect(isFocusNotBlur()).toBe(false));
  expect(input(component).value).toBe('1200.00');
  rerender(<Line start={bySquare} />);
  await write(sales, '2500');
  unmount();
  await waitFor(() => expect(isFocusNotBlur()).toBe(false));
});

test('the first press ends the typing, the second confirms, unless a price lies below its floor', async () => {
  const urls = await orderUrls('u1');
  const answers = { is_include_tax: '是', is_freight: '否', is_accessories: '否' };
  const data: PricedLine[] = [
    {
      ...size,
      ...answers,
      price_method: '按樘计价',
      sales_price: '1000',
      component_price: undefined,
      ywy_endprice: '.9',
    },
    { ...bySquare, ...answers, accessory_price: '10', ywy_endprice: '2000', door_style: '平板' },
  ];
  const callback = jest.fn();
  await startApp({
    as: 'u1',
    at: 'SettlementPrice',
    params: { urls, data, door_type: 'm7', door_type_name: '防盗门', addr: '浙江省杭州市', callback },
  });
  await see('结算价');
  await waitFor(() => expect(input(component).value).toBe('0.9'));
  await write(sales, '1500');
  await tap('确定');
  await waitFor(() => expect(input(component).value).toBe('1200.00'));
  await waitFor(() => expect(isFocusNotBlur()).toBe(false));
  expect(await sentTo('getPriceLimit')).toEqual([]);

  await tap('确定');
  await see('项次2-限制底价：￥2600');
  expect((await sentTo('getPriceLimit'))[0][1]).toEqual({
    doorTypeCode: 'M7',
    productType: '防盗门',
    otherDoorType: '平板',
    otherPatternStyle: null,
    doorFrame: null,
    doorFrameThickness: null,
    orderHeightWidth: '2000*1000',
    priceUnit: '元/平',
    province: '浙江省',
  });
  await tap('去修改');
  await write(component, '2600', 1);
  await tap('确定');
  await waitFor(() => expect(isFocusNotBlur()).toBe(false));
  await tap('确定');
  await waitFor(() => expect(callback).toHaveBeenCalledTimes(1));
  expect(callback.mock.calls[0][0]).toMatchObject([{ ywy_endprice: '1200.00' }, { ywy_endprice: '2600' }]);
  await seeNot('计价方式');
});

test('all lines of a long order go out, also with a price whose line was scrolled away while it was typed', async () => {
  const answers = { is_include_tax: '是', is_freight: '否', is_accessories: '否' };
  const line = {
    ...size,
    ...answers,
    price_method: '按樘计价',
    sales_price: '4000',
    component_price: '3200',
  };
  const callback = jest.fn();
  const params = { urls: await orderUrls('u1'), data: Array(80).fill(line), callback };
  await startApp({ as: 'u1', at: 'SettlementPrice', params });
  await see('确定');
  const scrollAway = async () => {
    const price = input(sales);
    await waitFor(async () => {
      await scrollToEnd();
      expect(price.isConnected).toBe(false);
    });
    await waitFor(() => expect(isFocusNotBlur()).toBe(false));
    await tap('确定');
  };
  backend.faults.answer('getPrice', refuse('服务繁忙'));
  await write(sales, '5000');
  await scrollAway();
  await see('请输入有效的组件销售价');
  await waitFor(() => expect([input(sales).value, input(component).value]).toEqual(['5000', '']));
  await act(async () => input(sales).focus());
  await scrollAway();
  await waitFor(() => expect(callback).toHaveBeenCalledTimes(1));
  const prices = callback.mock.calls[0][0].map(({ ywy_endprice }: PricedLine) => ywy_endprice);
  expect(prices).toEqual(['4000.00', ...Array(79).fill('3200')]);
});

test('the sum of a line is that of all its doors', async () => {
  const data = [{ amount: 4, uint_price: '1608' }];
  await startApp({ as: 'u1', at: 'SettlementPrice', params: { urls: await orderUrls('u1'), data } });
  await see('合计：6432.00');
});

test('the prices of an order in short', () => {
  const lines = ['.5', 0, '1200', '80', ''].map((ywy_endprice) => ({ ywy_endprice }));
  expect(formatEndPrice(lines)).toBe('￥0.5,￥1200...');
  expect(formatEndPrice(lines.slice(0, 3))).toBe('￥0.5,￥1200');
});
