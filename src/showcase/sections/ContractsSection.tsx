/*
 * Logs in to the sale backend once on mount, keeps the endpoint table it gets, and only then draws
 * presses that open the contract routes. Each press pushes a route with the contract type, the
 * endpoints and a sales department. Mode presses add a mode code and a contract number on top.
 */
import { useEffect, useState } from 'react';
import { demoOrigin } from '@/base/demoOrigin';
import { nav } from '@/base/nav/nav';
import type { Urls } from '@/base/records';
import type { ContractMode } from '@/contract/parts';
import { enterBackend } from '@/kit/enterBackend';
import { Toast } from '@/ui/Toast';
import { Example, Press } from '../Example';

const enter = () =>
  enterBackend('sale', {
    tokenUrl: `${demoOrigin}/demo/sale/mainenter`,
    table: ({ routes }) => String(routes),
  });

const departments = ['华东销售部', '华南销售部'];
/**
 * Each pair is the code sent to the form and the text on its press. The code also serves as the
 * React key, so it has to stay unique.
 */
const modes: [ContractMode, string][] = [
  ['edit', '修改'],
  ['see', '查看'],
  ['quote', '再次编辑提交'],
];

/**
 * The const assertion keeps each route as a literal type, so that it can be checked as a route
 * name instead of widening to string.
 */
const forms = [
  { route: 'noticeLetter', contractTypeId: 31, contractTypeName: '告知函', contractNo: 'HT2027S0001' },
  { route: 'workContract', contractTypeId: 32, contractTypeName: '定作合同', contractNo: 'HT2027S0002' },
] as const;

/** Contract forms in all their modes. Needs a login. */
export default function ContractsSection() {
  const [urls, setUrls] = useState<Urls>();
  // The void operator makes the effect return undefined; otherwise React would receive the promise
  // where it expects a cleanup function. A failed login only shows its text and leaves urls unset.
  useEffect(
    () =>
      void enter().then((entered) => (entered.ok ? setUrls(entered.data.urls) : Toast.show(entered.text))),
    [],
  );
  // Nothing is drawn until the login succeeds, so open can rely on urls being there.
  if (!urls) return null;
  // contractNo is taken out of the rest on purpose: a new application is opened without it, and
  // the mode presses pass it inside itemData.
  return forms.map(({ route, contractNo, ...type }) => {
    // The argument is an index into departments, and the id sent is one higher: 0 gives id 1 with
    // 华东销售部, 1 gives id 2 with 华南销售部. params is spread last, so its keys win over the common ones.
    const open = (department: number, params = {}) =>
      nav.push(route, {
        ...type,
        urls,
        supplySituation: '未批量供货',
        salesDepartmentId: department + 1,
        salesDepartment: departments[department]!,
        ...params,
      });
    return (
      <Example key={route} title={type.contractTypeName}>
        {departments.map((name, department) => (
          <Press key={name} text={`${name}申请`} onPress={() => open(department)} />
        ))}
        {modes.map(([code, text]) => (
          <Press key={code} text={text} onPress={() => open(0, { code, itemData: { contractNo } })} />
        ))}
      </Example>
    );
  });
}
