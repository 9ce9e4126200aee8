import { StyleSheet, Text, View } from 'react-native';
import type { Urls } from '@/base/records';
import type { Option } from '@/kit/options';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';
import { optionSources } from '../optionSources';
import { OptionField } from '../OptionField';

/** Whom the goods of a group are for, who handles them and where they are put: options, or the texts of the server. */
export interface GroupInfo {
  customer?: Option;
  handled_by?: Option;
  position_code?: Option;
}

/** Each of the goods goes where it is meant to go. */
const noPosition = { label: '不指定', value: '' };

const fields = [
  { field: 'customer', title: '客户姓名', source: optionSources.customers },
  { field: 'handled_by', title: '经手人', source: optionSources.handlers },
  { field: 'position_code', title: '仓位', source: optionSources.positions },
] as const;

interface GroupBarProps {
  info: GroupInfo;
  urls?: Urls;
  /** The goods belong to the customer already. */
  isCustomerFixed?: boolean;
  onChange(chosen: GroupInfo): void;
  onSave(): void;
}

export const GroupBar = ({ info, urls, isCustomerFixed, onChange, onSave }: GroupBarProps) => (
  <View style={styles.bar}>
    {fields.map(({ field, title, source }) => (
      <View key={field} style={styles.field}>
        <Text style={text.note}>{title}</Text>
        <OptionField
          source={{
            ...source(urls),
            disabled: field === 'customer' && isCustomerFixed,
            defaultHeadData: field === 'position_code' ? [noPosition] : undefined,
          }}
          value={info[field]}
          placeholder={`选择${title}`}
          onSelect={(option) => onChange({ [field]: option })}
        />
      </View>
    ))}
    <RowButton text="保存" filled delayPressOut={500} onPressOut={onSave} />
  </View>
);

const styles = StyleSheet.create({
  bar: { ...basestyle.horizontal, gap: 8, padding: 10, backgroundColor: colours.white },
  field: { flex: 1, minWidth: 0 },
});
