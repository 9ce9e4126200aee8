import type { ReactNode } from 'react';
import {
  StyleSheet,
  Text,
  type DimensionValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { screenHeight, screenWidth, Size } from '@/base/constStr';
import { DialogBox, type DialogButton } from './overlay/DialogBox';
import { OpenedByRef } from './overlay/OpenedByRef';
import { OverlayModal } from './overlay/OverlayModal';
import type { Rect } from './overlay/place';

interface DialogModalProps {
  /** False where the user must answer with a button: neither a tap beside the box nor the back key closes it. */
  isOverlayClickClose?: boolean;
  backdropPressToClose?: boolean;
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

interface AnswerButton extends DialogButton {
  /** The dialog stays open; the callback closes it when it is content. */
  notClose?: boolean;
}

interface Message {
  title?: string;
  content?: ReactNode;
  /** Drawn in place of the text. */
  contentView?: ReactNode;
  contentTextStyle?: StyleProp<TextStyle>;
  /** The part of the screen that the question is about; the box leaves it in sight. */
  position?: Rect;
}

interface Shown extends Message {
  buttons: AnswerButton[];
}

/** The general dialog: a question, a tip or a message. */
export class DialogModal extends OpenedByRef<DialogModalProps, Shown> {
  confirm({ cancel, ok, ...message }: Message & { cancel: AnswerButton; ok: AnswerButton }) {
    this.open({ ...message, buttons: [cancel, ok] });
  }

  tip({ btn = { text: '确定' }, ...message }: Message & { btn?: DialogButton }) {
    this.open({ ...message, buttons: [btn] });
  }

  alert(text: string) {
    this.tip({ content: text });
  }

  updateContentView(contentView: ReactNode) {
    this.setState(({ data }) => ({ data: data && { ...data, contentView } }));
  }

  override render() {
    const { isVisible, data } = this.state;
    const { isOverlayClickClose = true, backdropPressToClose, showCloseIcon, paddingWidth = 0 } = this.props;
    const { modalWidth = 0.8 * screenWidth, maxHeight = 0.4 * screenHeight } = this.props;
    return (
      <OverlayModal
        visible={isVisible}
        coverScreen={this.props.coverScreen}
        animationDuration={this.props.animationDuration}
        onClose={isOverlayClickClose || backdropPressToClose ? this.close : undefined}
        onRequestClose={showCloseIcon ? this.close : undefined}
        style={[styles.layer, { paddingHorizontal: paddingWidth }, awayFrom(data?.position)]}
      >
        {data && (
          <DialogBox
            title={data.title}
            titleStyle={this.props.titleStyle}
            buttons={data.buttons}
            buttonRowStyle={this.props.btnBoxRowStyle}
            onButton={this.answer}
            onCloseMark={showCloseIcon ? this.close : undefined}
            style={[styles.box, { width: modalWidth, maxHeight }, this.props.modalStyle]}
          >
            {data.contentView ?? (
              <Text
                selectable={this.props.canCopy}
                style={[styles.text, this.props.contentTextStyle, data.contentTextStyle]}
              >
                {data.content}
              </Text>
            )}
          </DialogBox>
        )}
      </OverlayModal>
    );
  }
}

/** Moves the box into the half of the screen that leaves `area` in sight. */
const awayFrom = (area?: Rect): ViewStyle | undefined =>
  area && { justifyContent: area.top + area.height / 2 < screenHeight / 2 ? 'flex-end' : 'flex-start' };

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center', paddingVertical: 60 },
  box: { maxWidth: '100%', minHeight: 130 },
  text: { color: '#28314E', fontSize: Size(14), lineHeight: Size(24), textAlign: 'center' },
});
