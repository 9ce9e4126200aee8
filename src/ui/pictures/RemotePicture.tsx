import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type ImageProps, type StyleProp, type ViewStyle } from 'react-native';
import { PatientImage } from './PatientImage';

interface RemotePictureProps {
  uri?: string;
  resizeMode?: ImageProps['resizeMode'];
  /** Shown until the picture is there, and for good where there is none. */
  placeholder: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A picture of the web in a place of a known size. */
export function RemotePicture({ uri, resizeMode = 'cover', placeholder, style }: RemotePictureProps) {
  const [loaded, setLoaded] = useState<string>();
  return (
    <View style={[styles.place, style]}>
      {(!uri || loaded !== uri) && placeholder}
      {Boolean(uri) && (
        <PatientImage
          key={uri}
          source={{ uri }}
          resizeMode={resizeMode}
          // Android would keep a photo at its full size in memory.
          resizeMethod="resize"
          onLoad={() => setLoaded(uri)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
