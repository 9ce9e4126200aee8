import { on, pageOf, refuse, service } from '../service.ts';
import type { Terms } from '../terms.ts';
import { addCustomer, asRecord, customersOf, findCustomer } from './customers.ts';
import { areaTree, departments, handlers, natures, regionOf, states, typeParams, types } from './options.ts';
import { businessForm, keepLicence, pictureBase, saveBusiness, saveStore, storeForm } from './sections.ts';

/** How the customers of the newer screens are called. */
export const inHeaders: Terms = { token: { header: 'access_token' }, system: 'order' };

/** The options whose text has what a call searches for under the `name`. Nobody has an empty one. */
export const search = <Option extends object>(options: Option[], text: keyof Option, name: string) =>
  on({ wrong: ({ places }) => places.query[name] === '' && `an empty ${name}` }, (call) =>
    pageOf(
      options.filter((option) => String(option[text]).includes(call.value(name))),
      call,
    ),
  );

/** The customers of the newer screens. */
export const manage = service('/customer/manage', inHeaders, (world) => ({
  routes: () => ({
    ...world.urls('/customer/figures'),
    ...world.urls('/customer/manage'),
    imageHeadUrl: pictureBase(world),
  }),

  getCustomerList: (call) => {
    const state = call.value('dataState');
    const found = customersOf(world)
      .map(asRecord)
      .filter(({ status }) => ['', '4', String(status)].includes(state))
      .filter(({ customerName }) => customerName!.includes(call.value('queryKey')));
    const { list, total } = pageOf(found, call, 20);
    return { list, count: total };
  },
  costomerdefault: () => ({ nature: natures, types, dataState: states }),
  getCustomerParamByType: (call) => typeParams[call.value('customerType')] ?? refuse('客户类型不存在'),
  getDept: search(departments, 'deptName', 'customerDeptName'),
  getHandler: search(handlers, 'username', 'handler'),
  getAreaList: () => areaTree,
  getEconomicRegion: (call) => regionOf(call.value('province'), call.value('city'))?.region ?? '',

  addCustomerUrl: ({ body }) => {
    if (customersOf(world).some(({ customerName }) => customerName === body.customerName)) {
      return refuse('客户姓名已存在');
    }
    const { customerName } = addCustomer(world, body);
    return `${customerName}已提交给销售内勤审核`;
  },
  updateCustomerUrl: ({ body }) => {
    const customer = findCustomer(world, body.id);
    if (!customer) return refuse('客户不存在');
    // Who was changed is audited anew.
    Object.assign(customer, body, { status: 2, auditMemo: '' });
    return null;
  },

  marketDetailUrl: (call) =>
    storeForm(customersOf(world).find(({ store }) => store && store.id === call.value('id'))?.store),
  addMarketUrl: saveStore(world),
  businessDetailUrl: (call) =>
    businessForm(
      customersOf(world).find(({ business }) => business && business.id === call.value('id'))?.business,
    ),
  addBusinessUrl: saveBusiness(world),
  updataImage: keepLicence(world),
}));
