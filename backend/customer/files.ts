/*
 * Serves the customer calls of the older screens: listing, entering, checking for duplicates,
 * deleting and the three sections of a customer. Reading goes through asFile or the section forms,
 * while writing changes the stored customers directly, so the newer screens show the result too.
 * Calls about one customer pass through forNamed, which finds him by id and refuses when there is
 * none. Most writing calls use the terms in sent, with the token in the body.
 */
import type { RelationRecord } from '../../src/customer/records.ts';
import type { Call } from '../call.ts';
import { on, pageOf, refuse, service } from '../service.ts';
import { anyHow, inQuery, noToken, type Terms } from '../terms.ts';
import type { World } from '../world.ts';
import { addCustomer, asFile, customersOf, findCustomer, type DemoCustomer } from './customers.ts';
import { inHeaders, search } from './manage.ts';
import { areaTree, departments, handlers, levels, natures, regionOf, types } from './options.ts';
import {
  businessForm,
  keepLicence,
  pictureBase,
  relationForm,
  saveBusiness,
  saveStore,
  sectionsOf,
  storeForm,
} from './sections.ts';

/** Whoever sends something has the token in its body. */
const sent: Terms = { token: { body: 'token' } };

/** The endpoint table of the older screens. */
export const fileTable = (world: World) => ({
  ...world.urls('/customer/figures'),
  ...world.urls('/customer/files'),
  imageHeadUrl: pictureBase(world),
});

/** The customers of the older screens. */
export const files = service('/customer/files', { token: inQuery, system: 'order' }, (world) => {
  /** Answers for the customer that a call names. */
  const forNamed = (answer: (customer: DemoCustomer, call: Call) => unknown) => (call: Call) => {
    // Looked up at each call, so a customer deleted a moment ago is refused and the inner function
    // can count on having one.
    const customer = findCustomer(world, call.value('id'));
    return customer ? answer(customer, call) : refuse('客户不存在');
  };

  /** Whether nobody else has it. */
  const isFree = (call: Call, has: (customer: DemoCustomer) => boolean) =>
    !customersOf(world).some((customer) => customer.id !== call.value('id') && has(customer));

  // The duplicate checks below skip the customer whose id is sent, so keeping his own name or
  // phone while editing does not count as a repeat.
  return {
    routes: on(inHeaders, () => fileTable(world)),

    getCustomerList: (call) => {
      // An empty queryKey is contained in every name and so lists everybody.
      const found = customersOf(world)
        .map(asFile)
        .filter(({ customerName }) => customerName!.includes(call.value('queryKey')));
      const { list, total } = pageOf(found, call, 20);
      return { list, count: total };
    },
    deleteCustomerUrl: on(
      sent,
      forNamed((customer) => {
        // Removes him from the shelved array itself; filtering into a new array would leave the
        // stored list as it was.
        customersOf(world).splice(customersOf(world).indexOf(customer), 1);
        return null;
      }),
    ),
    // Starting values for the entry form: the option lists, the first department alone, and the
    // caller's own name as handler.
    costomerdefault: ({ person }) => ({
      customer_nature_list: natures,
      customer_type_list: types,
      customer_level_list: levels,
      info: { deptment: departments.slice(0, 1), handler: person?.name },
    }),
    getDept: search(departments, 'deptName', 'customerDeptName'),
    getHandler: search(handlers, 'username', 'handler'),
    getAreaList: () => areaTree,
    getEconomicRegion: on(sent, (call) => {
      // Builds the whole response by hand because the circle travels in newData, beside data
      // rather than inside it. A place without a region yields two empty texts.
      const area = regionOf(call.value('province'), call.value('city'));
      return Response.json({
        resultcode: 0,
        resultmsg: '操作成功',
        data: area?.region ?? '',
        newData: area?.circle ?? '',
      });
    }),
    checkRepeatCustomerName: on(sent, (call) =>
      isFree(call, ({ customerName }) => customerName === call.value('customerName')),
    ),
    checkRepeatPhone: on(sent, (call) =>
      isFree(call, ({ telephoneList }) => telephoneList.includes(call.value('telephone'))),
    ),
    addCostomerUrl: on(sent, ({ body: { token: _, phone, id, ...fields } }) => {
      // The form calls the list phone, the stored customer telephoneList. Token and id were taken
      // out above, so neither is written into the customer.
      const entered = { ...fields, telephoneList: phone };
      if (!id) addCustomer(world, entered);
      else {
        // An id means editing an existing customer; without one a new customer is added.
        const customer = findCustomer(world, id);
        if (!customer) return refuse('客户不存在');
        // Overwrites only the fields that were sent, so balances, visits and sections survive an
        // edit.
        Object.assign(customer, entered);
      }
      return null;
    }),
    getCompletion: forNamed((customer) => {
      // Taken from asFile so that these figures agree with those in the list and the detail view.
      const { completeMarket, completeBusiness, completeRelation } = asFile(customer);
      return { completeMarket, completeBusiness, completeRelation };
    }),
    costomerDetailUrl: forNamed((customer) => ({
      pictureList: customer.store ? [`${pictureBase(world)}/site`] : [],
      base_info: asFile(customer),
      ...sectionsOf(customer),
    })),

    marketDetailUrl: forNamed(({ store }) => storeForm(store)),
    addMarketUrl: on(sent, saveStore(world)),
    businessDetailUrl: forNamed(({ business }) => businessForm(business)),
    addBusinessUrl: on(sent, saveBusiness(world)),
    updataImage: on({ token: noToken }, keepLicence(world)),
    relationDetailUrl: forNamed(relationForm),
    /** The whole list of a customer's visits, with the token in each of them. */
    addRelationUrl: on(anyHow, ({ body }) => {
      // The body is an array, so there is no single place for the token; each visit brings its
      // own, and each is checked here.
      const visits = body as (RelationRecord & { token: string; customerId: string })[];
      // An empty list is refused as well, since it holds neither a token nor a customer's id.
      if (!visits.length || visits.some(({ token }) => !world.personOf(token ?? ''))) {
        return refuse('登录已过期', -2);
      }
      // The first visit names the customer for the whole list.
      const customer = findCustomer(world, visits[0]!.customerId);
      if (!customer) return refuse('客户不存在');
      // Replaces the former visits entirely, so one left out of the list is gone. Token and
      // customer id are stripped before storing.
      customer.relations = visits.map(({ token: _, customerId: __, ...visit }) => visit);
      return null;
    }),
  };
});
