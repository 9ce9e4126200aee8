import { StyleSheet, View } from 'react-native';
import { colours } from '../../colours';
import { AttachmentPicker } from '../../media/AttachmentPicker';
import type { RowProps } from '../FormRow';
import { BoxTitle, FixedRow } from '../RowFace';

export function FilesRow(props: RowProps<'files'>) {
  const { row, values, host, change } = props;
  const files = values[row.field];
  const fixed = host.readOnly || Boolean(row.locked);
  if (fixed && !files?.length) return <FixedRow {...props} />;
  return (
    <View style={styles.box}>
      <View style={styles.title}>
        <BoxTitle row={host.readOnly ? { ...row, required: false, note: '' } : row} />
      </View>
      <AttachmentPicker
        returnType="str"
        {...row.picker}
        imageArray={files}
        callback={change}
        maxLength={row.max}
        disabled={fixed}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginBottom: 1, backgroundColor: colours.white },
  // The cells bring space of their own.
  title: { marginBottom: -8, paddingHorizontal: 10, paddingTop: 10 },
});
