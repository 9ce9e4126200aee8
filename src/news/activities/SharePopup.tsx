/*
 * Shows the picture, title and text of a share in a box with one button for each target. It keeps
 * no state of its own: a `share` opens it, and the parent closes it by dropping that value, as
 * Activity does after a share and on `onClose`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { EvenText } from '@/ui/EvenText';
import type { ShareTargetId } from '@/ui/media/SharePanel';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { text } from '@/ui/text';
import type { ActivityShare } from './share';

/**
 * The pressed entry itself reaches `onButton`, so its id needs no lookup by text. The targets are
 * fixed: a `sharelist` sent by the page doesn't change them.
 */
const targets: { text: string; id: ShareTargetId }[] = [
  { text: 'QQ空间分享领取', id: 'Qzone' },
  { text: '朋友圈分享领取', id: 'wxline' },
];

interface SharePopupProps {
  /** Without it nothing shows. */
  share?: ActivityShare;
  /**
   * Gets the very share on show, so the parent needn't look it up again.
   */
  onShare(target: ShareTargetId, share: ActivityShare): void;
  /**
   * Called by the mark of the box as well as by the modal's own request to close.
   */
  onClose(): void;
}

/** Offers something that the user gets for sharing it. */
export const SharePopup = ({ share, onShare, onClose }: SharePopupProps) => (
  <OverlayModal visible={Boolean(share)} onRequestClose={onClose} style={styles.layer}>
    {share && (
      <DialogBox
        buttons={targets}
        onButton={({ id }) => onShare(id, share)}
        onCloseMark={onClose}
        buttonRowStyle={styles.buttons}
        buttonTextStyle={styles.buttonText}
        style={styles.box}
      >
        <View style={styles.content}>
          <RemotePicture
            uri={share.imageurl}
            resizeMode="contain"
            placeholder={null}
            style={styles.picture}
          />
          <View style={styles.texts}>
            <Text numberOfLines={5} style={text.heading}>
              {share.title}
            </Text>
            <EvenText numberOfLines={2} style={text.label}>
              {share.content}
            </EvenText>
          </View>
        </View>
      </DialogBox>
    )}
  </OverlayModal>
);

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 0.9 * screenWidth, minHeight: 200 },
  content: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingRight: 24 },
  picture: { width: 100, height: 100 },
  texts: { flex: 1, gap: 6 },
  buttons: { backgroundColor: '#4dafea' },
  buttonText: { color: colours.white, fontWeight: 'bold' },
});
