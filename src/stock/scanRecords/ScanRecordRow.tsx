import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { ProductAttr } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import { parseProductContent } from '../cache/product';
import { columns, frame, pattern } from '../product/columns';
import { DepartmentLine } from '../product/DepartmentLine';
import { amountColor, conditions, fittings } from '../product/submitted';
import type { ScanRecord } from './records';

const header = columns('dealer', ...pattern, '门框', ...frame, ...fittings, ...conditions);

const outcomes = {
  1: { title: '匹配成功', color: '#10DBDD' },
  0: { title: '匹配失败', color: amountColor },
  '-1': { title: '查询失败', color: amountColor },
};

export function ScanRecordRow({ record }: { record: ScanRecord }) {
  const { scan, time, issuccess, countent } = record;
  const outcome = issuccess === null ? undefined : outcomes[issuccess];
  const product = parseProductContent(countent) ?? {};
  return (
    <View style={styles.card}>
      <View style={basestyle.item_space_between_row}>
        <Text selectable style={text.heading}>
          {scan}
        </Text>
        {outcome && (
          <Text style={[basestyle.dynamicText, { backgroundColor: outcome.color }]}>{outcome.title}</Text>
        )}
      </View>
      <Text style={text.note}>{time}</Text>
      {issuccess === 1 && (
        <>
          <DepartmentLine product={product} />
          <ProductAttr header={header} rowData={product} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 4, marginBottom: 10, padding: 12 },
});
