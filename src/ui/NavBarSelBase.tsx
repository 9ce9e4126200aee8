import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { optionText, type Option } from '@/kit/options';
import { basestyle } from './basestyle';
import { colours } from './colours';
import { IconFont } from './IconFont';
import type { GlyphName } from './icons/glyphs';
import { BarButton } from './NavBarButton';
import { MenuTriggerView } from './popups/MenuTriggerView';
import { Touch } from './press/Touch';
import { text } from './text';

interface NavBarSelBaseProps {
  goback?(): void;
  title?: string;
  titleStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  leftStyle?: StyleProp<ViewStyle>;
  /** The production bases to choose from. */
  baseData?: Option[] | null;
  /** Where a base holds its name. */
  label?: string;
  selBase?: Option | null;
  /** Shown in place of the chosen base; also when it is empty there is a selector. */
  baseText?: string | null;
  placeHolder?: string;
  /** The width of the selector. */
  baseWidth?: StyleProp<ViewStyle>;
  onSelect?(base: any, value: any): void;
  /** Called with a tap on a selector that has a `baseText`. */
  onShow?(): void;
  rightIcon?: GlyphName;
  rightText?: string;
  onRightPress?(): void;
}

/** A top bar with a selector of production bases. */
export const NavBarSelBase = ({
  goback,
  title,
  titleStyle,
  style,
  leftStyle,
  baseData,
  label = 'dname',
  selBase,
  baseText,
  placeHolder,
  baseWidth,
  onSelect,
  onShow,
  rightIcon,
  rightText,
  onRightPress,
}: NavBarSelBaseProps) => {
  const text = baseText || optionText(selBase, { label });
  const hasText = typeof baseText === 'string';
  const face = (
    <View style={[styles.selector, baseWidth]}>
      <Text numberOfLines={1} style={styles.base}>
        {text || placeHolder || '选择基地'}
      </Text>
      <IconFont name="drop-down" size={Size(10)} color={colours.white} />
    </View>
  );
  const show = () => hasText && onShow?.();
  const selects = Boolean(baseData) || hasText;
  return (
    <View style={[basestyle.navbarView, { backgroundColor: AppColor }, style]}>
      <View style={[styles.left, leftStyle]}>
        <BarButton iconName="return" iconSize={Size(20)} onButtonPress={goback} />
        {baseData ? (
          <MenuTriggerView
            data={baseData}
            label={label}
            currentValue={text}
            onSelect={onSelect}
            onPress={show}
            minHeight={0}
            ContextMenuStyle={styles.menu}
            style={styles.trigger}
          >
            {face}
          </MenuTriggerView>
        ) : (
          selects && (
            <Touch onPress={show} style={styles.trigger}>
              {face}
            </Touch>
          )
        )}
      </View>
      <View style={[styles.titleArea, titleStyle]}>
        <Text numberOfLines={1} style={[styles.title, !selects && styles.centred]}>
          {title}
        </Text>
      </View>
      <BarButton
        iconName={rightIcon}
        iconSize={20}
        buttonTitle={rightIcon ? undefined : rightText}
        onButtonPress={rightIcon || rightText ? onRightPress : undefined}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  // On the narrowest phone there is room for a base of four signs.
  left: { flexDirection: 'row', alignItems: 'center', maxWidth: Math.max(screenWidth / 3, 132) },
  trigger: { flexShrink: 1, height: 44, justifyContent: 'center' },
  selector: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    height: 30,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  base: { ...text.note, flexShrink: 1, color: colours.white, textAlign: 'center' },
  menu: { width: screenWidth - 30 },
  titleArea: { flex: 1, paddingHorizontal: 10 },
  title: { color: colours.white, fontSize: Size(18), lineHeight: Size(24) },
  centred: { textAlign: 'center' },
});
