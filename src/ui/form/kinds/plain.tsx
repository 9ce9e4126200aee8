import { StyleSheet, Text } from 'react-native';
import { OnOffSwitch } from '../../press/OnOffSwitch';
import { ASListRow } from '../../rows/ASListRow';
import { text } from '../../text';
import type { RowProps } from '../FormRow';
import { RowFace } from '../RowFace';
import { textOf } from '../texts';

export const SwitchRow = ({ row, values, change }: RowProps<'switch'>) => (
  <RowFace row={row}>
    <OnOffSwitch
      value={Boolean(values[row.field])}
      onValueChange={change}
      accessibilityLabel={row.title}
      style={styles.switch}
    />
  </RowFace>
);

export const PickRow = ({ row, values }: RowProps<'pick'>) => (
  <RowFace row={row} showType="onPress" isHasRightIcon content={textOf(row, values)} onPress={row.pick} />
);

export const ShowRow = ({ row }: RowProps<'show'>) => <ASListRow title={row.title} content={row.text} />;

export const HeadingRow = ({ row }: RowProps<'heading'>) => (
  <Text style={[text.heading, styles.heading]}>{row.title}</Text>
);

export const OwnRow = ({ row, sheet }: RowProps<'own'>) => row.render((changes) => sheet.set(changes));

const styles = StyleSheet.create({
  switch: { alignSelf: 'flex-end', marginRight: 10 },
  heading: { paddingHorizontal: 10, paddingTop: 16, paddingBottom: 8 },
});
