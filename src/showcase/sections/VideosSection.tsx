import { useState } from 'react';
import { View } from 'react-native';
import { getfileManagerUrl } from '@/base/files/fileService';
import { nav } from '@/base/nav/nav';
import { BgmPlayer } from '@/ui/media/BgmPlayer';
import { MediaSwiper } from '@/ui/media/MediaSwiper';
import { VideoPlayer } from '@/ui/media/video/VideoPlayer';
import { Example, Press } from '../Example';

const { imgview } = getfileManagerUrl();
const named = (fileId: string, name: string) => `${imgview}${fileId}&name=${name}`;
const installation = named('installation', '安装演示.mp4');

const banner = [
  { postpicpath: named('door', 'door.jpg') },
  { postpicpath: installation },
  {
    postpicpath: named('site', 'site.jpg'),
    pageid: 'showcase',
    newjumpurl: 'https://example.com',
    needlogin: 1,
  },
];

const tunes = ['music', 'missing'];

/** Each tap on another tune ends the one before. */
function Music() {
  const [tune, setTune] = useState(tunes[0]!);
  return (
    <>
      {tunes.map((id) => (
        <Press key={id} text={id} onPress={() => setTune(id)} />
      ))}
      <View style={{ marginHorizontal: 12 }}>
        <BgmPlayer videoUri={imgview + tune} />
      </View>
    </>
  );
}

/** Videos, inline and in full screen, and the banner that mixes them with pictures. */
export default function VideosSection() {
  return (
    <>
      <Press text="打开另一个页面" onPress={() => nav.push('showcase', { section: 'Toast' })} />
      <Example title="MediaSwiper">
        <MediaSwiper data={banner} height={200} navigation={{}} />
      </Example>
      <Example title="MediaSwiper, canOpenGallery">
        <MediaSwiper data={banner.slice(0, 2)} height={120} autoPlay={false} canOpenGallery />
      </Example>
      <Example title="VideoPlayer">
        <VideoPlayer
          videoUri={installation}
          originalFilename="安装演示.mp4"
          paddingH={12}
          videoWidth={640}
          videoHeight={360}
          style={{ marginHorizontal: 12 }}
        />
      </Example>
      <Example title="BgmPlayer">
        <Music />
      </Example>
      <Example title="MediaSwiper, defaultPic">
        <MediaSwiper defaultPic="door_nodata_width" />
      </Example>
    </>
  );
}
