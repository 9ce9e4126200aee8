import { isValidElement, useState, type ReactElement, type ReactNode } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  Text,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { colours } from '../colours';
import { DialogBox, type DialogButton } from './DialogBox';
import { OpenedByRef } from './OpenedByRef';
import { OverlayModal } from './OverlayModal';
import { text } from '../text';

interface PopupContent {
  title?: string;
  /** One paragraph, a list of them, or anything that is drawn. */
  content?: string | number | (string | number)[] | ReactElement;
  contentStyle?: StyleProp<TextStyle>;
  btns?: (DialogButton & { notClose?: boolean })[];
}

type Message = Omit<PopupContent, 'btns'>;

interface TipButton extends Partial<DialogButton> {
  disableClose?: boolean;
  /** The tip then has no button at all. */
  invisiable?: boolean;
}

interface LayerProps {
  /** Dims the app and lets a tap beside the box close it. */
  isOverlay?: boolean;
  isOverlayClickClose?: boolean;
  /** The layer around the box. */
  style?: StyleProp<ViewStyle>;
}

interface PopupLayerProps extends LayerProps {
  visible: boolean;
  clear?: boolean;
  close(): void;
  children: ReactNode;
}

const PopupLayer = ({
  visible,
  clear,
  close,
  isOverlay = true,
  isOverlayClickClose = true,
  style,
  children,
}: PopupLayerProps) => (
  <OverlayModal
    visible={visible}
    onClose={isOverlay && isOverlayClickClose ? close : undefined}
    overlayStyle={(clear || !isOverlay) && styles.clear}
    style={[styles.layer, style]}
  >
    {children}
  </OverlayModal>
);

interface PopupTipContentProps extends PopupContent {
  onButton(button: DialogButton): void;
  style?: StyleProp<ViewStyle>;
}

const PopupTipContent = ({
  title,
  content = [],
  contentStyle,
  btns,
  onButton,
  style,
}: PopupTipContentProps) => (
  <DialogBox
    title={title}
    titleLines={1}
    titleStyle={styles.title}
    buttons={btns}
    buttonTextStyle={styles.buttonText}
    onButton={onButton}
    // Buttons below each other need more room.
    style={[styles.box, (btns?.length ?? 0) <= 2 && styles.low, style]}
  >
    {isValidElement(content)
      ? content
      : [content]
          .flat()
          .slice(0, 10)
          .map((line, index) =>
            line === '' ? null : (
              <Text key={index} style={[styles.text, contentStyle]}>
                {line}
              </Text>
            ),
          )}
  </DialogBox>
);

const PopupLoadingBox = ({ title }: { title?: string }) => (
  <View style={styles.loadingBox}>
    <ActivityIndicator size="large" color={colours.white} />
    {title ? (
      <Text numberOfLines={1} style={styles.loadingText}>
        {title}
      </Text>
    ) : null}
  </View>
);

interface PopupProps extends LayerProps {
  /** The box. */
  contentstyle?: StyleProp<ViewStyle>;
}

/** A dialog over the whole window, opened by reference. */
export class Popup extends OpenedByRef<PopupProps, PopupContent | { loading?: string }> {
  alert = (...lines: (string | number)[]) => this.pop({ content: lines, btns: [{ text: '确定' }] });

  tip = ({ title = 'Tip', btn = {}, ...message }: Message & { btn?: TipButton }) =>
    this.pop({
      title,
      ...message,
      btns: btn.invisiable ? [] : [{ ...btn, text: btn.text ?? 'OK', notClose: btn.disableClose }],
    });

  confirm = ({
    ok,
    cancel,
    ...message
  }: Message & { ok?: Partial<DialogButton>; cancel?: Partial<DialogButton> }) =>
    this.pop({
      ...message,
      btns: [
        { text: 'Cancel', ...cancel },
        { text: 'OK', ...ok },
      ],
    });

  loading = (title?: string) => this.open({ loading: title });

  pop = (options: PopupContent) => this.open(options);

  override render() {
    const { contentstyle, ...layer } = this.props;
    const { isVisible, data = {} } = this.state;
    const loading = 'loading' in data;
    return (
      <PopupLayer {...layer} visible={isVisible} clear={loading} close={this.close}>
        {loading ? (
          <PopupLoadingBox title={data.loading} />
        ) : (
          <PopupTipContent {...data} onButton={this.answer} style={contentstyle} />
        )}
      </PopupLayer>
    );
  }
}

/** The same dialog, shown from when it is drawn until it is answered. */
export function DisplayPopup({
  btns = [{ text: 'ok' }],
  title,
  content,
  contentStyle,
  ...layer
}: PopupContent & LayerProps) {
  const [open, setOpen] = useState(true);
  const answer = ({ callback }: DialogButton) => {
    callback?.();
    setOpen(false);
  };
  return (
    <PopupLayer {...layer} visible={open} close={() => setOpen(false)}>
      <PopupTipContent {...{ title, content, contentStyle, btns }} onButton={answer} />
    </PopupLayer>
  );
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  clear: { backgroundColor: 'transparent' },
  box: { width: screenWidth - 50, minHeight: 150 },
  low: { height: 150 },
  title: { fontSize: Size(19), fontWeight: '500' },
  text: { color: colours.ink, fontSize: Size(16), lineHeight: Size(20) },
  buttonText: { fontSize: Size(16) },
  loadingBox: {
    width: 100,
    height: 100,
    gap: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: 'rgba(0,0,0,.8)',
  },
  loadingText: { ...text.value, color: colours.white },
});
