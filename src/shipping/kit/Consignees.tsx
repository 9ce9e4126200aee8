import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { Fields, type Field } from '@/ui/Fields';
import { FoldToggle } from '@/ui/FoldCard';

interface ConsigneesProps<Consignee> {
  consignees?: readonly Consignee[] | null;
  fieldsOf(consignee: Consignee): Field[];
  labelWidth?: number;
}

/** Who receives a delivery: the first one, until the user wants to see the others. */
export function Consignees<Consignee>({ consignees, fieldsOf, labelWidth }: ConsigneesProps<Consignee>) {
  const [isOpen, setOpen] = useState(false);
  const all = listOf(consignees);
  return (
    <View>
      {(isOpen ? all : all.slice(0, 1)).map((consignee, index) => (
        <Fields
          key={index}
          empty=""
          fields={fieldsOf(consignee)}
          labelWidth={labelWidth}
          style={[styles.consignee, index > 0 && styles.next]}
        />
      ))}
      {all.length > 1 && <FoldToggle isOpen={isOpen} onPress={() => setOpen(!isOpen)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  consignee: { paddingVertical: 8 },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
});
