import { Component, createRef, type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type View, type ViewStyle } from 'react-native';
import { Touch } from '../press/Touch';
import { AnchoredPopup } from './AnchoredPopup';
import { measure } from './measure';
import type { Rect } from './place';

interface PopupTriggerProps {
  /** Of a trigger without words. */
  'aria-label'?: string;
  disabled?: boolean;
  onDisabledPress?(): void;
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  /** Look and width of the pop-up. It opens right beside the trigger; a left offset moves it from there. */
  popupStyle?: StyleProp<ViewStyle>;
  /** How high the pop-up may become. */
  popupHeight: number;
  renderPopup(): ReactNode;
  onPress?(): void;
  /** Called after the pop-up has opened or closed, however that came. */
  onOpen?(): void;
  onClose?(): void;
  children?: ReactNode;
}

/** Makes anything open a pop-up beside it. */
export class PopupTrigger extends Component<PopupTriggerProps, { anchor?: Rect }> {
  override state: { anchor?: Rect } = {};
  private readonly face = createRef<View>();

  open = async () => {
    if (this.props.disabled || !this.face.current) return;
    this.setState({ anchor: await measure(this.face.current) }, this.props.onOpen);
  };

  close = () => {
    if (this.state.anchor) this.setState({ anchor: undefined }, this.props.onClose);
  };

  private pressed = () => {
    const { disabled, onDisabledPress, onPress } = this.props;
    if (disabled) return onDisabledPress?.();
    void this.open();
    onPress?.();
  };

  override render() {
    const { disabled, onDisabledPress, activeOpacity, style, children } = this.props;
    const { renderPopup, popupHeight } = this.props;
    const { left = 0, marginLeft = left, top: _, ...look } = StyleSheet.flatten(this.props.popupStyle) ?? {};
    const { anchor } = this.state;
    return (
      <>
        <Touch
          ref={this.face}
          role="combobox"
          aria-label={this.props['aria-label']}
          disabled={disabled && !onDisabledPress}
          activeOpacity={activeOpacity}
          onPress={this.pressed}
          style={style}
        >
          {children}
        </Touch>
        <AnchoredPopup
          anchor={anchor}
          height={popupHeight}
          style={{ ...look, marginLeft }}
          onClose={this.close}
        >
          {anchor && renderPopup()}
        </AnchoredPopup>
      </>
    );
  }
}
