/*
 * Gathers the services of the central store into one module and serves the setup that a client
 * starts from. The setup depends on who asks: the user 'u4' is a base, and anybody else, a guest
 * included, is an office.
 */
import type { CenterStoreSetup } from '../../src/centerstore/records.ts';
import { service, type Module } from '../service.ts';
import { inQuery } from '../terms.ts';
import { documents } from './documents.ts';
import { labels } from './labels.ts';
import { bases, offices } from './offices.ts';
import { plans, statuses } from './plans.ts';
import { products } from './products.ts';
import { vehicleRegister } from './vehicles.ts';

/** 孙丽 keeps the base in 永康; everybody else plans for the office in 杭州. */
const entry = service('/centerstore', { token: inQuery }, (world) => ({
  setup: ({ person }): CenterStoreSetup => {
    // `plans.ts` tests the same id to tell a cancelled plan from a deleted one, so both must
    // change together.
    const isKeeper = person?.uid === 'u4';
    // The keeper gets base 201 alone and belongs to it; others get both bases and belong to office
    // 101.
    return {
      usertype: isKeeper ? 'base' : 'office',
      baseData: {
        url: world.urls('/centerstore'),
        base: isKeeper ? bases.slice(0, 1) : bases,
        office: offices.map(({ office_id, office_name }) => ({ deptid: office_id, dname: office_name })),
      },
      commonUrls: {
        uploadfileurl: world.at('/file/api/file/upload'),
        viewfile: world.at('/file/api/file/view'),
        // Goods for a plan are scanned in the stock, under its kinds of business.
        getClasstypeInfo_url: world.at('/stock/menu'),
      },
      delivery: ['自提', '小组拼车', '库房备货', '公司车配送', '网约货车', '托运'],
      urgency: ['无', '次日达', '三日达', '五日达'],
      statuData: statuses,
      userInfo: { name: person?.name, phone: person?.phone, is_sale_department: isKeeper ? 0 : 1 },
      office_id: isKeeper ? bases[0]!.deptid : offices[0]!.office_id,
      dept_name: isKeeper ? bases[0]!.dname : offices[0]!.office_name,
    };
  },
}));

/**
 * The `url` must keep matching the path of `entry` and its `setup` route.
 */
export const centerstore: Module = {
  services: [entry, products, plans, vehicleRegister, documents, labels],
  home: { zxkfkf: { name: '中心库房', tag: '库房物流', for: 'staff', url: '/centerstore/setup' } },
};
