import assert from 'node:assert/strict';
import { road } from './phone.ts';

road(
  'a large table draws what is seen of it, and its fixed column and header go along',
  async ({ page, open }) => {
    const textAt = (x: number, y: number) =>
      page.evaluate(([x, y]) => document.elementFromPoint(x!, y!)?.textContent ?? '', [x, y]);
    await open('showcase?section=BigTable');
    await page.getByText('500行30列').tap();
    await page.getByText('订单15', { exact: true }).waitFor();
    assert.ok((await page.getByText(/^\d+-\d+$/).count()) < 500);

    await page.mouse.move(200, 500);
    await page.mouse.wheel(1600, 12000);
    await page.getByText('310-23', { exact: true }).waitFor();
    assert.equal(await textAt(40, 65), '第1列');
    const [row] = (await textAt(240, 400)).split('-');
    assert.equal(await textAt(40, 400), `订单${row}`);
  },
);

road('a table asks for more rows at its end, not before', async ({ page, open }) => {
  await open('showcase?section=ScrollTable');
  const first = page.getByText('DD20241', { exact: true });
  await first.waitFor();
  await page.waitForTimeout(1000);
  assert.equal(await first.count(), 1);
  await page.mouse.move(200, 300);
  await page.mouse.wheel(0, 2000);
  await first.nth(1).waitFor();
});

road(
  'of a table with ticks "全选" takes in the rows that come later, and the boxes stay in sight',
  async ({ page, open }) => {
    await page.evaluate(() => localStorage.setItem('token', 'u1.1'));
    await open('showcase?section=Waybills');
    await page.getByText('运费核对').tap();
    await page.getByText('YD20240301').waitFor();
    await page.getByText('全选').tap();
    await page.getByText(/^已选 17/).waitFor();
    await page.mouse.move(200, 300);
    await page.mouse.wheel(400, 2000);
    await page.getByText(/^已选 3\d/).waitFor();
    assert.ok((await page.getByLabel('选择', { exact: true }).last().boundingBox())!.x < 40);
  },
);

road('a chart draws its option, and again when that changes', async ({ page, open }) => {
  await open('showcase?section=ChartView');
  await page.getByText('4月', { exact: true }).waitFor();
  await page.getByText('十二个月').tap();
  await page.getByText('12月', { exact: true }).waitFor();
});

road(
  'a wide table follows finger and mouse sideways, and the page that it stands in does not turn',
  async ({ page, open }) => {
    await open('showcase?section=ScrollTable');
    const order = page.getByText('补3');
    await order.scrollIntoViewIfNeeded();
    const place = async () => (await order.boundingBox())!;
    const start = await place();
    const [from, to, y] = [start.x + 200, start.x + 80, start.y + 5];

    const fingers = await page.context().newCDPSession(page);
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...xs: number[]) =>
      fingers.send('Input.dispatchTouchEvent', { type, touchPoints: xs.map((x) => ({ x, y })) });
    await touch('touchStart', from);
    for (let x = from; x >= to; x -= 20) await touch('touchMove', x);
    await touch('touchEnd');
    await page.waitForTimeout(500);
    const { x } = await place();
    assert.ok(x < start.x - 60 && x > start.x - 200, `${start.x}, then ${x}`);

    await page.mouse.move(to, y);
    await page.mouse.down();
    await page.mouse.move(from + 100, y, { steps: 5 });
    await page.mouse.up();
    await page.waitForTimeout(500);
    assert.equal((await place()).x, start.x);
    assert.equal(await order.count(), 1, 'the row was pressed');
  },
);
