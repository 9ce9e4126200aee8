import type { TextStyle } from 'react-native';
import { Text } from 'react-native';
import { dial } from '@/kit/dial';
import { PagedList } from '@/kit/PagedList';
import { IconFont } from '@/ui/IconFont';
import { Screen } from '@/ui/screen/Screen';
import type { TableRow } from '@/ui/table/columns';
import { PagedTable, type TablePage } from '@/ui/table/PagedTable';
import { tokenInQuery } from '../OrderApi';
import type { OrderRouteTable } from '../records';

const widths = { telephone: 120, createDate: 135, materialPlanDate: 110, materialDetails: 120 };

export interface MaterialSupplyParams {
  urls: OrderRouteTable;
  orderNo: string;
  xiangci: number | string;
}

/** The materials that an order line waits for. */
export class MaterialSupplyStatus extends Screen<MaterialSupplyParams> {
  override title = '订单材料供应状况信息';
  protected override backend = 'order' as const;
  private readonly list = this.uses(
    new PagedList<TableRow, {}, TablePage | null>({
      size: 40,
      load: ({ page, pagesize: rows }) => {
        const { orderNo: orderNumber, xiangci: orderItem } = this.params;
        return this.api.post('material_query', { page, rows, orderNumber, orderItem }, tokenInQuery);
      },
      onFailure: this.tell,
    }),
  );

  protected override opened() {
    void this.list.reload();
  }

  private formatValue = (row: TableRow, field: string, style: TextStyle) => {
    if (field === 'telephone' && row.telephone) {
      return (
        <Text style={style}>
          {row.telephone}
          {'\u00a0'}
          <IconFont name="phone-call-outline" size={13} color="#58A0FF" />
        </Text>
      );
    }
    if (field === 'isSatisfyName' && row.isSatisfyName === '否') {
      return <Text style={[style, { color: '#FFA74A' }]}>{row.isSatisfyName}</Text>;
    }
    return row[field];
  };

  protected override renderContent() {
    return (
      <PagedTable
        list={this.list}
        onRefresh={() => void this.busy.during(this.list.reload(), '刷新中')}
        width={90}
        labelWidth={widths}
        numberOfLines={4}
        headBgColor="#E8EDF4"
        headTextStyle={{ color: '#1C2838' }}
        bgLightColor="#F8FAFC"
        borderColor="#E6EBF0"
        textStyle={{ color: '#5A6984' }}
        formatValue={this.formatValue}
        pressFiled={['telephone']}
        hightPress={({ telephone }) => telephone && dial(telephone)}
      />
    );
  }
}
