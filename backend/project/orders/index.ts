/*
 * Serves the way from a prefab order to a placed one: choosing a building and a contract line,
 * reviewing prefabs, filling in door attributes, confirming, and then changing or deleting the
 * order. Ids carry the links, since a contract line's id begins with its building and a prefab's
 * with its project. Reviews are written into the prefabs and orders live in the array from
 * ordersIn. What can still be ordered is never stored but worked out from both contract and
 * orders, so a deletion frees its quantity at once.
 */
import { described, search, valuesFrom } from '../../order/config.ts';
import { chosenAddress } from '../../order/confirm.ts';
import { requireRules } from '../../order/doorClasses.ts';
import { transferPrice } from '../../order/track.ts';
import type { Call } from '../../call.ts';
import { on, pageOf, refuse, service } from '../../service.ts';
import { anyHow, inQuery } from '../../terms.ts';
import { buildingsOf } from '../construction/buildings.ts';
import { projectSystem } from '../system.ts';
import { findLine } from './contract.ts';
import { detailOf, findOrder, orderedOf, ordersIn, place, summaryOf } from './placed.ts';
import { headerall, prefabColumns, prefabsOf, reviewText, type Prefab } from './prefabs.ts';
import { waitingColumns, waitingLines } from './waiting.ts';

/**
 * Numbers the texts from 1 and puts each under the given field: the second delivery_way becomes {
 * id: 2, delivery_way: '客户自提' }.
 */
const named = (field: string, texts: string[]) =>
  texts.map((text, index) => ({ id: index + 1, [field]: text }));

/**
 * The ids made by named are numbers, while order_used is text. headOf compares both strictly, so
 * an order has to send each in its own type or the text for it stays undefined.
 */
export const seloption = {
  delivery_way: named('delivery_way', ['送货上门', '客户自提']),
  delivery_type: named('delivery_type', ['整车发货', '零担配货']),
  ordernature: named('order_nature', ['正常订单', '加急', '暂停', '补单']),
  business_type: named('business_type', ['普通业务', '工程业务', '样品业务']),
  order_used: ['现场安装', '库房备货', '工程安装'].map((dict_name, index) => ({
    order_used: String(index + 1),
    dict_name,
  })),
  order_catergery: named('order_catergery', ['工程订单', '补货订单']),
};

const handlers = ['周敏', '陈晓东'].map((handler, index) => ({ handler, deptName: `工程${index + 1}科` }));

/** A full door needs all that can be ordered for it, except what nobody has to say. */
const rules = [
  ...requireRules,
  {
    order_type: ['成套门'],
    menshan: ['单门', '子母门', '对开门', '四开门'],
    door_style: [],
    require_column: described('M7')
      .filter(({ is_required }) => is_required === 1)
      .map(({ order_column_name }) => order_column_name),
  },
];

/**
 * The ids are the values of manager_check_state, so that the chosen one can come back as
 * checkstate in prefabQuery.
 */
const reviewStates = ['1', '10', '11'].map((id) => ({ id, name: `复审${reviewText(id)}` }));

/** Orders for a project, each made from a prefab order. */
export const orders = service('/project/order_manager', projectSystem, (world) => {
  // All three conditions must hold, and an empty value lets everything through. cnt is the number
  // found before paging, not the length of the page.
  const prefabQuery = (call: Call) => {
    const project = call.value('project_id');
    const isWanted = ({ yzordercode, manager_check_state, cpxh }: Prefab) =>
      ['', yzordercode].includes(call.value('productXh')) &&
      // 4 = through all reviews.
      ['', '4', manager_check_state].includes(call.value('checkstate')) &&
      String(cpxh).includes(call.value('searchkey'));
    const found = prefabsOf(world, project).filter(isWanted);
    const data = { info: pageOf(found, call, 40).list, cnt: found.length, headerall, manager_check_auth: 1 };
    return { data, checkarr: reviewStates };
  };

  // Later spreads win: what was sent replaces the old head, and the chosen address replaces what
  // was sent. The old head matters when an order is modified, as it keeps fields like pay_time
  // that the form may not send. addOrderUrl has order_info at the top of the body and modifyurl
  // has it under data, hence the fallback.
  const headOf = (call: Call, old: Record<string, unknown> = {}) => {
    const { order_info } = call.body.data ?? call.body;
    const { delivery_type_id, order_used } = order_info;
    return {
      ...old,
      ...order_info,
      ...chosenAddress(world, call, order_info.delivery_address_id),
      delivery_type: seloption.delivery_type.find(({ id }) => id === delivery_type_id),
      dict_name: seloption.order_used.find((use) => use.order_used === order_used)?.dict_name,
    };
  };

  return {
    Buildurl: (call) => pageOf(buildingsOf(call.value('projectid')), call).list,
    waitorderurl: (call) => ({
      header: waitingColumns,
      body: pageOf(waitingLines(world, call.value('projectid'), call.value('buildid')), call).list,
    }),
    listUrl: ({ value }) => {
      const placed = ordersIn(world).filter(({ building }) => building === value('buildid'));
      return { list: [{ list: placed.map(summaryOf) }] };
    },

    getyuzhiorderByct: ({ value }) => {
      const prefab = prefabsOf(world, value('project_id')).find(
        ({ productXh }) => productXh === value('productXh'),
      );
      return { info: prefab, header: prefabColumns };
    },
    createorderurl: () => null,
    yzorderqueryurl: on(anyHow, prefabQuery),
    managerRecheck: on({ token: inQuery }, ({ body: { data } }) => {
      // The id is split off so that Object.assign below cannot overwrite a prefab's own id with
      // the list. The project comes from the first id alone, 10104 giving 101, so the ids of one
      // call must belong to one project.
      const { id: ids, ...review } = data;
      // State and text are stored side by side in a prefab, so both have to change together.
      const manager_check_state_text = reviewText(review.manager_check_state);
      // An id begins with the project.
      for (const prefab of prefabsOf(world, String(Math.floor(ids[0] / 100)))) {
        if (ids.includes(prefab.id)) Object.assign(prefab, review, { manager_check_state_text });
      }
    }),

    ConfigClassurl: ({ value }) => described(value('doorType')),
    ConfigAttriurl: on(anyHow, (call) => valuesFrom(world, call)),
    getConfigAttriurl: on(anyHow, (call) => search(world, call)),
    getbanhou: on(anyHow, (call) => search(world, call)),
    // Required columns exist for M7 alone; other door types get an empty list.
    product_getRequireColumn: ({ value }) => (value('doorType') === 'M7' ? rules : []),

    getconfirminfo: ({ body: { data } }) => {
      // The amounts arrive as text and are converted before adding, since + would otherwise join
      // them. An empty list gives a total of 0 and both handlers.
      const lines: { amount?: string; progect_id?: number }[] = data.order_product;
      // In the second project there is nobody to choose from.
      const isSecond = Number(lines[0]?.progect_id) === 102;
      return {
        seloption,
        handlerVos: isSecond ? handlers.slice(0, 1) : handlers,
        total_amount: lines.reduce((total, { amount }) => total + Number(amount), 0),
        customer_name: '恒达置业',
        dept_name: '工程1科',
        project_xh: 'XH1',
      };
    },
    addOrderUrl: on({ token: inQuery }, (call) => {
      const { id, order_product } = call.body;
      const found = findLine(world, Number(id));
      if (!found) return refuse('合同清单不存在');
      // Quantity left is the contract's less all that was ordered. The three seeded orders take 3
      // + 5 each, 24 in all, so a contractNum of 30 would leave 6 and a first amount of 7 would be
      // refused.
      const left = found.line.contractNum - orderedOf(world, found.line.id);
      if (Number(order_product[0].amount) > left) return refuse(`该合同清单仅剩${left}樘可下单`);
      place(world, found.line.id, headOf(call), order_product);
    }),
    modifyurl: on({ token: inQuery, values: ['path', 'body'] }, (call) => {
      const { order_info, order_product } = call.body.data;
      const order = findOrder(world, order_info.oea01);
      // The optional chaining lets an unknown order end in the same refusal as one already
      // started, and past this line order is known to exist.
      if (order?.state_code !== '1') return refuse('订单已开工，不能修改');
      // The amount is taken out to be stored as a number again. Fields of the line that the door
      // does not carry keep their values.
      const [{ amount, ...door }] = order_product;
      const line = order.lines.find(({ oeb03 }) => oeb03 === door.oeb03);
      if (!line) return refuse('该项次已删除');
      order.head = headOf(call, order.head);
      Object.assign(line, { ...door, amount: Number(amount) });
    }),

    orderdetailurl: ({ value }) => {
      const order = findOrder(world, value('oea01'));
      return order ? detailOf(world, order) : refuse('订单不存在');
    },
    getPriceList: on({ system: 'order', token: inQuery }, (call) => {
      // An unknown order counts as one without lines, so transferPrice then gets undefined for the
      // line.
      const lines = findOrder(world, call.value('orderNo'))?.lines ?? [];
      return transferPrice(
        call,
        lines.find(({ oeb03 }) => String(oeb03) === call.value('itemId')),
      );
    }),
    delorder: ({ value }) => {
      const order = findOrder(world, value('oea01'));
      if (order?.state_code !== '1') return refuse('订单已开工，不能删除');
      // With oeb03 a single line goes, without it all of them. An order left with no lines is then
      // removed from the shared array, so this must run before the length check.
      order.lines = value('oeb03') ? order.lines.filter(({ oeb03 }) => String(oeb03) !== value('oeb03')) : [];
      if (!order.lines.length) ordersIn(world).splice(ordersIn(world).indexOf(order), 1);
      return null;
    },
  };
});
