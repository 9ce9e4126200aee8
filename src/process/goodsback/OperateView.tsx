import { StyleSheet, Text, View } from 'react-native';
import { colours, linkColor } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { PopupTrigger } from '@/ui/overlay/PopupTrigger';
import { MenuOption, optionHeight, OptionText } from '@/ui/popups/MenuOption';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { RowAction } from '@/workflow/parts';

const Rule = () => <View style={styles.rule} />;

const TextButton = ({ title, color = linkColor(), onPress }: RowAction) => (
  <Touch onPress={onPress} hitSlop={{ top: 10, bottom: 10 }} style={styles.button}>
    <Text style={[text.note, { color }]}>{title}</Text>
  </Touch>
);

/** What can be done with an application, the first from the right. Where it is more than two, the others hide. */
export const OperateView = ({ btns }: { btns: RowAction[] }) => {
  const [first, ...others] = btns;
  if (!first) return null;
  return (
    <View style={styles.row}>
      <TextButton {...first} />
      {others.length > 0 && <Rule />}
      {others.length === 1 ? (
        <TextButton {...others[0]!} />
      ) : (
        others.length > 1 && (
          <PopupTrigger
            aria-label="更多操作"
            style={styles.more}
            popupStyle={styles.menu}
            popupHeight={others.length * optionHeight}
            renderPopup={() =>
              others.map(({ title, onPress }) => (
                <MenuOption key={title} onSelect={onPress}>
                  <OptionText text={title} />
                </MenuOption>
              ))
            }
          >
            <IconFont name="gengduo" size={16} color={colours.label} />
          </PopupTrigger>
        )
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row-reverse', alignItems: 'center' },
  button: { paddingHorizontal: 8, paddingVertical: 4 },
  rule: { width: StyleSheet.hairlineWidth, height: 12, backgroundColor: '#D4DBE3' },
  more: { paddingHorizontal: 8, paddingVertical: 6 },
  menu: { width: 110, marginLeft: -60 },
});
