import { TextInput } from 'react-native';
import { colours } from '@/ui/colours';
import { InputSelectRow, type HistoryInput } from '@/ui/form/InputSelectRow';
import { FieldRow, fieldStyles, RowEnd } from '@/workflow/parts';

/** Who paid: a name that the user types, or one of those who have paid before. */
export class PayerField extends InputSelectRow {
  protected override renderFace(input: HistoryInput) {
    const { title, hint, required } = this.props;
    return (
      <FieldRow item={{ title, notRequired: !required }}>
        <TextInput
          {...input}
          placeholder={hint}
          placeholderTextColor={colours.faint}
          maxLength={128}
          underlineColorAndroid="transparent"
          style={[fieldStyles.value, fieldStyles.input]}
        />
        <RowEnd />
      </FieldRow>
    );
  }
}
