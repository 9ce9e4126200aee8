import { TodoMenu, type TodoEntry } from '@/workflow/parts';

const payment = (id: number, title: string): TodoEntry => ({
  id: String(id),
  title,
  icon: 'bank',
  pageName: 'ExiteNoteIndex',
  templates: [id],
  params: { title, workflow: { templateId: [id] } },
});

const payments = [payment(50, '合作公司大额付款'), payment(51, '合作公司费用报销')];

/** What partner companies are paid. */
export class PartnerPaymentMenu extends TodoMenu {
  protected override entries = () => payments;
}
