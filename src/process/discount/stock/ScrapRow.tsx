import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { getVlaue, RowActionButtons, type RowAction } from '@/workflow/parts';
import { rowColor } from './statusStyles';
import type { StockScrap } from './stockScrap';

interface PersonCellProps {
  /** One or two characters. */
  role: string;
  name: unknown;
  phone?: string;
}

const PersonCell = ({ role, name, phone }: PersonCellProps) => (
  <View style={styles.person}>
    <Text style={[text.note, styles.role]}>{role}</Text>
    <View style={styles.words}>
      <Text numberOfLines={1} style={text.heading}>
        {getVlaue(name)}
      </Text>
      <Text numberOfLines={1} style={text.note}>
        {phone}
      </Text>
    </View>
  </View>
);

interface ScrapRowProps {
  form: StockScrap;
  statusName: string;
  actions: RowAction[];
  onPress(): void;
}

/** An application in its list: who wants what scrapped, and how it stands. */
export const ScrapRow = ({ form, statusName, actions, onPress }: ScrapRowProps) => {
  const color = rowColor(form.status);
  return (
    <Touch holdsButtons onPress={onPress} style={styles.card}>
      <View style={styles.body}>
        <View style={styles.line}>
          <IconFont name="feiyongmingxi" size={Size(16)} color={colours.label} />
          <Text style={[text.heading, styles.words]}>处理原因：{getVlaue(form.scrapReason)}</Text>
        </View>
        <View style={styles.line}>
          <PersonCell role="申请" name={form.applyUser} phone={form.applierPhone} />
          <View style={styles.status}>
            <IconFont name="xiangyou" size={Size(16)} color={color} />
            <Text style={[text.note, { color }]}>{statusName}</Text>
          </View>
          <PersonCell role="处理" name={form.handler} phone={form.handlerPhone} />
        </View>
        <Fields
          columns={2}
          fields={[
            ['处理方式', getVlaue(form.handleWay)],
            ['处理收入', `￥${form.handlerInCome ?? ''}`],
          ]}
        />
        <Text numberOfLines={2} style={text.value}>
          <Text style={text.label}>原因说明：</Text>
          {form.description}
        </Text>
        <Fields fields={[['申请时间', form.applyDate]]} />
      </View>
      <RowActionButtons actions={actions} />
    </Touch>
  );
};

const styles = StyleSheet.create({
  card: { ...basestyle.card, marginBottom: 10, overflow: 'hidden' },
  body: { gap: 8, padding: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  person: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    padding: 6,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: colours.outline,
  },
  // Its characters stand below each other.
  role: { width: Size(13) },
  words: { flex: 1, minWidth: 0 },
  status: { alignItems: 'center', maxWidth: 64 },
});
