import type { TextStyle } from 'react-native';
import { Text } from 'react-native';
import { tokenInQuery } from '@/kit/Api';
import { dial } from '@/kit/dial';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { TableScreen } from '@/ui/screen/TableScreen';
import type { TableRow } from '@/ui/table/columns';
import type { OrderRouteTable } from '../records';

const widths = { telephone: 120, createDate: 135, materialPlanDate: 110, materialDetails: 120 };

export interface MaterialSupplyParams {
  urls: OrderRouteTable;
  orderNo: string;
  xiangci: number | string;
}

/** The materials that an order line waits for. */
export class MaterialSupplyStatus extends TableScreen<TableRow, MaterialSupplyParams> {
  override title = '订单材料供应状况信息';
  protected override backend = 'order' as const;

  list = this.paged({
    size: 40,
    load: ({ page, pagesize: rows }) => {
      const { orderNo: orderNumber, xiangci: orderItem } = this.params;
      return this.api.post('material_query', { page, rows, orderNumber, orderItem }, tokenInQuery);
    },
  });

  private formatValue = (row: TableRow, field: string, style: TextStyle) => {
    if (field === 'telephone' && row.telephone) {
      return (
        <Text style={style}>
          {row.telephone}
          {'\u00a0'}
          <IconFont name="phone-call-outline" size={13} color={colours.blue} />
        </Text>
      );
    }
    if (field === 'isSatisfyName' && row.isSatisfyName === '否') {
      return <Text style={[style, { color: colours.orange }]}>{row.isSatisfyName}</Text>;
    }
    return row[field];
  };

  protected override tableLook() {
    return {
      onRefresh: () => void this.busy.during(this.list.reload(), '刷新中'),
      width: 90,
      labelWidth: widths,
      numberOfLines: 4,
      headBgColor: '#E8EDF4',
      headTextStyle: { color: '#1C2838' },
      bgLightColor: '#F8FAFC',
      borderColor: '#E6EBF0',
      textStyle: { color: colours.label },
      formatValue: this.formatValue,
      pressFiled: ['telephone'],
      hightPress: ({ telephone }: TableRow) => telephone && dial(telephone),
    };
  }
}
