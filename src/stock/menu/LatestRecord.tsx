import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { OperaSubitem } from '../types';
import { RecordHead, StockRecordRow, type OperaRecordItem } from '../records/StockRecordRow';

interface LatestRecordProps {
  records: OperaRecordItem[];
  deptName?: string;
  onPress(submission: OperaSubitem): void;
  onAll(): void;
}

/** What was done last, below the menu of a store. */
export const LatestRecord = ({ records, deptName, onPress, onAll }: LatestRecordProps) =>
  records.length > 0 && (
    <View style={styles.block}>
      <RecordHead title="操作记录　" rowData={records[0]!} />
      {records.map((record, index) => (
        <StockRecordRow key={index} rowData={record} dept_name={deptName} onPress={onPress} />
      ))}
      <Touch onPress={onAll} style={styles.all}>
        <Text style={[text.value, { color: colours.link }]}>查看全部记录</Text>
      </Touch>
    </View>
  );

const styles = StyleSheet.create({
  block: { marginTop: 8 },
  all: { alignItems: 'center', justifyContent: 'center', height: 44 },
});
