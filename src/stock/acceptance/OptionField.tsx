import { StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { optionText, type Option } from '@/kit/options';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { MenuTriggerView, type MenuTriggerViewProps } from '@/ui/popups/MenuTriggerView';
import { text } from '@/ui/text';

interface OptionFieldProps {
  source: Partial<MenuTriggerViewProps>;
  /** An option, or its text. */
  value?: Option;
  placeholder: string;
  onSelect(option: any): void;
}

/** Shows one option of a list of the server, and opens the list. */
export function OptionField({ source, value, placeholder, onSelect }: OptionFieldProps) {
  const chosen = optionText(value, source);
  return (
    <MenuTriggerView
      {...source}
      currentValue={value}
      onSelect={onSelect}
      placeholderSearch="搜索"
      closeClearFilter
      ContextMenuStyle={styles.menu}
      style={styles.field}
    >
      <Text numberOfLines={1} style={[styles.text, !chosen && { color: colours.faint }]}>
        {chosen || placeholder}
      </Text>
      <IconFont name="sanjiaoxingxia" size={Size(10)} color={colours.faint} />
    </MenuTriggerView>
  );
}

const styles = StyleSheet.create({
  menu: { width: 220 },
  field: { ...basestyle.horizontal, gap: 2, minHeight: 40 },
  text: { ...text.value, flex: 1 },
});
