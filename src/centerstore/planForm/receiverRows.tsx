import type { StoredList } from '@/kit/StoredList';
import type { Row } from '@/ui/form/rows';
import type { CenterStorageCustomer } from '../records';
import { CustomerSelectMenu } from './CustomerSelectMenu';
import { HistoryInput } from './HistoryInput';
import { afterCustomer, hasOwnReceiver, type PlanForm } from './planForm';
import { receiverMatches, receiverOf, ReceiverOption, type ReceiverHistoryEntry } from './receivers';

interface ReceiverSettings {
  /** Where the customers come from. */
  customers?: string;
  /** Those of earlier plans. */
  receivers: StoredList<ReceiverHistoryEntry>;
  /** Nothing of it can be changed. */
  locked: boolean;
  set(changes: Partial<PlanForm>): void;
  pickRegion(): unknown;
  tell(words: string): void;
}

/** For whom the goods are, and where they go. */
export function receiverRows(
  form: PlanForm,
  { customers, receivers, locked, set, pickRegion, tell }: ReceiverSettings,
): Row<PlanForm>[] {
  const changeCustomer = (customer: CenterStorageCustomer) => {
    const changes = afterCustomer(customer, form);
    set(changes);
    const isAnother = form.customer_name && form.customer_name !== changes.customer_name;
    if (isAnother && hasOwnReceiver({ ...form, ...changes })) tell('您填写的收货信息未随客户变更，请核对');
  };
  const required = !form.isTransit && !locked;
  const missing = (value: string, words: string) => required && !value.trim() && words;
  return [
    {
      kind: 'own',
      field: 'customer_name',
      missing: missing(form.customer_name, '请选择客户姓名！'),
      render: () => (
        <CustomerSelectMenu
          url={customers}
          currentValue={form.customer_name}
          required={required}
          disabled={locked}
          onSelect={changeCustomer}
        />
      ),
    },
    {
      kind: 'own',
      field: 'receiver',
      missing: missing(form.receiver, '请输入收货人姓名！'),
      render: () => (
        <HistoryInput
          title="收货人"
          hint="请输入收货人姓名"
          value={form.receiver}
          onChangeText={(receiver) => set({ receiver })}
          required={required}
          disabled={locked}
          history={receivers}
          label="receiver"
          changeFilterKey={(key) => receivers.items.filter(receiverMatches(key))}
          renderItem={(entry, isCurrent) => <ReceiverOption entry={entry} isCurrent={isCurrent} />}
          // All of it is the user's choice now, also where it is the same.
          onSelect={(entry) => set({ ...receiverOf(entry), ofCustomer: undefined })}
        />
      ),
    },
    {
      kind: 'text',
      title: '收货人电话',
      field: 'receiver_phone',
      keyboard: 'phone-pad',
      required,
      missing: '请输入收货人电话！',
      locked,
    },
    {
      kind: 'pick',
      title: '收货地址',
      field: 'delivery_address',
      required,
      missing: '请选择收货地址！',
      locked,
      pick: pickRegion,
    },
    { kind: 'text', title: '详细地址', field: 'address_detail', required: false, locked },
    {
      kind: 'switch',
      title: '隐藏客户信息',
      field: 'hide_customer_flag',
      locked,
    },
  ];
}
