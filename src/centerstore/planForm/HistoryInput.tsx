import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import type { Option } from '@/kit/options';
import { IconFont } from '@/ui/IconFont';
import { requiredMark } from '@/ui/marks/requiredMark';
import { HistoryMenu } from '@/ui/popups/HistoryMenu';
import { ASListRow } from '@/ui/rows/ASListRow';

interface HistoryInputProps<Item extends Option> extends Omit<
  ComponentProps<typeof HistoryMenu<Item>>,
  'children'
> {
  title: string;
  hint: string;
  value: string;
  onChangeText(text: string): void;
  required?: boolean;
  multiline?: boolean;
}

/** A row to type into, with what was typed before behind its arrow. */
export const HistoryInput = <Item extends Option>({
  title,
  hint,
  value,
  onChangeText,
  required,
  multiline,
  disabled,
  ...menu
}: HistoryInputProps<Item>) => (
  <ASListRow
    title={title}
    subTitle={required ? requiredMark : undefined}
    showType={disabled ? 'text' : 'input'}
    placeholder={hint}
    content={value}
    {...(!disabled && { value, onChangeText })}
    {...(multiline && { multiline, contentStyle: styles.long })}
    renderRightIcon={
      disabled
        ? undefined
        : () => (
            <HistoryMenu {...menu} showSearchBox ContextMenuStyle={styles.menu} style={styles.arrow}>
              <View aria-label={`用过的${title}`}>
                <IconFont name="return-01" size={Size(14)} color="#999" />
              </View>
            </HistoryMenu>
          )
    }
  />
);

const styles = StyleSheet.create({
  long: { maxHeight: 200, marginRight: 10, color: '#000' },
  arrow: { alignItems: 'flex-end', justifyContent: 'center', width: 32, height: 44, marginLeft: -18 },
  menu: { marginLeft: 10, width: screenWidth - 20 },
});
