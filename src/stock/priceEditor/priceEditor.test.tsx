/*
 * Runs the price editor inside a started app and checks what it hands back. Host is a screen that
 * holds the editor and passes its parameters on as props; open() starts the app there and opens
 * the editor through the shared ref. The mocks are shared as well and are cleared by open() alone,
 * so calls add up when a test opens the editor again directly. One test needs no app and looks at
 * the keys from editorFields.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { createRef } from 'react';
import { emitEvent } from '@/base/events';
import { Screen } from '@/ui/screen/Screen';
import { addScreens, pressBack, see, seeNot, startApp, tap, tapLabel } from '../../../tests/app';
import { backend, replyWith } from '../../../tests/backend';
import { stockUrls } from '../../../tests/stock';
import { editorFields } from './editorFields';
import { ScanPriceEditor } from './ScanPriceEditor';

/**
 * Leaves out what Host and open() supply themselves.
 */
type Settings = Omit<React.ComponentProps<typeof ScanPriceEditor>, 'urls' | 'ref' | 'onChangeOpened'>;

const editor = createRef<ScanPriceEditor>();
const onChangeOpened = jest.fn();
const callback = jest.fn();

class Host extends Screen<Settings> {
  protected override renderContent() {
    return <ScanPriceEditor {...this.params} ref={editor} onChangeOpened={onChangeOpened} />;
  }
}

const open = async (settings: Settings, goods: object, isLocked?: boolean) => {
  jest.clearAllMocks();
  addScreens({ editorHost: Host });
  await startApp({
    as: 'u1',
    at: 'editorHost' as never,
    params: { ...settings, urls: await stockUrls() } as never,
  });
  await act(async () => editor.current!.open(goods, { pricing_method: ['樘', '平方'] }, callback, isLocked));
  await see('编辑');
};

const fill = (label: string, text: string) =>
  act(async () => void fireEvent.change(screen.getByLabelText(label), { target: { value: text } }));

test('a sale is edited on a copy, which "确定" alone hands back', async () => {
  const goods = { qc_price: 500, half_product_comparison: '101' };
  await open({ pageType: 'scanSale' }, goods);
  expect(onChangeOpened.mock.calls).toEqual([[true]]);
  await fill('销售价格', '12.50');
  // The back key leaves the editor open, as the next tap still finds its button.
  await pressBack();
  await tap('确定');
  // 101 is over the limit, so the editor stays open with the message and has to be closed by its
  // mark.
  await see('半品比例 不能超过100');
  await tapLabel('关闭');
  await seeNot('编辑');
  expect(callback).not.toHaveBeenCalled();
  // The typed price went into the copy, so the opener's own record is untouched.
  expect(goods).toEqual({ qc_price: 500, half_product_comparison: '101' });
  expect(onChangeOpened).toHaveBeenLastCalledWith(false);

  // Opened directly, without clearing the mocks: the single call expected at the end also proves
  // that the cancelled opening handed back nothing.
  await act(async () => editor.current!.open(goods, { pricing_method: ['樘', '平方'] }, callback));
  // Passes, since only the whole part, 100, is compared with the limit.
  await fill('半品比例 (%)', '100.9');
  await fill('销售价格', '12.50');
  // Text that is no price is refused, and "12.50" stays.
  await fill('销售价格', '12.50元');
  await tap('选填');
  await tap('平方');
  await tap('确定');
  expect(callback.mock.calls).toEqual([
    [{ qc_price: 500, half_product_comparison: '100.9', sale_price: '12.50', pricing_method: '平方' }],
  ]);
});

test('the opening price can be locked, under the name that the goods have for it', async () => {
  await open(
    { pageType: 'scan', qcPriceLabel: 'benyuedj' },
    { benyuedj: 480, half_product_comparison: 150 },
    true,
  );
  // The lock follows the key given as qcPriceLabel, here "benyuedj".
  expect(screen.getByLabelText('期初价格')).toMatchObject({ value: '480', readOnly: true });
  // A share of 150 is no obstacle on a "scan" page.
  await tap('确定');
  expect(callback).toHaveBeenCalledWith({ benyuedj: 480, half_product_comparison: 150 });
});

test('a direct sale names its customer, who is picked on another screen', async () => {
  await open({ pageType: 'direct' }, { sale_price: '1' });
  await fill('销售单价', '88');
  await tapLabel('客户');
  // The editor hides while the other screen is in front, and the 88 typed before is still there on
  // return.
  await seeNot('编辑');
  await tap('安国强');
  await see('编辑');
  await fill('经手人', '自己');
  await tap('确定');
  expect(callback).toHaveBeenCalledWith({
    sale_price: '88',
    customer_id: 'C1',
    customer_name: '安国强',
    handled_by: '自己',
  });
});

test('a position reads by its label and is stored by its value', async () => {
  const data = [
    { label: 'B区01架', value: 'B01' },
    { label: 'A区02架', value: 'A02' },
  ];
  backend.faults.answer('getWarehousePositionPull', replyWith(data));
  // "zb" has no fields of its own and gets those of an acceptance, with 仓位 among them. The opener
  // brings options for pricing_method alone, so the positions come from the field's own source.
  await open({ pageType: 'zb' }, { position_code: 'B01' });
  await tap('B区01架');
  await tap('A区02架');
  await tap('确定');
  expect(callback).toHaveBeenCalledWith({ position_code: 'A02' });
});

test('the base general store has the same fields under its own names', () => {
  const keys = (...settings: Parameters<typeof editorFields>) =>
    editorFields(...settings).map(({ label }) => label);
  expect(keys('jiecunAccept', 'baseStore').slice(0, 4)).toEqual([
    ...['salePrice', 'storageIncome', 'costPrice', 'pricingMethod'],
  ]);
  expect(keys('direct', 'dealer').slice(0, 4)).toEqual(['sale_price', 'allot_fee', 'owe_fee', 'qc_price']);
});

test('who can switch Bluetooth off is asked once an opening', async () => {
  await open({ pageType: 'scan' }, {});
  await act(async () => emitEvent('BlueToothOn', true));
  // Neither round closes the editor first, so a refusal holds only until the next call of open().
  for (let opening = 0; opening < 2; opening += 1) {
    await act(async () => editor.current!.open({}, {}, callback));
    await see('是否需要关闭蓝牙？');
    await tap('取消');
    await seeNot('是否需要关闭蓝牙？');
  }
});
