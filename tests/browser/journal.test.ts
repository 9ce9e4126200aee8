import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { logIn, openApp } from './phone.ts';

let phone: Awaited<ReturnType<typeof openApp>>;
before(async () => void (phone = await openApp('')));
after(() => phone.close());

const shown = (text: string) => phone.page.getByText(text, { exact: true }).locator('visible=true').last();
/** What appears under the finger would take a quick tap for the second half of a double tap. */
async function tap(...texts: string[]) {
  for (const text of texts) {
    await shown(text).tap();
    await phone.page.waitForTimeout(500);
  }
}

test('a day on site is entered, audited and found in the summary', async () => {
  const { page, failures } = phone;
  await logIn(page, '13800000001');
  await page.goBack();
  await tap('工程门', '施工日记账', '不再显示此提示');

  await page.getByLabel('添加', { exact: true }).locator('visible=true').last().tap();
  await tap('请选择项目序号', 'XH9');
  await shown('GC20270009').waitFor();
  await tap('请选择产品大类', '车库门', '请选择工序', '安装门框', '请选择规格(高*宽)', '2050*920');
  await tap('请选择施工分类', '维修');
  await page.getByPlaceholder('请输入施工量').fill('77');
  await shown('1.89').waitFor();
  await tap('确认');
  await shown('提交成功').waitFor();

  await page.getByLabel('选择', { exact: true }).first().tap();
  await tap('项目经理审核', '确认');
  await shown('已选 0').waitFor();

  await tap('汇总表', '筛选', '请选择施工类别', '维修', '筛选');
  await shown('取消筛选').waitFor();
  await shown('XH9').waitFor();
  await page.mouse.move(150, 400);
  await page.mouse.wheel(3000, 0);
  await shown('77').waitFor();
  assert.deepEqual(failures, []);
});
