/*
 * Lays out the small drawing components one after another, most of them with fixed props. Two
 * helpers hold state: Stars feeds the score reported by StarRating back into it, and Remark swaps
 * the text in a table cell. The picture is written into the code as a data address, so the image
 * examples need no server.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { AppWatermark } from '@/ui/marks/AppWatermark';
import { AutoSizeImage } from '@/ui/marks/AutoSizeImage';
import { ContractSubmitButton } from '@/ui/marks/ContractSubmitButton';
import { DashLine } from '@/ui/marks/DashLine';
import { ExpandableText } from '@/ui/marks/ExpandableText';
import { StarRating } from '@/ui/marks/StarRating';
import { StateTag } from '@/ui/marks/StateTag';
import { Tick } from '@/ui/marks/Tick';
import { ScrollTable } from '@/ui/table/ScrollTable';
import { Toast } from '@/ui/Toast';
import { Example, Press } from '../Example';

/** A remote picture, 1200 by 800. */
const drawing = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="800"><rect width="1200" height="800" fill="#BCD4F6"/><circle cx="600" cy="400" r="300" fill="#58A0FF"/></svg>',
)}`;

/**
 * These are the opening words of the long remark, so switching between the two changes how much
 * text there is and not how it begins.
 */
const short = '门框已复尺';
const long = '门框已复尺，客户要求把锁孔改到右侧，并在下周三之前送到工地，到货前一天电话联系。';

/**
 * The score starts at 3.5 for whole stars too, which shows how StarRating draws a half when noHalf
 * is set. The setter itself serves as selectBack, so a reported score returns as starLevel and the
 * number beside the stars shows exactly what was reported.
 */
const Stars = ({ noHalf }: { noHalf?: boolean }) => {
  const [score, setScore] = useState(3.5);
  return (
    <View style={styles.row}>
      <StarRating starLevel={score} noHalf={noHalf} selectBack={setScore} />
      <Text testID={noHalf ? 'whole' : 'half'}>{score}</Text>
    </View>
  );
};

/**
 * Each field names a key of the row object built in Remark, so the two have to be renamed
 * together. The remark column is the one whose content Remark draws itself through itemChild.
 */
const remarkHeader = [
  { headerName: '客户', field: 'customer' },
  { headerName: '备注', field: 'remark', noText: true },
  { headerName: '状态', field: 'state' },
];

/**
 * The row is built again on every render with the present text, so a press reaches the
 * ExpandableText inside the table. That component gets the remark twice, as content and as child,
 * and both have to be the same text.
 */
const Remark = () => {
  // The text itself serves as the switch: the first press finds the long one and sets the short
  // one, the next goes back.
  const [content, setContent] = useState(long);
  return (
    <>
      <ScrollTable
        header={remarkHeader}
        data={[{ customer: '永康门业', remark: content, state: '已复尺' }]}
        itemChild={({ remark }) => <ExpandableText content={remark}>{remark}</ExpandableText>}
        scrollEnabled={false}
        hideOrientation
      />
      <Press text="another text" onPress={() => setContent(content === long ? short : long)} />
    </>
  );
};

/**
 * The picture has the ratio 3 to 2, so a width of 300 goes with a height of 200, and a height of
 * 80 with a width of 120. The third source carries no image data and cannot load; its grey ground
 * makes the area it takes visible.
 */
export default function MarksSection() {
  return (
    <>
      <Example title="DashLine">
        <DashLine width={300} style={styles.inset} />
        <DashLine width={300} color={colours.blue} strokeWidth={1} strokeDash={8} style={styles.inset} />
      </Example>
      <Example title="StarRating: in halves, whole ones, finished">
        <Stars />
        <Stars noHalf />
        <View style={styles.row}>
          <StarRating starLevel={2.5} data={{ finished: '已完成' }} />
        </View>
      </Example>
      <Example title="Tick">
        <View style={styles.row}>
          <Tick isOn />
          <Tick isOn={false} />
        </View>
      </Example>
      <Example title="StateTag: in line, on a light ground, outlined, in the corner of a card">
        <View style={styles.row}>
          <StateTag text="待审核" color="#4DBFFC" />
          <StateTag text="新产品豁免" color="#FFE2D4" textColor="#FF834A" />
          <StateTag text="经销商" color={colours.blue} outlined />
        </View>
        <View style={[basestyle.card, styles.card]}>
          <Text>4月12日拜访</Text>
          <StateTag text="已通过" color="#10DBDD" corner />
        </View>
      </Example>
      <Example title="ExpandableText">
        <Remark />
      </Example>
      <Example title="AutoSizeImage: 300 wide, 80 high, failed">
        <View style={styles.inset}>
          <AutoSizeImage source={{ uri: drawing }} width={300} />
          <AutoSizeImage source={{ uri: drawing }} height={80} />
          <AutoSizeImage source={{ uri: 'data:image/png,' }} width={300} style={styles.failed} />
        </View>
      </Example>
      <Example title="AppWatermark">
        <View style={styles.notice}>
          <AppWatermark watermark="王建国" height={220}>
            <Press text="It answers under the watermark" onPress={() => Toast.show('已复制')} />
          </AppWatermark>
        </View>
      </Example>
      <Example title="ContractSubmitButton">
        <ContractSubmitButton onPress={() => Toast.show('提交成功')} />
      </Example>
    </>
  );
}

/**
 * The height of notice repeats the 220 given to AppWatermark, so the two have to change together.
 */
const styles = StyleSheet.create({
  inset: { margin: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, margin: 12 },
  card: { padding: 16 },
  cell: { width: 160, margin: 12, padding: 8, backgroundColor: colours.white },
  failed: { backgroundColor: '#eee' },
  notice: { height: 220, backgroundColor: colours.white },
});
