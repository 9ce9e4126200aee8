import { Camera, CameraView, type BarcodeType, type PermissionResponse } from 'expo-camera';
import { useEffect, useState } from 'react';
import { AppState, Linking, StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { colours } from '../colours';
import { Touch } from '../press/Touch';
import { text } from '../text';
import { Toast } from '../Toast';
import { hasTorch } from './camera';

const barcodeTypes: BarcodeType[] = [
  'qr',
  'code128',
  'code39',
  'code93',
  'codabar',
  'ean13',
  'ean8',
  'itf14',
  'upc_a',
  'upc_e',
  'datamatrix',
  'pdf417',
  'aztec',
];

const Note = ({ text, button, onPress }: { text: string; button?: string; onPress?(): void }) => (
  <View style={styles.centre}>
    <Text style={styles.hint}>{text}</Text>
    {button && (
      <Touch onPress={onPress} style={styles.button}>
        <Text style={styles.buttonText}>{button}</Text>
      </Touch>
    )}
  </View>
);

/** The picture of the camera with a frame for the code. Without a camera it says so. */
export default function BarcodeCamera({ onCode }: { onCode(code: string): void }) {
  const [permission, setPermission] = useState<Pick<PermissionResponse, 'granted' | 'canAskAgain'>>();
  const [torch, setTorch] = useState(false);
  const [broken, setBroken] = useState(false);
  const ask = () =>
    Camera.requestCameraPermissionsAsync()
      .catch(() => ({ granted: false, canAskAgain: true }))
      .then(setPermission);
  useEffect(() => {
    void ask();
    // He may come back from the settings, where he has allowed it.
    const coming = AppState.addEventListener('change', async () => {
      const now = await Camera.getCameraPermissionsAsync().catch(() => undefined);
      if (now?.granted) setPermission(now);
    });
    return () => coming.remove();
  }, []);

  if (!permission) return null;
  if (broken) return <Note text="相机无法打开，请手动输入条码" />;
  if (!permission.granted) {
    const again = () => (permission.canAskAgain ? ask() : Linking.openSettings());
    return (
      <Note text="没有相机或相机权限，请手动输入条码" button="授权使用相机" onPress={() => void again()} />
    );
  }
  const switchTorch = () => (hasTorch() ? setTorch(!torch) : Toast.show('此设备没有手电筒'));
  return (
    <View style={StyleSheet.absoluteFill}>
      <CameraView
        style={StyleSheet.absoluteFill}
        enableTorch={torch}
        barcodeScannerSettings={{ barcodeTypes }}
        onBarcodeScanned={({ data }) => onCode(data)}
        onMountError={() => setBroken(true)}
      />
      <View style={styles.centre}>
        <View style={[styles.frame, { borderColor: AppColor }]} />
        <Text style={styles.hint}>将条码或二维码放入框内</Text>
        <Touch onPress={switchTorch} style={styles.button}>
          <Text style={styles.buttonText}>{torch ? '关闭手电筒' : '打开手电筒'}</Text>
        </Touch>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  centre: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    paddingHorizontal: 30,
  },
  frame: {
    width: Size(270),
    height: Size(200),
    borderWidth: 2,
    borderRadius: 12,
    // What lies outside the frame is dimmed.
    boxShadow: '0 0 0 2000px rgba(0, 0, 0, 0.5)',
  },
  hint: { ...text.body, marginTop: 20, color: colours.white, textAlign: 'center' },
  button: {
    height: 40,
    marginTop: 20,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: 'rgba(255, 255, 255, 0.7)',
    justifyContent: 'center',
  },
  buttonText: { ...text.body, color: colours.white },
});
