/*
 * Lays out one item as a single scrolling column: head, web content, pictures, then attachments,
 * with the optional parts left out when they are empty. The column sits inside a watermark, which
 * needs to know how high it is, so its measured height goes into state and comes back as a
 * property. The floating buttons and the image viewer are siblings of the scroll view, so they do
 * not move with the text. Pressing a picture reaches the viewer through a reference; everything
 * else is driven by the properties.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import type { LocalFiles, RemoteFile } from '@/kit/LocalFiles';
import { basestyle } from './basestyle';
import { colours } from './colours';
import { IconFont } from './IconFont';
import type { GlyphName } from './icons/glyphs';
import { AppWatermark } from './marks/AppWatermark';
import { AutoSizeImage } from './marks/AutoSizeImage';
import { FileTiles } from './media/FileTiles';
import { ImageViewer } from './media/ImageViewer';
import { Touch } from './press/Touch';
import { text } from './text';
import { Article } from './web/Article';
import { bottomInset } from './WindowInsets';

/** A button that floats over the page and tells what the reader has done with it. */
interface Mark {
  /**
   * Not drawn: only the icon is visible, and this is what a screen reader says.
   */
  label: string;
  /**
   * Also serves as the React key of the button, so the marks of one page need different icons.
   */
  icon: GlyphName;
  color: string;
  /**
   * Goes to `aria-pressed` and changes nothing in the look; whoever builds the mark picks a
   * matching `color`. Left out for a button that has no on and off.
   */
  isOn?: boolean;
  onPress(): void;
}

/**
 * Keeps no state of its own. After a press the caller has to build the mark again with the new
 * `isOn`, or colour and pressed state stay as they were.
 */
export const praiseMark = (isOn: boolean, onPress: () => void): Mark => ({
  label: '点赞',
  icon: 'zambia',
  color: isOn ? '#FF3737' : '#6A6A6A',
  isOn,
  onPress,
});

interface ReadingPageProps {
  /**
   * Shares one text with `kind`, so both together are cut off after two lines.
   */
  title?: string;
  time?: string;
  /** Stands in front of the title. */
  kind?: string;
  /** A piece of a web page. */
  content?: string | null;
  userAgent?: string;
  /** They follow the text. */
  pictures?: string[];
  /**
   * The heading above them appears only when there is at least one.
   */
  files?: RemoteFile[];
  /** Where the copies of the files lie. */
  copies: LocalFiles;
  /** The name of the reader, over all of it. */
  watermark?: string;
  /** From the foot of the page upwards. */
  marks: Mark[];
}

/** Something that was published, with its pictures and attachments. */
export function ReadingPage({ title, time, kind, content, userAgent, ...props }: ReadingPageProps) {
  // These defaults stand in for undefined only, not for null, because `pictures.map` and
  // `files.length` are used without a further check.
  const { pictures = [], files = [], copies, watermark = '', marks } = props;
  // Filled once the viewer at the end of the tree is mounted. It gets the whole list and the
  // position pressed, so the reader can start from that picture.
  const viewer = useRef<ImageViewer>(null);
  // Zero until the first layout. It is set again whenever the column changes its height, for
  // instance when a picture has loaded, so that the watermark follows.
  const [height, setHeight] = useState(0);
  return (
    <>
      <ScrollView style={styles.page}>
        <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
          <AppWatermark watermark={watermark} height={height} style={styles.content}>
            <View style={styles.head}>
              <Text numberOfLines={2} style={text.title}>
                {isDataValid(kind) && <Text style={styles.kind}> {kind} </Text>}
                {isDataValid(kind) && ' '}
                {title}
              </Text>
              <Text style={text.note}>{time}</Text>
            </View>
            {isDataValid(content) && <Article content={content} userAgent={userAgent} />}
            {pictures.map((address, position) => (
              <Touch
                key={position}
                aria-label={`图片${position + 1}`}
                onPress={() => viewer.current?.open(pictures, position)}
                style={styles.picture}
              >
                <AutoSizeImage source={{ uri: address }} width={screenWidth - 20} minSelf loadedShow />
              </Touch>
            ))}
            {files.length > 0 && (
              <View style={styles.files}>
                <Text style={text.heading}>附件</Text>
                <FileTiles copies={copies} files={files} />
              </View>
            )}
          </AppWatermark>
        </View>
      </ScrollView>
      <View style={[styles.marks, { bottom: 30 + bottomInset() }]}>
        {marks.map(({ label, icon, color, isOn, onPress }) => (
          <Touch key={icon} aria-label={label} aria-pressed={isOn} onPress={onPress} style={styles.mark}>
            <IconFont name={icon} size={24} color={color} />
          </Touch>
        ))}
      </View>
      <ImageViewer ref={viewer} />
    </>
  );
}

/**
 * The marks are stacked with `column-reverse`, so the first of the list is the lowest. With a
 * height of 48 and a gap of 14, each further one stands 62 higher: the first at 30 above the
 * inset, the second at 92.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colours.white },
  // As high as what it holds.
  content: { ...basestyle.underFloating, flexGrow: 0, flexShrink: 0, flexBasis: 'auto' },
  head: { gap: 6, paddingHorizontal: 15, paddingTop: 15 },
  kind: { ...text.value, color: colours.link, backgroundColor: colours.lightBlue },
  picture: { alignItems: 'center', marginBottom: 10 },
  files: { gap: 10, padding: 15 },
  marks: { position: 'absolute', right: 20, flexDirection: 'column-reverse', gap: 14 },
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    borderRadius: 24,
    backgroundColor: colours.white,
    boxShadow: '0 2px 8px rgba(40, 49, 78, 0.25)',
  },
});
