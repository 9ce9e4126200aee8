import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import type { Urls } from '@/base/records';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { StockTypeSelection } from '../types';
import { optionSources } from '../optionSources';
import { ShowItem } from '../product/ShowItem';
import { amountColor } from '../product/submitted';

interface LinesProps {
  selection: StockTypeSelection;
  /** A field of the product that is looked at. */
  valueOf(field: string): string;
}

const Price = ({ title, value }: { title: string; value: unknown }) => (
  <ShowItem label={`${title}:`} value={`￥${value ?? ''}`} fontColor={amountColor} />
);

/** How the goods are sold. */
export const SaleLines = ({ selection, valueOf }: LinesProps) => (
  <>
    <ShowItem label="销售模式:" value={selection.sales_mode} />
    <ShowItem label="经手人:" value={selection.handled_by} />
    <ShowItem label="提货方式:" value={selection.deliver_method} />
    <Price title="仓储收入" value={valueOf('allot_fee')} />
    <Price title="欠费额" value={selection.owe_fee} />
    <Price title="销售价格" value={valueOf('sale_price')} />
    <Price title="期初价格" value={valueOf('qc_price')} />
    <ShowItem label="客户:" value={selection.customer_name} style={styles.wide} />
    <ShowItem label="销售方式:" value={selection.is_invoice} style={styles.wide} />
  </>
);

/** Where the goods go to or come from. */
export const MoveLines = ({ selection, valueOf }: LinesProps) => (
  <>
    <Price title="期初价格" value={valueOf('qc_price')} />
    <ShowItem label="部门:" value={selection.customer_name} />
  </>
);

interface PositionLinesProps extends LinesProps {
  urls?: Urls;
  onPosition(position: string): void;
}

/** Where the goods lie, and where they are put. */
export const PositionLines = ({ selection, valueOf, urls, onPosition }: PositionLinesProps) => (
  <>
    <ShowItem label="原仓位:" value={valueOf('position_code')} />
    <MenuTriggerView
      {...optionSources.positions(urls)}
      label="value"
      currentValue={selection.position_code}
      onSelect={(_, position) => onPosition(position)}
      style={styles.choice}
    >
      <Text style={text.label}>仓位:</Text>
      <Text style={[styles.chosen, !selection.position_code && { color: colours.hint }]}>
        {selection.position_code || '请选择仓位'}
      </Text>
      <IconFont name="sanjiaoxingxia" size={Size(10)} color={colours.blue} />
    </MenuTriggerView>
  </>
);

interface CountLinesProps extends PositionLinesProps {
  sdate: string;
  edate: string;
  onDate(field: 'sdate' | 'edate'): void;
}

/** What is counted in a stocktaking, and where. */
export function CountLines({ sdate, edate, onDate, ...lines }: CountLinesProps) {
  const day = (title: string, field: 'sdate' | 'edate', value: string) => (
    <Touch onPress={() => onDate(field)} style={styles.choice}>
      <Text style={text.label}>{title}:</Text>
      <Text style={[styles.chosen, !value && { color: colours.hint }]}>{value || '请选择'}</Text>
      <IconFont name="bianji" size={Size(14)} color={colours.blue} />
    </Touch>
  );
  return (
    <>
      {day('开始日期', 'sdate', sdate)}
      {day('结束日期', 'edate', edate)}
      <Price title="期初价格" value={lines.valueOf('qc_price')} />
      <PositionLines {...lines} />
    </>
  );
}

const styles = StyleSheet.create({
  wide: { width: '100%' },
  choice: { flexDirection: 'row', alignItems: 'center', width: '50%', minHeight: 40, paddingRight: 8 },
  chosen: { ...text.value, flexShrink: 1, paddingHorizontal: 5 },
});
