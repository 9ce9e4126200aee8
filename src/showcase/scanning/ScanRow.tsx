import { StyleSheet, Text, View } from 'react-native';
import type { Scan, ScanFate } from '@/scan';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';

export interface Door {
  type: string;
  name: string;
}

const fates: Record<ScanFate, string> = {
  stored: '匹配成功',
  known: '匹配成功',
  noProduct: '匹配失败',
  failed: '查询失败',
  notLoggedIn: '需要登录',
  notStored: '未保存',
  twice: '已经录入过',
  tooShort: '位数错误',
  malformed: '格式错误',
  removed: '已移除',
  notRemoved: '未移除',
  notThere: '暂无此记录',
};

interface ScanRowProps {
  scan: Scan<Door, boolean>;
  onRetry(): void;
}

export const ScanRow = ({ scan: { code, outcome }, onRetry }: ScanRowProps) => (
  <View style={[basestyle.item_space_between_row, styles.row]}>
    <View style={styles.code}>
      <Text style={text.value}>{code}</Text>
      {outcome?.product && <Text style={text.note}>{outcome.product.name}</Text>}
    </View>
    <Text style={[text.note, outcome?.product && { color: colours.green }]}>
      {outcome ? fates[outcome.fate] : '查询中…'}
    </Text>
    {outcome?.fate === 'failed' && <RowButton text="重试" onPress={onRetry} />}
  </View>
);

const styles = StyleSheet.create({
  row: { gap: 10, minHeight: 48, marginBottom: 1, paddingHorizontal: 12, backgroundColor: colours.white },
  code: { flex: 1, minWidth: 0 },
});
