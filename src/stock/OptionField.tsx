import { useState, type ReactNode } from 'react';
import { StyleSheet, Text, type StyleProp, type ViewStyle } from 'react-native';
import { Size } from '@/base/constStr';
import type { Values } from '@/base/net/address';
import { optionId, optionText, type Option } from '@/kit/options';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { MenuTriggerView, type MenuTriggerViewProps } from '@/ui/popups/MenuTriggerView';
import { requestOptions } from '@/ui/popups/requestOptions';
import { text } from '@/ui/text';

interface OptionFieldProps {
  /** One of `optionSources`, or options of its own. */
  source?: Partial<MenuTriggerViewProps>;
  /** An option, or what is stored of it. */
  value?: Option;
  placeholder?: string;
  onSelect(option: any): void;
  style?: StyleProp<ViewStyle>;
  /** Stands in place of the chosen option. */
  children?: ReactNode;
}

/** Shows the chosen one of several options, and opens them. A stored value reads as its option does once that is known. */
export function OptionField({
  source = {},
  value,
  placeholder,
  onSelect,
  style,
  children,
}: OptionFieldProps) {
  const keys = { label: source.label, selectLabel: source.valueLabel };
  const [known, setKnown] = useState<Option[]>([]);
  const request = (url: string, fields: Values) => {
    const reply = requestOptions(url, fields, {});
    void reply.then((outcome) => outcome.ok && Array.isArray(outcome.data) && setKnown(outcome.data));
    return reply;
  };
  const chosen = known.find((option) => optionId(option, keys) === optionId(value, keys)) ?? value;
  const shown = optionText(chosen, keys);
  return (
    <MenuTriggerView
      {...source}
      request={request}
      currentValue={value}
      onSelect={onSelect}
      closeClearFilter
      style={[styles.field, style]}
    >
      {children || (
        <Text numberOfLines={1} style={[styles.text, !shown && { color: colours.faint }]}>
          {shown || placeholder}
        </Text>
      )}
      <IconFont name="sanjiaoxingxia" size={Size(10)} color={colours.faint} />
    </MenuTriggerView>
  );
}

const styles = StyleSheet.create({
  field: { ...basestyle.horizontal, gap: 2, minHeight: 40 },
  text: { ...text.value, flex: 1, minWidth: 0 },
});
