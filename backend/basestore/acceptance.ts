/*
 * Lists goods that wait for the base general store, grouped by where they come from, and books
 * them in once accepted. The lists send one row per group and the detail sends single lines;
 * sentLines turns either form back into the waiting lines. Accepting then books those lines,
 * raises the balance where that applies and takes them out of their groups. A group without lines
 * no longer appears in the lists.
 */
import type { AcceptGroup } from '../../src/basestore/acceptance/groups.ts';
import type { Call } from '../call.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { book } from '../stock/bookings.ts';
import { amountOf, common, pendingGoods, type Group, type Line } from '../stock/pendingGoods.ts';
import { inNewerNames } from '../stock/products.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { moveBalance } from './balances.ts';
import { regionPrices } from './goods.ts';

/**
 * Keyed by the from of a group; accept books the number as opertype.
 */
const operations = { direct: 2, HQ: 3, local: 4 };

/**
 * record_id is sent a second time as dataId, the key by which a sent line is found again. A
 * qc_price of 560 gives region prices of 560, 570 and 580. The barcodes are held back, and accept
 * reads them from the waiting line instead.
 */
const goodsOf = ({ record_id, list_id, amount, barcodes: _, ...line }: Line) => ({
  ...inNewerNames(line),
  record_id,
  list_id,
  dataId: record_id,
  amount,
  positionCode: line.position_code,
  date: line.loading_time,
  planNumber: line.plan_number,
  regionPrice: regionPrices(Number(line.qc_price)),
  costPrice: line.qc_price,
  salePrice: line.sale_price,
  storageIncome: line.allot_fee,
  quantitySplit: line.quantitySplit,
});

/** Goods that wait for acceptance into the base general store. Once they are accepted they are gone from here. */
export const acceptance = service('/basestore', { token: inQuery }, (world: World) => {
  const groups = () => pendingGoods(world, 'basestore').filter(({ lines }) => lines.length);

  // sentLines compares this row as JSON text with what comes back, so the order of the properties
  // matters as much as their values. A row fetched before part of its group was accepted no longer
  // matches, since uncheckedAmount has changed.
  const rowOf = ({ id, from, lines, date, ...group }: Group): AcceptGroup => ({
    invoiceNumber: group.invoice_number,
    sourceDept: group.source_dept_name as string,
    sourceDeptId: group.source_dept_id,
    customerNameSource: group.dingdan_customer as string,
    secondCustomer: group.second_customer as string,
    remark: group.remark as string,
    customerName: group.income_expend_customer,
    totalAmount: group.total_amount,
    uncheckedAmount: amountOf(lines),
    [from === 'HQ' ? 'loading_date' : 'date']: date,
    detailUrl: world.at(`/basestore/goodsToAccept/group/${id}`),
  });

  const has = (record: object, { value }: Call) => JSON.stringify(record).includes(value('keyWord'));

  const listOf = (from: Group['from']) => (call: Call) => {
    const { value } = call;
    // Both dates are compared as text and are inclusive, so both bounds have to be sent in the
    // format of the group date.
    const rows = groups()
      .filter((group) => group.from === from && has(rowOf(group), call))
      .filter(({ date }) => value('startDate') <= date && date <= value('endDate'))
      .map(rowOf);
    // Rows that share an invoice number become one trip with a subitem list, in the order in which
    // the numbers first appear; a lone row stays as it is. Only the direct list uses trips, and
    // its paging then counts trips instead of rows.
    const trips = [...new Set(rows.map(({ invoiceNumber }) => invoiceNumber))].map((invoiceNumber) => {
      const subitem = rows.filter((row) => row.invoiceNumber === invoiceNumber);
      return subitem.length > 1 ? { invoiceNumber, subitem } : subitem[0]!;
    });
    const { acceptGoods, deliverGoods } = world.urls('/basestore');
    return {
      ...pageOf(from === 'direct' ? trips : rows, call),
      oneClickAcceptanceUrl: acceptGoods,
      oneClickDeliveryUrl: deliverGoods,
    };
  };

  /** What a list or a detail sends, as the lines that wait here. */
  const sentLines = ({ body }: Call) =>
    (body.data as Record<string, unknown>[]).flatMap((sent) =>
      groups().flatMap((group) => {
        // A sent row is expected without detailUrl, so it is left out here. If the row equals the
        // group, all its lines are meant, otherwise just the line whose record_id was sent as
        // dataId.
        const { detailUrl: _, ...row } = rowOf(group);
        const isGroup = JSON.stringify(row) === JSON.stringify(sent);
        return group.lines
          .filter(({ record_id }) => isGroup || record_id === sent.dataId)
          .map((line) => ({ group, line }));
      }),
    );

  const accept = (call: Call) => {
    const accepted = sentLines(call);
    if (!accepted.length) return refuse('没有可验收的商品');
    const goods = accepted.map(({ line }) => ({
      product: { ...goodsOf(line), productMd5: line.product_md5 as string },
      amount: line.amount,
      barcodes: line.barcodes,
    }));
    // Without an income type the goods count as a transfer, and only then does the balance go up
    // further down.
    const operate_name = call.value('incomeExpendType') || '调拨收入';
    // The first accepted line decides opertype for the whole booking, so one call should hold
    // goods from one kind of list.
    book(
      world,
      call,
      {
        opertype: operations[accepted[0]!.group.from],
        oper_type: call.value('operType') || '1',
        operate_name,
        type: 1,
        dept_name: '基地总库',
        customer_name: call.value('incomeExpendDetail'),
        goods,
      },
      'basestore',
    );
    if (!call.value('incomeExpendType')) moveBalance(world, 1, goods, true);
    // Lines are removed by identity, which works because sentLines hands out the waiting objects
    // themselves and not copies.
    for (const { group, line } of accepted) group.lines = group.lines.filter((other) => other !== line);
    // Lines without zhizaobm are accepted like the others; the message merely reports how many
    // there were.
    const unknown = accepted.filter(({ line }) => !line.zhizaobm).length;
    return unknown ? { error_msg: `${unknown}项工单没有对应到订单信息，请联系总部补录` } : {};
  };

  const saveForGroup = (call: Call) => {
    const sent: Record<string, string>[] = call.body.data;
    for (const { group, line } of sentLines(call)) {
      // The items must carry a dataId, as a whole group row would find no match here and the
      // destructuring would throw. customer_name steps in only when income_expend_customer is
      // absent, not when it is empty.
      const {
        quantitySplit,
        customer_name,
        income_expend_customer = customer_name,
        ...fields
      } = sent.find(({ dataId }) => dataId === line.record_id)!;
      line.quantitySplit = quantitySplit;
      const { handled_by, position_code } = fields;
      // An empty position keeps the old one. The new one must be set before chosen is built,
      // because that reads the positions of the whole group.
      if (position_code) line.position_code = position_code;
      Object.assign(group, {
        chosen: {
          customerName: income_expend_customer,
          handledBy: handled_by,
          positionCode: common(group.lines.map((one) => one.position_code)),
        },
      });
    }
  };

  return {
    getTransferDirectGroupUrl: listOf('direct'),
    getTransferCentralGroupUrl: listOf('HQ'),
    getTransferDeptGroupUrl: listOf('local'),
    goodsToAccept: on({ token: inQuery, values: ['path', 'query'] }, (call) => {
      // Looks among the groups with no lines left as well, so a detail page still opens, with an
      // empty list, after its last line was accepted.
      const group = pendingGoods(world, 'basestore').find(({ id }) => id === call.value('group'))!;
      return {
        ...pageOf(
          group.lines.map(goodsOf).filter((line) => has(line, call)),
          call,
        ),
        ...(group.chosen as object),
      };
    }),
    acceptGoods: accept,
    deliverGoods: accept,
    saveWarehouseAdditional: saveForGroup,
    saveRecordAdditional: saveForGroup,
  };
});
