import assert from 'node:assert/strict';
import { liftFinger, road } from './phone.ts';

road(
  'going back from a half-filled form asks, and who stays sends it',
  async ({ page, see, back, logIn }) => {
    const press = async (text: string) => {
      await liftFinger(page);
      await see(text).tap();
    };
    const goBack = () => page.getByLabel('返回').locator('visible=true').last().tap();
    const question = page.getByText('有未提交的内容，确定离开吗？');
    const fields = page.getByPlaceholder('必填').locator('visible=true');
    await logIn('13800000002');
    await press('我的');
    await press('子账号');
    await see('王店长').waitFor();

    await press('添加');
    await fields.first().waitFor();
    await goBack();
    await fields.first().waitFor({ state: 'detached' });
    assert.equal(await question.count(), 0, 'nothing was filled in');

    await press('添加');
    await fields.first().fill('赵会计');
    await goBack();
    await question.waitFor();
    await press('取消');
    await question.waitFor({ state: 'detached' });
    await back();
    await question.waitFor();
    await press('取消');
    await question.waitFor({ state: 'detached' });
    assert.equal(await fields.first().inputValue(), '赵会计');

    await fields.last().fill('13700000001');
    await press('查看余额');
    await press('确认');
    await see('赵会计').waitFor();
    await press('修改');
    await fields.first().fill('赵出纳');
    await goBack();
    await press('确定');
    await fields.first().waitFor({ state: 'detached' });
    assert.equal(await see('赵出纳').count(), 0);
  },
);
