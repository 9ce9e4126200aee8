import { act, screen, waitFor } from '@testing-library/react';
import { failure, pending, success, type Outcome } from '@/base/outcome';
import { settings } from '@/base/settings';
import { addScreens, see, seeNot, startApp, tap, type } from '../../../tests/app';
import { backend, bodiesTo, replyWith } from '../../../tests/backend';
import type { FormItem } from '../fields/FormItem';
import type { Choice, InstanceForm, ListBoxValue, WorkflowTemplateField } from '../records';
import { WorkflowApplyForm, type ApplyParams } from './WorkflowApplyForm';

declare module '@/base/nav/routes' {
  interface Routes {
    testOffer: ApplyParams;
    testQuickOffer: ApplyParams;
  }
}

interface Offer extends InstanceForm {
  kind?: Choice;
  rebate?: string;
  lines?: ListBoxValue<{ price?: string; special?: Choice; reason?: string; grade?: string }>;
}

/** The answers to the prices, in the order in which they were asked for. */
let answers: ((outcome: Outcome<string>) => void)[] = [];

class OfferForm extends WorkflowApplyForm<Offer> {
  protected override process = {
    templateId: 'local1',
    title: '报价',
    list: 'getList' as const,
    form: 'testOffer',
    approval: 'testOffer',
    detail: 'testOffer',
  };

  protected override longestText = 128;

  protected override buildEvent(item: FormItem<Offer>, form: Offer, inListBox = false) {
    super.buildEvent(item, form, inListBox);
    if (item.postLabel === 'rebate') item.checkIsHidden = () => form.kind?.text !== '大客户';
    if (item.postLabel === 'reason') {
      item.notRequired = false;
      item.checkIsHidden = (row) => row?.special?.text !== '是';
    }
    if (item.postLabel !== 'price') return;
    item.onBoxChange = (_, row) =>
      void this.derive(
        'grade',
        () => pending(() => new Promise<Outcome<string>>((done) => answers.push(done))),
        (grade) => (row.grade = grade),
        { of: row },
      );
  }
}

/** The same, where nobody asks for the rows. */
class QuickOfferForm extends OfferForm {
  protected override readonly checksOptionalRows = false;
}

addScreens({ testOffer: OfferForm, testQuickOffer: QuickOfferForm });

const field = (
  fieldName: string,
  showColumn: string,
  fieldType: string,
  more = {},
): WorkflowTemplateField => ({
  fieldName,
  showColumn,
  fieldType,
  showOrHide: 0,
  ...more,
});
const options = (...texts: string[]) => ({ fieldOptionalValue: texts.map((text) => ({ text })) });

const fields = [
  field('客户类别', 'kind', 'radio', options('大客户', '散客')),
  field('返点', 'rebate', 'text', { mustHaveValue: 1 }),
  field('产品', 'lines', 'listBox', {
    fieldOptionalValue: [
      field('单价', 'price', 'text'),
      field('特价', 'special', 'radio', options('是', '否')),
      field('特价原因', 'reason', 'text'),
      field('等级', 'grade', 'text', { showOrHide: 1 }),
    ],
  }),
];

const otherUrl = `${settings.workflowUrl}/api/offer`;

async function open(at: 'testOffer' | 'testQuickOffer' = 'testOffer') {
  answers = [];
  backend.faults.answer('/api/offer', replyWith(null));
  const dropDownDataMap = { local1: fields };
  await startApp({ as: 'u1', at, params: { templateId: 'local1', otherUrl, dropDownDataMap } });
  await see('客户类别');
}

const answer = (index: number, outcome: Outcome<string>) => act(async () => answers[index]!(outcome));

test('what is hidden is neither asked for nor sent', async () => {
  await open();
  await tap('大客户');
  await tap('保存');
  await see('请输入返点');
  expect(screen.getByPlaceholderText<HTMLInputElement>('请输入返点').maxLength).toBe(128);
  await type('请输入返点', '5%');
  await tap('是');
  await tap('保存');
  await see('请输入"产品1-特价原因"选项');
  await type('请输入特价原因', '清仓');
  await tap('添加产品');
  await type('请输入单价', '20');
  await answer(0, success('甲'));

  await tap('散客');
  await seeNot('返点');
  await tap('保存');
  await see('提交成功！');
  const [sent] = await bodiesTo('/api/offer');
  expect(sent).toMatchObject({
    kind: { text: '散客' },
    rebate: null,
    lines: { data: [{ reason: '清仓' }, { price: '20', reason: null, grade: '甲' }] },
  });
});

test('an optional list box passes whole where the form says so', async () => {
  await open('testQuickOffer');
  await tap('散客');
  await tap('是');
  await tap('保存');
  await see('提交成功！');
});

test('nothing is sent before the newest answer to what was typed is there', async () => {
  await open();
  await tap('散客');
  await type('请输入单价', '10');
  await tap('保存');
  await see('正在处理，请稍候再点击保存！');
  await type('请输入单价', '12');
  await answer(1, failure('价格未核准'));
  // An answer to an older price comes late.
  await answer(0, success('甲'));
  await tap('保存');
  await see(/价格未核准\s请修改相关选项后再试！/);

  await tap('添加产品');
  await type('请输入单价', '15');
  await answer(2, failure('服务器繁忙'));
  // With its row goes what holds it up.
  await tap('删除');
  await type('请输入单价', '13');
  await answer(3, success('乙'));
  await tap('保存');
  await see('提交成功！');
  await waitFor(async () =>
    expect(await bodiesTo('/api/offer')).toMatchObject([{ lines: { data: [{ price: '13', grade: '乙' }] } }]),
  );
  expect((await bodiesTo('/api/offer'))[0].lines.data).toHaveLength(1);
});
