import type { Call } from '../call.ts';
import type { Person } from '../people.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { anyHow, inPath, inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { book } from './bookings.ts';
import { departmentOf } from './departments.ts';
import { amountOf, common, pendingGoods, sendGoods, type Group, type Line } from './pendingGoods.ts';
import { moveStock, say } from './storage.ts';
import { typeClasses } from './typeClasses.ts';

const operations = { direct: 2, HQ: 3, local: 4 };

const has = (record: object, { value }: Call) => JSON.stringify(record).includes(value('searchString'));

/** Goods that wait for acceptance. Once they are accepted, moved on or sold they are gone from here. */
export const acceptance = service('/stock', { token: inPath }, (world: World) => {
  const groups = (person?: Person) => {
    const { deptName } = departmentOf(world, person);
    return pendingGoods(world).filter(({ lines, to = deptName }) => lines.length && to === deptName);
  };

  const rowOf = ({ id, lines, date, ...group }: Group) => ({
    ...group,
    [group.from === 'HQ' ? 'loading_date' : 'create_date']: date,
    unchecked_amount: amountOf(lines),
    detail_url: world.at(`/stock/acceptLines/group/${id}`),
  });

  const rowsFrom = (from: Group['from'], call: Call) =>
    groups(call.person)
      .filter((group) => group.from === from && has(rowOf(group), call))
      .filter(({ date }) => call.value('sdate') <= date && date <= (call.value('edate') || '9'))
      .map(rowOf);

  const listOf = (rows: object[], call: Call) => {
    const { acceptGroups, ...urls } = world.urls('/stock');
    const actions = Object.entries(urls).filter(([name]) => name.startsWith('one_click_'));
    return { ...pageOf(rows, call), check_url: acceptGroups, ...Object.fromEntries(actions) };
  };

  /** The lines that a detail sends, by their ids. */
  const sentLines = ({ body: { data }, person }: Call) =>
    [data.ids ?? data.dept_date ?? data]
      .flat()
      .flatMap(({ id, record_id = id as string, ...sent }: Partial<Line>) =>
        groups(person).flatMap((group) =>
          group.lines
            .filter((line) => [line.record_id, line.list_id].includes(record_id))
            .map((line) => ({ group, line, sent })),
        ),
      ) as { group: Group; line: Line; sent: object }[];

  /** The lines of the groups that a list sends, each group with the fields by which it is known. */
  const linesOfSentGroups = ({ body: { data }, person }: Call) => {
    const sent: Record<string, unknown>[] = data.dept_date ?? data;
    const isSent = (row: Record<string, unknown>) =>
      sent.some((fields) => Object.keys(fields).every((name) => (fields[name] ?? '') === (row[name] ?? '')));
    return groups(person)
      .filter((group) => isSent(rowOf(group)))
      .flatMap((group) => group.lines.map((line) => ({ group, line, sent: {} })));
  };

  /** Books what a list or a detail sends, and takes it away from here. */
  const accept = (call: Call, staysHere = true) => {
    const lines = sentLines(call);
    const accepted = lines.length ? lines : linesOfSentGroups(call);
    if (!accepted.length) return refuse('没有可验收的商品');
    const { info = {} } = call.body;
    const kinds = typeClasses.flatMap(({ follow = [] }) => follow);
    const usual = staysHere ? '调拨收入' : '销售支出';
    const kind =
      kinds.find(({ intype }) => String(intype) === String(info.oper_type)) ??
      kinds.find(({ typename }) => typename === usual)!;
    const booking = {
      operate_name: kind.typename,
      type: 1 as const,
      customer_name: info.customer_name ?? info.dept_name,
      income_expend_customer: info.income_expend_customer,
    };
    book(world, call, {
      ...booking,
      opertype: operations[accepted[0]!.group.from],
      oper_type: String(kind.intype),
      is_invoice: info.is_invoice,
      handled_by: info.handled_by,
      goods: accepted.map(({ line: { amount, barcodes, ...product }, sent }) => ({
        amount,
        barcodes,
        product: { ...product, ...sent, ...info },
      })),
    });
    const goods = accepted.map(({ line }) => ({
      product: line,
      amount: line.amount,
      barcodes: line.barcodes,
    }));
    // What is moved on or sold in the same breath was never in the stock.
    if (!staysHere) sendGoods(world, call, { ...booking, goods });
    else {
      moveStock(world, call, 1, goods, true);
      for (const { line, sent } of accepted) {
        const { position_code = line.position_code } = sent as Partial<Line>;
        say(world, call, line.product_md5 as string, { position_code: position_code as string });
      }
    }
    for (const { group, line } of accepted) group.lines = group.lines.filter((other) => other !== line);
    const unknown = accepted.filter(({ line }) => !line.zhizaobm).length;
    return unknown ? { error_msg: `${unknown}项工单没有对应到订单信息，请联系总部补录` } : {};
  };
  const oneClick = on(anyHow, (call) => accept(call, false));

  const saveForGroup = on({ token: inQuery }, (call) => {
    for (const { group, line, sent } of sentLines(call)) {
      const { customer_name, position_code, ...fields } = sent as Partial<Record<string, string>>;
      if (position_code) line.position_code = position_code;
      Object.assign(group, { income_expend_customer: customer_name, ...fields });
      group.position_code = common(group.lines.map((one) => one.position_code));
    }
  });

  return {
    get_zhifadata_group_url: (call) => {
      const rows = rowsFrom('direct', call);
      const trips = [...new Set(rows.map(({ invoice_number }) => invoice_number))].map((invoice_number) => {
        const subitem = rows.filter((row) => row.invoice_number === invoice_number);
        return subitem.length > 1 ? { invoice_number, subitem } : subitem[0]!;
      });
      return listOf(trips, call);
    },
    get_diaoboyanshou_url: () => world.urls('/stock'),
    getHeadquartersList: (call) => listOf(rowsFrom('HQ', call), call),
    getBusinessDeptList: (call) => listOf(rowsFrom('local', call), call),

    acceptGroups: on({ token: inQuery }, (call) => accept(call)),
    one_click_delivery_url: oneClick,
    one_click_sales_url: oneClick,
    one_click_delivery_dept_url: oneClick,
    one_click_sales_dept_url: oneClick,

    acceptLines: (call) => {
      const group = pendingGoods(world).find(({ id }) => id === call.value('group'))!;
      const { acceptGoods, sellGoods } = world.urls('/stock');
      const lines = group.lines.filter((line) => has(line, call)).map(({ barcodes: _, ...line }) => line);
      return {
        ...rowOf(group),
        ...pageOf(lines, call),
        submit_url: group.from === 'direct' ? sellGoods : acceptGoods,
        oneClickAcceptanceUrl: acceptGoods,
        deliver_method: ['上门自提', '送货上门'],
        is_invoice: ['现款销售', '开票销售'],
      };
    },
    acceptGoods: (call) => accept(call),
    sellGoods: (call) => accept(call, false),
    saveWarehouseAdditional: saveForGroup,
    saveRecordAdditional: saveForGroup,
    post_sales_price_url: (call) => {
      for (const { line, sent } of sentLines(call)) Object.assign(line, sent);
    },
  };
});
