import { cleanup, screen } from '@testing-library/react';
import { setStorage } from '@/base/storage/store';
import * as questions from '@/ui/overlay/questions';
import { see, seeNot, startApp, tap, tapLabel } from '../../../tests/app';
import { scan } from '../../../tests/stock';
import { logIn } from '../../../tests/systems';
import { scanDatabases } from '../cache/database';
import { ScanCache } from '../cache/ScanCache';

const db = scanDatabases.stock;
const phone = '13800000001';

/** Submits what is on the phone, as if it had been scanned at that time. */
async function submit(time: string, half: 0 | 1 = 1) {
  await db.handle('UPDATE Invoic_scan SET time = ?', [time]);
  await new ScanCache('stock').deleteInfoCopy(half, ['M10010001']);
}

beforeEach(async () => {
  await logIn();
  await setStorage('phone', phone);
  jest.useFakeTimers({ now: new Date('2024-05-20T10:00:00'), advanceTimers: true });
});
afterEach(() => jest.useRealTimers());

test('tells each barcode once, as it was submitted last', async () => {
  await scan(['X10010001', 'M10010001']);
  await submit('2024-05-20 08:00:00');
  await ScanCache.cleanAllScanData();
  await scan(['M10010001'], 0);
  await submit('2024-05-20 09:00:00', 0);
  await startApp({ as: 'u1', at: 'ScanRecordList' });
  await see('2024-05-20 09:00:00');
  expect(screen.getAllByText('M10010001')).toHaveLength(1);
  await see('匹配失败(0/1)');
  await see('匹配成功(0/1)');

  await tap('清除');
  await tap('确定');
  await see('暂无数据');
  await see('匹配成功(0/0)');
});

test('two users of a phone submit the same product, and each sees and clears his own record', async () => {
  await scan(['M10010001']);
  await submit('2024-05-20 08:00:00');
  await setStorage('phone', '13800000002');
  await submit('2024-05-20 09:00:00');
  await startApp({ as: 'u2', at: 'ScanRecordList' });
  await see('2024-05-20 09:00:00');
  await tap('清除');
  await tap('确定');
  await see('暂无数据');
  cleanup();

  await startApp({ as: 'u1', at: 'ScanRecordList' });
  await see('2024-05-20 08:00:00');
  await see('匹配成功(0/1)');
});

test('goes from one barcode without a product to the next, as far as they are', async () => {
  const codes = Array.from(
    { length: 60 },
    (_, index) => `${index % 29 === 28 ? 'X' : 'M'}100${1000 + index}`,
  );
  await scan(codes);
  await submit('2024-05-20 08:00:00');
  await startApp({ as: 'u1', at: 'ScanRecordList' });
  for (const place of ['1/2', '2/2', '1/2']) {
    await tap(/^匹配失败\(/);
    await see(`匹配失败(${place})`);
  }
  await tap(/^查询失败\(/);
  await see('查询失败(0/0)');
  await see('匹配失败(0/2)');
});

test('finds what was scanned from the first minute to the end of the last', async () => {
  await scan(['X10010001']);
  await submit('2024-05-19 10:00:00');
  await db.handle(
    "INSERT INTO Invoic_scan_sent (scan, type, time, effectiveType, phone) VALUES ('early', 'e', ?, 1, ?)",
    ['2024-05-19 09:59:59', phone],
  );
  await db.handle(
    "INSERT INTO Invoic_scan_sent (scan, type, time, effectiveType, phone) VALUES ('late', 'l', ?, 1, ?)",
    ['2024-05-20 10:10:59', phone],
  );
  await startApp({ as: 'u1', at: 'ScanRecordList' });
  await see('late');
  await see('X10010001');
  await seeNot('early');

  jest
    .spyOn(questions, 'askDate')
    .mockReturnValueOnce({ answer: Promise.resolve('2024-05-21 08:30:00'), close: () => {} });
  await tapLabel(/^起始时间/);
  await see('2024-05-21 08:30');
  await tapLabel('查询');
  await see('开始时间不能大于结束时间');
  await see('late');
});
