import { StyleSheet, Text, View } from 'react-native';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { text } from '@/ui/text';
import {
  FormItemType,
  getVlaue,
  ProcessDetailView,
  type FieldValues,
  type WorkflowTemplateField,
} from '@/workflow/parts';
import { attributes, type AttributeForm, type Constraints } from './attributes';

const lists = ['lbConstraintList', 'lbLbCodeConf', 'lbLbConstraintList'];

const ConstraintPairs = ({ title, value }: { title: string; value?: Partial<Constraints> | null }) => (
  <View style={styles.list}>
    <Text style={text.heading}>{title}</Text>
    {listOf(value?.data).map((line, index) => (
      <Fields
        key={index}
        columns={2}
        fields={listOf(value?.header).map(({ headerName, field }) => [headerName, getVlaue(line[field])])}
        style={index > 0 && styles.next}
      />
    ))}
  </View>
);

export class ApplyAttributeDetail extends ProcessDetailView<AttributeForm> {
  protected override readonly process = attributes;

  protected override buildObj(field: WorkflowTemplateField, values: FieldValues) {
    const item = super.buildObj(field, values);
    const { showColumn, dataBlock, fieldName = '' } = field;
    if (!item || !lists.includes(showColumn)) return item;
    const value = values[showColumn] as Constraints | null;
    const renderView = () => <ConstraintPairs title={dataBlock || fieldName} value={value} />;
    return { ...item, type: FormItemType.line, renderView };
  }
}

const styles = StyleSheet.create({
  list: { gap: 8, paddingVertical: 6 },
  next: { paddingTop: 8, borderTopWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
});
