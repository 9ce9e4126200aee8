/*
 * Shows one report about a customer or an order as a paged table, where pressing an order number
 * calls the openOrder handed in. What the report is about comes as subject, whose single member
 * goes straight into the query.
 */
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { TableScreen } from '@/ui/screen/TableScreen';
import type { TableRow } from '@/ui/table/columns';
import type { Id } from '../records';

interface ReportParams {
  status?: Id;
  /** The customer or the order that the report is about. */
  subject: { customerNo: string } | { orderNo: string };
  openOrder(orderNo: string): void;
}

/**
 * Columns named here have their own width; tableLook gives 60 for the others.
 */
const widths = {
  orderNo: 150,
  orderItem: 50,
  quantity: 55,
  signedTime: 95,
  storageTime: 95,
  productTime: 95,
};

/** One report. Its order numbers lead to their orders. */
export class ReportTableTab extends TableScreen<TableRow, ReportParams> {
  protected override backend = 'customer' as const;

  list = this.paged({
    size: 20,
    load: ({ page, pagesize: pageSize }) => {
      const { status, subject } = this.params;
      // Spread into the values, subject adds either customerNo or orderNo, so one call serves both
      // kinds of report.
      return this.api.get('reportCollect', { status, page, pageSize, ...subject });
    },
  });

  protected override tableLook() {
    return {
      bgStyle: panel,
      width: 60,
      labelWidth: widths,
      autoWidth: this.columns().length < 5,
      headBgColor: colours.white,
      borderColor: '#EDF1F7',
      bgLightColor: '#F7F9FC',
      hideOrientation: true,
      disabledRowPress: true,
      pressFiled: ['orderNo'],
      hightLabel: [{ field: 'orderNo', style: link }],
      // A row without an order number opens nothing.
      hightPress: ({ orderNo }: TableRow) => orderNo && this.params.openOrder(orderNo),
    };
  }
}

/**
 * Stands below the class, which is fine because tableLook reads it only when it is called, after
 * the module has loaded.
 */
const panel = { ...basestyle.card, marginVertical: 10, overflow: 'hidden' } as const;
const link = { color: colours.blue, textDecorationLine: 'underline' } as const;
