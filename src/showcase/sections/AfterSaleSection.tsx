import { useEffect, useState } from 'react';
import { demoOrigin } from '@/base/demoOrigin';
import { nav } from '@/base/nav/nav';
import type { Routes } from '@/base/nav/routes';
import { enterBackend, type BackendEntry } from '@/kit/enterBackend';
import { Toast } from '@/ui/Toast';
import { Press } from '../Example';

type Params = Routes['AfterSaleAddOld'];
type Entry = BackendEntry<Params['userInfo'], Params['urls']>;

const enter = () =>
  enterBackend<Params['userInfo'], Params['urls']>('afterSale', {
    tokenUrl: `${demoOrigin}/demo/aftersale/doors/entry`,
    by: 'query',
    table: ({ urls }) => urls,
  });

const rowData = { apply_id: 'SH20270301' };
const waiting = { apply_id: 'SH20270303', step_id: 3, aduit_label: '基地售后处理' };

/** Forms that newer ones have replaced, and that no other screen opens. Needs a login. */
export default function AfterSaleSection() {
  const [entry, setEntry] = useState<Entry>();
  useEffect(
    () => void enter().then((entered) => (entered.ok ? setEntry(entered.data) : Toast.show(entered.text))),
    [],
  );
  if (!entry) return null;
  const params = { urls: entry.urls, userInfo: entry.reply, doortype: 1 } as const;
  return (
    <>
      <Press text="旧版申报" onPress={() => nav.push('AfterSaleAddOld', params)} />
      <Press
        text="旧版编辑"
        onPress={() => nav.push('AfterSaleAddOld', { ...params, rowData, isEdit: true })}
      />
      <Press
        text="旧版处理"
        onPress={() => nav.push('AfterSaleOpera', { urls: entry.urls, rowData: waiting })}
      />
    </>
  );
}
