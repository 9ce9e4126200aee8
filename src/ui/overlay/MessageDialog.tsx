import type { ReactNode } from 'react';
import {
  StyleSheet,
  type DimensionValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { screenHeight, screenWidth, Size } from '@/base/constStr';
import { EvenText } from '../EvenText';
import { text } from '../text';
import { DialogBox, type DialogButton } from './DialogBox';
import { OverlayModal } from './OverlayModal';
import type { Rect } from './place';

export interface MessageLook {
  coverScreen?: boolean;
  canCopy?: boolean;
  showCloseIcon?: boolean;
  modalWidth?: DimensionValue;
  maxHeight?: DimensionValue;
  animationDuration?: number;
  /** How far the box stays away from the edges of the screen at least. */
  paddingWidth?: number;
  modalStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  contentTextStyle?: StyleProp<TextStyle>;
  btnBoxRowStyle?: StyleProp<ViewStyle>;
}

export interface MessageButton extends DialogButton {
  /** The dialog stays open; the callback closes it when it is content. */
  notClose?: boolean;
}

export interface Message {
  title?: string;
  content?: ReactNode;
  /** Drawn in place of the text. */
  contentView?: ReactNode;
  contentTextStyle?: StyleProp<TextStyle>;
  /** The part of the screen that the question is about; the box leaves it in sight. */
  position?: Rect;
  buttons: MessageButton[];
}

interface MessageDialogProps extends MessageLook {
  visible: boolean;
  message?: Message;
  onButton(button: MessageButton): void;
  onClose?(): void;
  /** A tap beside the box closes it, too. */
  closesBeside?: boolean;
  /** The back key closes it, wherever else the user may tap. */
  closesByKey?: boolean;
}

/** A box with a message and buttons. */
export function MessageDialog({ visible, message, onButton, onClose, ...look }: MessageDialogProps) {
  const { closesBeside, showCloseIcon, closesByKey = showCloseIcon, paddingWidth = 0 } = look;
  const { modalWidth = 0.8 * screenWidth, maxHeight = 0.4 * screenHeight } = look;
  return (
    <OverlayModal
      visible={visible}
      coverScreen={look.coverScreen}
      animationDuration={look.animationDuration}
      onClose={closesBeside ? onClose : undefined}
      onRequestClose={closesByKey ? onClose : undefined}
      style={[styles.layer, { paddingHorizontal: paddingWidth }, awayFrom(message?.position)]}
    >
      {message && (
        <DialogBox
          title={message.title}
          titleStyle={look.titleStyle}
          buttons={message.buttons}
          buttonRowStyle={look.btnBoxRowStyle}
          onButton={onButton}
          onCloseMark={showCloseIcon ? onClose : undefined}
          style={[styles.box, { width: modalWidth, maxHeight }, look.modalStyle]}
        >
          {message.contentView ?? (
            <EvenText
              selectable={look.canCopy}
              style={[styles.text, look.contentTextStyle, message.contentTextStyle]}
            >
              {message.content}
            </EvenText>
          )}
        </DialogBox>
      )}
    </OverlayModal>
  );
}

/** Moves the box into the half of the screen that leaves `area` in sight. */
const awayFrom = (area?: Rect): ViewStyle | undefined =>
  area && { justifyContent: area.top + area.height / 2 < screenHeight / 2 ? 'flex-end' : 'flex-start' };

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center', paddingVertical: 60 },
  box: { maxWidth: '100%', minHeight: 130 },
  text: { ...text.body, color: '#28314E', lineHeight: Size(24), textAlign: 'center' },
});
