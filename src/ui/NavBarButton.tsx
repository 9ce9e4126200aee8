import type { ReactNode } from 'react';
import {
  Image,
  StyleSheet,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from './colours';
import { EvenText } from './EvenText';
import { IconFont } from './IconFont';
import type { GlyphName } from './icons/glyphs';
import { Touch } from './press/Touch';

const minWidth = 40;
const padding = 10;
const gap = 3;
const imageSize = 28;

/** A button of a top bar: an icon, a text, or both. */
export interface NavBarButton {
  buttonTitle?: string;
  buttonIcon?: ImageSourcePropType;
  iconName?: GlyphName;
  renderIcon?(): ReactNode;
  iconSize?: number;
  /** The colour of icon and text. */
  buttonTitleColor?: string;
  buttonTitleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  onButtonPress?(): void;
}

export const hasFace = ({ buttonTitle, buttonIcon, iconName, renderIcon }: NavBarButton) =>
  Boolean(buttonTitle || buttonIcon || iconName || renderIcon);

/** What a button needs to show an icon and four characters a line. */
export const leastWidth = ({ buttonTitle, iconSize = Size(18), ...icon }: NavBarButton) => {
  const face = icon.buttonIcon ? imageSize : hasFace(icon) ? iconSize : 0;
  const text = buttonTitle ? gap + Size(14) * Math.min(buttonTitle.length, 4) : 0;
  return Math.max(minWidth, Math.ceil(2 * padding + face + text));
};

/** What a screen reader says of glyphs that stand without a text. */
const labels: Partial<Record<GlyphName, string>> = {
  return: '返回',
  search: '搜索',
  share: '分享',
  gengduo: '更多',
  gengduo3: '更多',
  'add-to': '添加',
  'plus-circle': '添加',
  'plus-square': '添加',
  icontianjia01: '添加',
  'r-cancel': '取消',
  chemistry: '筛选',
  scan: '扫一扫',
  'installation-technique': '设置',
  jieshou: '保存',
  bofang: '播放',
  zanting: '暂停',
};

/** Without an action it only stands there. */
export const BarButton = ({
  buttonTitle,
  buttonIcon,
  iconName,
  renderIcon,
  iconSize = Size(18),
  buttonTitleColor = colours.white,
  buttonTitleStyle,
  style,
  onButtonPress,
}: NavBarButton) => {
  const renderedIcon = () => {
    if (buttonIcon) return <Image source={buttonIcon} style={styles.image} resizeMode="contain" />;
    if (iconName) return <IconFont name={iconName} size={iconSize} color={buttonTitleColor} />;
    return renderIcon?.();
  };
  return (
    <Touch
      style={[styles.button, style]}
      disabled={!onButtonPress}
      onPress={() => onButtonPress?.()}
      aria-label={iconName && labels[iconName]}
    >
      {renderedIcon()}
      {buttonTitle ? (
        <EvenText numberOfLines={2} style={[styles.title, { color: buttonTitleColor }, buttonTitleStyle]}>
          {buttonTitle}
        </EvenText>
      ) : null}
    </Touch>
  );
};

const styles = StyleSheet.create({
  button: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    minWidth,
    minHeight: 44,
    paddingHorizontal: padding,
  },
  image: { width: imageSize, height: imageSize },
  title: { flexShrink: 1, fontSize: Size(14), lineHeight: Size(18) },
});
