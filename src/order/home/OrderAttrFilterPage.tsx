import { StyleSheet, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { tokenInQuery } from '@/kit/Api';
import { drawLoadable } from '@/ui/drawLoadable';
import { RetryView } from '@/ui/RetryView';
import { Screen } from '@/ui/screen/Screen';
import type { OrderRouteTable, Role } from '../records';
import { OrderAttrFilterRow, type FilterClass, type FilterValue } from './OrderAttrFilterRow';

interface AttrFilterParams {
  urls: OrderRouteTable;
  roleType: Role;
  /** The code of the door type. */
  doorType: string;
}

interface AttrFilterState {
  /** The chosen values by column. */
  selectData: Record<string, FilterValue | undefined>;
  /** Rises with every reset: the rows begin anew with it. */
  turn: number;
}

/** The attributes of one door type by which its orders are found. */
export class OrderAttrFilterPage extends Screen<AttrFilterParams, AttrFilterState> {
  protected override backend = 'order' as const;
  override state: AttrFilterState = { selectData: {}, turn: 0 };
  private readonly typeData = this.loads<FilterClass[]>(() =>
    this.api.get('attri_list', { doorType: this.params.doorType.toUpperCase() }, tokenInQuery),
  );

  /** The names of the chosen values, by column. */
  getSelectAttr = (): Record<string, string> =>
    Object.fromEntries(
      Object.entries(this.state.selectData).flatMap(([column, value]) =>
        isDataValid(value?.attri_name) ? [[column, value.attri_name]] : [],
      ),
    );

  reSet = () => this.setState(({ turn }) => ({ selectData: {}, turn: turn + 1 }));

  private select = ({ order_column_name }: FilterClass, value?: FilterValue) =>
    this.setState(({ selectData }) => ({ selectData: { ...selectData, [order_column_name]: value } }));

  protected override pageStyle() {
    return styles.page;
  }

  protected override renderContent() {
    const { selectData, turn } = this.state;
    return drawLoadable(
      this.typeData,
      (typeData) => (
        <View key={turn} style={styles.rows}>
          {typeData.map((typeRow) => (
            <OrderAttrFilterRow
              key={typeRow.order_column_name}
              roleType={this.params.roleType}
              typeRow={typeRow}
              selected={selectData[typeRow.order_column_name]}
              onSelect={this.select}
            />
          ))}
        </View>
      ),
      () => <RetryView text="暂无可筛选数据" onRetry={() => void this.typeData.reload()} />,
    );
  }
}

const styles = StyleSheet.create({
  page: { minHeight: 140, paddingTop: 18, backgroundColor: 'transparent' },
  rows: { gap: 16 },
});
