/*
 * Wraps PopupSelect in the look that the selects share. Colour, icon and text style come after the
 * caller's props and win over them, while the caller's own style comes last and can change the
 * field.
 */
import { StyleSheet } from 'react-native';
import { colours } from '@/ui/colours';
import { PopupSelect, type PopupSelectProps } from '@/ui/popups/PopupSelect';
import { text } from '@/ui/text';

/** One of the narrow selects above the achievements. */
export const FilterSelect = (props: PopupSelectProps) => (
  <PopupSelect
    {...props}
    placeholderColor={colours.label}
    rightIcon={{ name: 'sanjiaoxingxia', size: 10, color: colours.faint }}
    contentStyle={styles.text}
    style={[styles.field, props.style]}
  />
);

/**
 * With minWidth 0 a field may become narrower than its text.
 */
const styles = StyleSheet.create({
  field: { flex: 1, minWidth: 0, gap: 2, justifyContent: 'center' },
  text: {
    ...text.note,
    flexGrow: 0,
    flexShrink: 1,
    flexBasis: 'auto',
    color: colours.ink,
    textAlign: 'center',
  },
});
