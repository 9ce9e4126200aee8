import { FlatList, StyleSheet, Text, View } from 'react-native';
import Svg, { G, Line, Rect, Text as SvgText } from 'react-native-svg';
import { screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import { readLabel, type LabelText } from './readLabel';

interface LabelPreviewProps {
  /** How many labels there are. */
  count: number;
  /** The commands of one of them. */
  pageAt(index: number): string;
}

/** Pictures of the labels, drawn from what the printer would get. */
export const LabelPreview = ({ count, pageAt }: LabelPreviewProps) => (
  <View style={styles.preview}>
    <Text style={[text.heading, styles.title]}>标签预览</Text>
    <Text style={[text.note, styles.title]}>浏览器只能预览，请在手机上连接打印机打印</Text>
    <FlatList
      horizontal
      data={Array.from({ length: count })}
      keyExtractor={(_, index) => String(index)}
      initialNumToRender={2}
      windowSize={3}
      renderItem={({ index }) => <LabelPicture page={pageAt(index)} />}
      contentContainerStyle={styles.labels}
    />
  </View>
);

const pictureWidth = screenWidth - 40;

function LabelPicture({ page }: { page: string }) {
  const { width, height, lines, texts, inverted } = readLabel(page);
  const isInverted = ({ x, y, size }: LabelText) =>
    inverted.some(
      (area) =>
        x >= area.x &&
        x < area.x + area.width &&
        y + size / 2 < area.y + area.height &&
        y + size / 2 > area.y,
    );
  return (
    <Svg
      width={pictureWidth}
      height={(pictureWidth * height) / width}
      viewBox={`0 0 ${width} ${height}`}
      style={styles.label}
    >
      {inverted.map((area, index) => (
        <Rect key={index} {...area} fill="black" />
      ))}
      {lines.map(({ x0, y0, x1, y1, thickness }, index) => (
        <Line key={index} x1={x0} y1={y0} x2={x1} y2={y1} stroke="black" strokeWidth={thickness} />
      ))}
      {texts.map((item, index) => (
        <G key={index} transform={`rotate(${-item.rotation} ${item.x} ${item.y})`}>
          <SvgText
            x={item.x}
            // Texts hang from their place, while a picture writes on a line.
            y={item.y + 0.86 * item.size}
            fontSize={item.size}
            fontWeight={item.bold ? 'bold' : 'normal'}
            textLength={item.width}
            lengthAdjust="spacingAndGlyphs"
            fill={isInverted(item) ? 'white' : 'black'}
          >
            {item.text}
          </SvgText>
        </G>
      ))}
    </Svg>
  );
}

const styles = StyleSheet.create({
  preview: { paddingVertical: 16, gap: 4 },
  title: { paddingHorizontal: 10 },
  labels: { gap: 10, paddingHorizontal: 10, paddingTop: 8 },
  label: { backgroundColor: colours.white },
});
