import { Component, isValidElement, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import {
  isIOS,
  isIphoneX,
  navheight,
  navTop,
  screenHeight,
  screenWidth,
  Size,
  StatusBarHeight,
} from '@/base/constStr';
import { getOrientation, onOrientation, type Orientation } from '@/base/platform/orientation';
import { AppColor } from '@/base/theme';
import { colours } from './colours';
import { EvenText } from './EvenText';
import type { GlyphName } from './icons/glyphs';
import { looksSame } from './looksSame';
import { BarButton, hasFace, leastWidth, type NavBarButton } from './NavBarButton';
import { Touch } from './press/Touch';

export interface NavBarProps {
  title?: string;
  titleColor?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Stands behind the text of the title. */
  titleIcon?: ReactNode;
  onTitlePress?(): void;
  selectable?: boolean;
  /** In portrait, with the inset of the status bar. */
  height?: number;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  leftIconName?: GlyphName;
  leftButtonIcon?: ImageSourcePropType;
  renderLeftIcon?(): ReactNode;
  leftButtonTitle?: string;
  leftButtonTitleColor?: string;
  leftButtonTitleStyle?: StyleProp<TextStyle>;
  leftStyle?: StyleProp<ViewStyle>;
  onLeftButtonPress?(): void;
  rightButtonTitle?: string;
  rightButtonTitleColor?: string;
  rightIconName?: GlyphName;
  rightButtonIcon?: ImageSourcePropType;
  renderRightIcon?(): ReactNode;
  rightIconSize?: number;
  rightButtonStyle?: StyleProp<TextStyle>;
  onRightButtonPress?(): void;
  /** Several right buttons in place of the single one. */
  rightBtns?: NavBarButton[] | null;
  rightStyle?: StyleProp<ViewStyle>;
  /** Draws the whole right side. */
  renderRight?(): ReactNode;
  /** An element in place of title and buttons. */
  children?: ReactNode;
}

/** What the bar loses of its inset when the phone lies on its side. */
const landscapeInset = isIOS ? (isIphoneX ? 40 : 20) : Math.max(StatusBarHeight - 12, 0);

const whites = ['#fff', '#ffffff', 'white', '#FFF', '#FFFFFF'];
const readable = (color: string, background: string) =>
  whites.includes(background) && whites.includes(color) ? '#000' : color;

/** The top bar of a screen. It redraws only when something that shows has changed. */
export class NavBar extends Component<NavBarProps, { orientation: Orientation }> {
  override state = { orientation: 'PORTRAIT' as Orientation };
  private stopListening = () => {};
  private drawnColor = '';

  override componentDidMount() {
    this.stopListening = onOrientation(this.turned);
    void getOrientation().then(this.turned);
  }

  override shouldComponentUpdate(next: NavBarProps, state: { orientation: Orientation }) {
    return (
      state !== this.state ||
      // What it draws may have changed, although the function is the same.
      Boolean(next.renderRight) ||
      !looksSame(this.props, next) ||
      this.drawnColor !== this.backgroundOf(next)
    );
  }

  override componentWillUnmount() {
    this.stopListening();
  }

  private turned = (orientation: Orientation) => {
    if (orientation !== this.state.orientation) this.setState({ orientation });
  };

  private backgroundOf = ({ backgroundColor }: NavBarProps) => backgroundColor || AppColor;

  private get leftButton(): NavBarButton {
    const { leftButtonIcon, leftIconName, renderLeftIcon, leftButtonTitle } = this.props;
    return {
      buttonIcon: leftButtonIcon,
      iconName: leftIconName,
      renderIcon: renderLeftIcon,
      buttonTitle: leftButtonTitle,
      buttonTitleStyle: this.props.leftButtonTitleStyle,
    };
  }

  private get rightButtons(): NavBarButton[] {
    const { rightBtns, rightButtonTitle, rightIconName, rightButtonIcon, renderRightIcon } = this.props;
    const { rightIconSize: iconSize } = this.props;
    if (rightBtns?.length) return rightBtns.map((button) => ({ iconSize, ...button }));
    const single = {
      iconSize,
      buttonIcon: rightButtonIcon,
      iconName: rightIconName,
      renderIcon: renderRightIcon,
      buttonTitle: rightButtonTitle,
      buttonTitleStyle: this.props.rightButtonStyle,
      onButtonPress: this.props.onRightButtonPress,
    };
    return hasFace(single) ? [single] : [];
  }

  private renderLeft(background: string) {
    const button = this.leftButton;
    if (!hasFace(button)) return null;
    return (
      <BarButton
        {...button}
        buttonTitleColor={readable(this.props.leftButtonTitleColor ?? colours.white, background)}
        onButtonPress={() => this.props.onLeftButtonPress?.()}
      />
    );
  }

  private renderRight(background: string) {
    const { renderRight, rightButtonTitleColor = colours.white } = this.props;
    if (renderRight) return renderRight();
    return this.rightButtons.map((button, index) => (
      <BarButton
        key={index}
        {...button}
        buttonTitleColor={readable(button.buttonTitleColor ?? rightButtonTitleColor, background)}
        // The newest action counts, although a new one alone does not redraw the bar.
        onButtonPress={button.onButtonPress && (() => this.rightButtons[index]?.onButtonPress?.())}
      />
    ));
  }

  private renderParts(background: string, width: number) {
    const { title, titleIcon, titleColor = colours.white, onTitlePress } = this.props;
    // Short titles stand in the middle; a long one gives way to the buttons.
    const rightWidth = this.rightButtons.reduce((sum, button) => sum + leastWidth(button), 0);
    return (
      <>
        <View style={[styles.side, { minWidth: leastWidth(this.leftButton) }, this.props.leftStyle]}>
          {this.renderLeft(background)}
        </View>
        <Touch
          disabled={!onTitlePress}
          role={onTitlePress ? 'button' : 'heading'}
          onPress={() => this.props.onTitlePress?.()}
          style={styles.titleArea}
        >
          <EvenText
            numberOfLines={2}
            selectable={this.props.selectable}
            style={[
              styles.title,
              { maxWidth: 0.6 * width, color: readable(titleColor, background) },
              this.props.titleStyle,
            ]}
          >
            {title}
          </EvenText>
          {titleIcon}
        </Touch>
        <View style={[styles.side, styles.right, { minWidth: rightWidth }, this.props.rightStyle]}>
          {this.renderRight(background)}
        </View>
      </>
    );
  }

  override render() {
    const { height = navheight, style, children } = this.props;
    const landscape = this.state.orientation === 'LANDSCAPE';
    const inset = landscape ? landscapeInset : 0;
    const backgroundColor = (this.drawnColor = this.backgroundOf(this.props));
    return (
      <View
        style={[styles.bar, { height: height - inset, paddingTop: navTop - inset, backgroundColor }, style]}
      >
        {isValidElement(children)
          ? children
          : this.renderParts(backgroundColor, landscape ? screenHeight : screenWidth)}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  right: { justifyContent: 'flex-end' },
  titleArea: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1, fontSize: Size(18), lineHeight: Size(20), textAlign: 'center' },
});
