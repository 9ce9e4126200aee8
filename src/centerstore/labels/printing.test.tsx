import { act, screen } from '@testing-library/react';
import { emitEvent } from '@/base/events';
import { EscPrinterModule } from '@/base/native/printer';
import { failure, success } from '@/base/outcome';
import { getRecord, setRecord } from '@/base/storage/store';
import { refuse } from '../../../backend/service';
import { press, pressBack, see, seeNot, startApp, tap, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';
import { enter } from '../../../tests/systems';
import { readLabel } from './readLabel';

const printer = { name: '二号打印机', address: '00:11:22' };

const open = async () => {
  const urls = await enter('order', '/shipping', 'u1');
  await startApp({ as: 'u1', at: 'LabelPrintPage', params: { urls, invoiceNum: 'FH2027010102' } });
  await screen.findByDisplayValue('永康顺达物流有限公司');
};

const print = async (...answers: string[]) => {
  await press('打印');
  for (const answer of answers) await tap(answer);
};

/** What was handed to the printer, by the text that tells the label. */
const pages = () => {
  const taken = jest.mocked(EscPrinterModule.print).mock.calls;
  return taken.map(([page]) => readLabel(page).texts.find(({ text }) => /^第|^共/.test(text))!.text);
};

beforeEach(async () => {
  jest.spyOn(EscPrinterModule, 'print');
  await setRecord('PrinterCurrentDevice', printer);
});
afterEach(() => jest.restoreAllMocks());

test('the counts are corrected and saved, and each piece gets its label before the counterfoil', async () => {
  await open();
  await see('已连接');
  await type('请输入门产品', '1.5');
  await type('请输入配件', '');
  await print();
  await see('请输入门产品或配件的数量！');
  await tap('保存');
  expect(callsTo('/saveUrl')).toEqual([]);

  await type('请输入门产品', '2');
  await type('请输入配件', '1');
  await type('请输入收货人', "O'Neil & 王\n建国");
  await print('关闭');
  expect(callsTo('/saveUrl')).toEqual([]);
  backend.faults.answer('/saveUrl', refuse('计划单已锁定'));
  await print('打印');
  await see('计划单已锁定');
  expect(pages()).toEqual([]);
  await print('打印');
  await see('预览完成，标签未打印');
  expect(pages()).toEqual(['第 1 件 / 共 3 件', '第 2 件 / 共 3 件', '第 3 件 / 共 3 件', '共 3 件']);
  expect((await bodiesTo('/saveUrl')).at(-1)).toMatchObject({
    invoiceNum: 'FH2027010102',
    doorNumber: '2',
    fittingNumber: '1',
    totalNumber: 3,
    logisticName: '永康顺达物流有限公司',
  });
});

test('a label that the printer does not take ends the job, and the next one begins anew', async () => {
  await open();
  await see('已连接');
  jest
    .mocked(EscPrinterModule.print)
    .mockResolvedValueOnce(success(null))
    .mockResolvedValueOnce(failure('打印机缺纸'));
  await print('打印');
  await see('打印机缺纸');
  expect(pages()).toHaveLength(2);
  await print('打印');
  await see('预览完成，标签未打印');
  expect(pages()).toHaveLength(2 + 3);
});

test('the bar follows Bluetooth and the printer', async () => {
  await open();
  await see('已连接');
  await act(async () => emitEvent('BlueToothOn', false));
  await see('未连接,点击连接');
  await print();
  await see('请先连接打印机');
  await act(async () => emitEvent('BlueToothOn', true));
  await see('已连接');

  jest.spyOn(EscPrinterModule, 'GetStatus').mockResolvedValueOnce(-1);
  await print();
  await see('打印机连接已断开！');
  jest.spyOn(EscPrinterModule, 'connect').mockResolvedValueOnce(failure('打印机连接失败！'));
  await tap('未连接,点击连接');
  await see('打印机连接失败！');
  await tap('未连接,点击连接');
  await see('已连接');
  expect(pages()).toEqual([]);
});

test('a printer is chosen once and for all', async () => {
  await setRecord('PrinterCurrentDevice', 'no printer' as never);
  await open();
  await tap('去连接');
  await see('预览打印机');
  await pressBack();
  await see('未连接打印机');
  await tap('去连接');
  await tap('连接');
  await see('打印机: 预览打印机');
  await see('已连接');
  await seeNot('选择打印机');
  expect(await getRecord('PrinterCurrentDevice')).toMatchObject({ name: '预览打印机' });
});
