import { useEffect, useEffectEvent, type Ref } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { AutoSizeImage } from '@/ui/marks/AutoSizeImage';
import { text } from '@/ui/text';
import type { MicroLeafletShareData } from './LeafletShareModal';

interface SharePictureProps {
  ref: Ref<View>;
  leaflet: MicroLeafletShareData;
  /** Of the QR code. */
  color: string;
  /** Everything on it is there. */
  onDrawn(): void;
  /** Its picture doesn't load, or nobody waits for it any more. */
  onFailed(): void;
}

/** What the album of the phone gets of a leaflet. It is drawn beside the screen. */
export function SharePicture({ ref, leaflet, color, onDrawn, onFailed }: SharePictureProps) {
  const { title, intro, image, typeName, url } = leaflet;
  const gone = useEffectEvent(onFailed);
  useEffect(() => () => gone(), []);
  return (
    <View
      ref={ref}
      collapsable={false}
      onLayout={() => void (image || onDrawn())}
      aria-hidden
      style={styles.card}
    >
      {Boolean(title) && <Text style={styles.title}>{title}</Text>}
      {Boolean(intro) && <Text style={styles.intro}>{intro}</Text>}
      {Boolean(image) && (
        <AutoSizeImage
          source={{ uri: image }}
          width={pictureWidth}
          loadedShow
          // Android would still be fading it in.
          fadeDuration={0}
          onLoad={onDrawn}
          onError={onFailed}
        />
      )}
      {Boolean(typeName) && <Text style={styles.type}>{typeName}</Text>}
      <View style={styles.foot}>
        <View>
          <Text style={styles.hint}>识别二维码</Text>
          <Text style={[styles.hint, styles.faint]}>查看传单详情</Text>
        </View>
        {/* On a coarse screen nobody could read a smaller one from the picture. */}
        <QRCode value={url} size={90} color={color} />
      </View>
    </View>
  );
}

const pictureWidth = screenWidth - 90;
const margin = 30;

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    left: screenWidth,
    width: pictureWidth + 2 * margin,
    gap: 12,
    padding: margin,
    // Not rounded: on Android a JPEG has black in the corners that are left clear.
    backgroundColor: colours.white,
  },
  title: { ...text.title, color: '#1C2838', textAlign: 'center' },
  intro: { ...text.label, lineHeight: 20 },
  type: {
    ...text.tag,
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 8,
    borderTopLeftRadius: 0,
    overflow: 'hidden',
    backgroundColor: colours.orange,
  },
  foot: { flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center', gap: 10, marginTop: 28 },
  hint: { ...text.note, textAlign: 'right' },
  faint: { color: '#A2B6C7' },
});
