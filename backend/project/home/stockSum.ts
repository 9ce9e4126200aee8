/*
 * Computes door counts and their value per base and serves them at three depths: by department, by
 * customer of a department, and by order of a customer. The figures come from a formula in
 * `stockOf`, not from stored records, so the same request gets the same answer. `sumOf` builds
 * both the department lines and the total rows, which keeps the levels in agreement.
 */
import { service } from '../../service.ts';
import { spreadsheet } from '../spreadsheet.ts';
import { projectSystem } from '../system.ts';

const bases = ['永康基地', '武义基地', '成都基地'];
const departments = ['工程一科', '工程二科', '工程/三科'];
const customers = ['恒达置业', '绿城·桂花园', '万达商管'];

interface Line {
  [column: string]: string | number;
}

const column = (headerName: string, field: string, more: object = {}) => ({ headerName, field, ...more });
/**
 * The fields end in the index of the base, `doors0`, `money0` and so on, and must match the keys
 * that `stockOf` writes.
 */
const inBases = bases.map((base, index) => ({
  headerName: base,
  children: [column('樘数', `doors${index}`), column('金额', `money${index}`)],
}));

/** What the bases hold for the customers of a department. */
const stockOf = (department: string): Line[] =>
  customers.map((customer, row) => ({
    customer,
    sales_dept: department,
    ...Object.fromEntries(
      bases.flatMap((_, base) => {
        // For the second customer, the third base and the second department this is 4 * 2 + 5 * 2
        // + 3 * 1 = 21 doors, worth 1350 * 21 = 28350.
        const doors = 4 * (row + 1) + 5 * base + 3 * departments.indexOf(department);
        return [
          [`doors${base}`, doors],
          [`money${base}`, 1350 * doors],
        ];
      }),
    ),
  }));

const sumOf = (lines: Line[], names: Line): Line => {
  // The copy keeps the caller's labels unchanged.
  const sums = { ...names };
  for (const line of lines) {
    for (const [field, value] of Object.entries(line)) {
      // Text columns are skipped, so labels survive; a column not met before starts from 0.
      if (typeof value === 'number') sums[field] = Number(sums[field] ?? 0) + value;
    }
  }
  return sums;
};

/** How much stock the bases hold for the departments. */
export const stockSum = service('/project/stockSum', projectSystem, () => {
  // The first department has 4 + 8 + 12 = 24 doors in the first base. Customers are not named
  // here, as the line stands for all of them.
  const lines = departments.map((sales_dept) => sumOf(stockOf(sales_dept), { sales_dept }));
  return {
    inventoryurl: () => ({
      header: [column('科室', 'sales_dept', { canOperate: true }), ...inBases],
      subitem: lines,
      heji: sumOf(lines, { sales_dept: '合计' }),
    }),
    inventorydetailurl: ({ value }) => ({
      header: [column('客户', 'customer', { canOperate: true }), ...inBases],
      subitem: stockOf(value('sales_dept')),
      heji: sumOf(stockOf(value('sales_dept')), { customer: '合计', sales_dept: '合计' }),
    }),
    // The customer has to be one of `customers`, because the line found is used without a check.
    inventoryorderurl: ({ value }) => ({
      header: [
        ...[column('订单号', 'orderNo'), column('客户', 'customer'), column('基地', 'base')],
        column('樘数', 'doors'),
      ],
      subitem: bases.map((base, index) => ({
        orderNo: `DD2027030${index + 1}`,
        customer: value('customer'),
        base,
        doors: stockOf(value('sales_dept')).find(({ customer }) => customer === value('customer'))![
          `doors${index}`
        ],
      })),
    }),
    // The cells follow the order in which the keys were added: department first, then doors and
    // money base by base.
    inventoryExcelOut_url: ({ value }) =>
      spreadsheet([['日期', value('date')], ...lines.map((line) => Object.values(line))]),
  };
});
