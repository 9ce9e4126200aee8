import type { DOMProps } from 'expo/dom';
import { useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { screenHeight, screenWidth } from '@/base/constStr';
import type { Orientation } from '@/base/platform/orientation';
import { colours } from '../colours';
import { lazyPart } from '../lazyPart';
import { followOrientation } from '../table/followOrientation';
import { OrientationToggle } from '../table/OrientationToggle';
import { SideInsets } from '../WindowInsets';
import type { ChartOption } from './Chart';
import { fitLongLegend } from './longLegend';

/** The drawing library is large: it arrives with the first chart. */
const Chart = lazyPart(() => import('./Chart'));

interface ChartViewProps extends Omit<DOMProps, 'useExpoDOMWebView'> {
  option: ChartOption;
  /** The size in portrait; the screen's where none is given. */
  width?: number;
  height?: number;
}

/** A chart that makes use of the whole screen when the phone turns, with the button that turns it. */
export function ChartView({ option, width = screenWidth, height = screenHeight, ...page }: ChartViewProps) {
  const [orientation, setOrientation] = useState<Orientation>('PORTRAIT');
  useEffect(() => followOrientation(setOrientation), []);
  const turned = orientation === 'LANDSCAPE';
  const { paddingLeft, paddingRight } = useContext(SideInsets);
  const contentwidth = turned ? Math.max(width, screenHeight - paddingLeft - paddingRight) : width;
  const webviewheight = turned ? width : height;
  return (
    <View style={styles.area}>
      <View style={[styles.page, { height: webviewheight }]}>
        <Chart
          option={option}
          height={fitLongLegend(option, height)}
          contentwidth={contentwidth}
          dom={page}
        />
      </View>
      <OrientationToggle onOrienPress={setOrientation} />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, backgroundColor: colours.white },
  // A screen that asks for more than it has room for keeps the axis in sight.
  page: { maxHeight: '100%' },
});
