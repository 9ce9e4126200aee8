import type { Ref } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import type { Background } from './background';
import { ZoomArea } from './ZoomArea';

interface CodeOnPictureProps {
  /** What is shared. */
  ref: Ref<View>;
  zoomArea: Ref<ZoomArea>;
  background: Background;
  code: string;
  onZoom(): void;
}

export const CodeOnPicture = ({ ref, zoomArea, background, code, onZoom }: CodeOnPictureProps) => {
  const { uri, height, fit } = background;
  return (
    <View style={styles.page}>
      <View ref={ref} collapsable={false} style={[styles.result, { height }]}>
        <Image source={{ uri }} resizeMode={fit} style={StyleSheet.absoluteFill} />
        <ZoomArea ref={zoomArea} width={screenWidth} height={height} onChange={onZoom}>
          <View style={styles.room}>
            {/* Scanners need a white rim. */}
            <QRCode value={code} size={120} quietZone={8} />
          </View>
        </ZoomArea>
        <View style={styles.frame} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: '#000' },
  result: { width: screenWidth, overflow: 'hidden' },
  room: { padding: 50 },
  frame: { ...StyleSheet.absoluteFill, borderWidth: 6, borderColor: colours.white, pointerEvents: 'none' },
});
