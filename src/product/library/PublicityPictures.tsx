import { useEffect, useRef, useState } from 'react';
import { Image } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { ImagePager, type ImagePagerProps } from '@/ui/media/ImagePager';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { MediaPicture } from '@/ui/media/MediaPicture';
import { Touch } from '@/ui/press/Touch';

const between = (before: string, after: string) => ({
  inputRange: [-1, 0, 1],
  outputRange: [before, '0deg', after],
});

/** The pictures beside the middle turn away. */
const turned: ImagePagerProps['pageStyle'] = (distance) => ({
  opacity: distance.interpolate({ inputRange: [-1, 0, 1], outputRange: [0.75, 1, 0.75] }),
  transform: [
    { perspective: 1000 },
    { scale: distance.interpolate({ inputRange: [-1, 0, 1], outputRange: [0.65, 1, 0.65] }) },
    { rotateX: distance.interpolate(between('30deg', '30deg')) },
    { rotateY: distance.interpolate(between('-30deg', '30deg')) },
  ],
});

/** The publicity pictures of a product, as high as the first of them needs. */
export function PublicityPictures({ pictures }: { pictures: string[] }) {
  const [ratio, setRatio] = useState(1);
  const viewer = useRef<ImageViewer>(null);
  const [first] = pictures;
  useEffect(() => {
    let isLeft = false;
    const take = (width: number, height: number) => !isLeft && width && height && setRatio(width / height);
    if (first) Image.getSize(first, take, () => undefined);
    return () => void (isLeft = true);
  }, [first]);
  const height = screenWidth / ratio;
  return (
    <>
      <ImagePager height={height} pageStyle={turned} showsPageIndicator={pictures.length > 1}>
        {pictures.map((address, index) => (
          <Touch key={index} activeOpacity={1} onPress={() => viewer.current?.open(pictures, index)}>
            <MediaPicture address={address} width={screenWidth} height={height} resizeMode="contain" />
          </Touch>
        ))}
      </ImagePager>
      <ImageViewer ref={viewer} coverScreen />
    </>
  );
}
