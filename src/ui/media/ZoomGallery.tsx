import { useEffect, useEffectEvent, useId, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import {
  GestureViewer,
  useGestureViewerController,
  useGestureViewerState,
} from 'react-native-gesture-image-viewer';
import { colours } from '../colours';
import { Picture } from '../pictures/Picture';
import { isDrawing, MediaPicture, type Extent } from './MediaPicture';

interface ZoomGalleryProps extends Extent {
  addresses: string[];
  start: number;
  onPosition(position: number): void;
}

interface GalleryPageProps extends Extent {
  address: string;
  onLoad(size: Extent): void;
}

const GalleryPage = ({ address, width, height, onLoad }: GalleryPageProps) => {
  const [phase, setPhase] = useState<'loading' | 'shown' | 'failed'>(
    isDrawing(address) ? 'shown' : 'loading',
  );
  const loaded = (size: Extent) => {
    setPhase('shown');
    onLoad(size);
  };
  if (phase === 'failed') return <Picture name="load_bg" size={120} />;
  return (
    <>
      <MediaPicture
        address={address}
        width={width}
        height={height}
        resizeMode="contain"
        onLoad={loaded}
        onError={() => setPhase('failed')}
      />
      {phase === 'loading' && <ActivityIndicator size="large" color={colours.white} style={styles.spinner} />}
    </>
  );
};

/** Pictures to swipe through, each to be zoomed with two fingers, a double tap or a mouse wheel. */
export default function ZoomGallery({ addresses, start, width, height, onPosition }: ZoomGalleryProps) {
  const id = useId();
  // The gallery goes to every new start that it hears of.
  const [first] = useState(start);
  const { zoomIn, zoomOut } = useGestureViewerController(id);
  const { currentIndex, totalCount } = useGestureViewerState(id);
  const tell = useEffectEvent(onPosition);
  useEffect(() => {
    // Until the gallery has counted its pictures it is at none.
    if (totalCount) tell(currentIndex);
  }, [currentIndex, totalCount]);

  // Only browsers have a wheel. A touch pad sends many small steps.
  const wheel = {
    onWheel: ({ deltaY }: WheelEvent) => {
      const step = Math.min(Math.max(Math.abs(deltaY) / 300, 0.01), 1);
      if (deltaY < 0) zoomIn(step);
      else zoomOut(step);
    },
  };
  return (
    <View {...wheel}>
      <GestureViewer
        id={id}
        data={addresses}
        initialIndex={first}
        width={width}
        height={height}
        pageSpacing={16}
        maxZoomScale={4}
        panInertia
        dismiss={{ enabled: false }}
        renderItem={(address, _index, { setItemDimensions }) => (
          <GalleryPage address={address} width={width} height={height} onLoad={setItemDimensions} />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: { position: 'absolute' },
});
