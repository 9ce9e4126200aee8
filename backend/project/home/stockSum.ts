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
const inBases = bases.map((base, index) => ({
  headerName: base,
  children: [column('樘数', `doors${index}`), column('金额', `money${index}`)],
}));

/** What lies in the bases for each of these, with some in every base. */
const stockOf = (names: string[], field: string, more: object = {}): Line[] =>
  names.map((name, row) => ({
    [field]: name,
    ...more,
    ...Object.fromEntries(
      bases.flatMap((_, base) => {
        const doors = 12 * (row + 1) + 5 * base;
        return [
          [`doors${base}`, doors],
          [`money${base}`, 1350 * doors],
        ];
      }),
    ),
  }));

const sumOf = (lines: Line[]): Line => {
  const sums: Line = { sales_dept: '合计' };
  for (const line of lines) {
    for (const [field, value] of Object.entries(line)) {
      if (typeof value === 'number') sums[field] = Number(sums[field] ?? 0) + value;
    }
  }
  return sums;
};

/** How much stock the bases hold for the departments. */
export const stockSum = service('/project/stockSum', projectSystem, () => {
  const lines = stockOf(departments, 'sales_dept');
  return {
    inventoryurl: () => ({
      header: [column('科室', 'sales_dept', { canOperate: true }), ...inBases],
      subitem: lines,
      heji: sumOf(lines),
    }),
    inventorydetailurl: ({ value }) => ({
      header: [column('客户', 'customer', { canOperate: true }), ...inBases],
      subitem: stockOf(customers, 'customer', { sales_dept: value('sales_dept') }),
      heji: {},
    }),
    inventoryorderurl: ({ value }) => ({
      header: [
        ...[column('订单号', 'orderNo'), column('客户', 'customer'), column('基地', 'base')],
        column('樘数', 'doors'),
      ],
      subitem: bases.map((base, index) => ({
        orderNo: `DD2027030${index + 1}`,
        customer: value('customer'),
        base,
        doors: 12 + 5 * index,
      })),
    }),
    inventoryExcelOut_url: ({ value }) =>
      spreadsheet([['日期', value('date')], ...lines.map((line) => Object.values(line))]),
  };
});
