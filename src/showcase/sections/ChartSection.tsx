/*
 * Draws two charts: a line chart whose number of months can be switched, and a pie with 46
 * entries. The two presses set count, and each redraw builds the line option from it and derives
 * the chart width from the same number, so data, axis labels and width change together. The pie
 * option depends on no state and is built once, when the module loads.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { ChartView } from '@/ui/chart/ChartView';
import { Example, Press } from '../Example';

/**
 * The index starts at 0 and the label at 1, so the array runs from 1月 to 12月.
 */
const months = Array.from({ length: 12 }, (_, month) => `${month + 1}月`);

/**
 * Labels and values are cut with the same count, which keeps them paired: trend(4) gives 1月 to 4月
 * with 320, 480, 410 and 650. Both source lists hold 12 entries, so a larger count would add
 * nothing to the chart.
 */
const trend = (count: number) => ({
  tooltip: { trigger: 'axis' },
  grid: [{ left: '0%', right: '5%', top: '2%', bottom: '5%', containLabel: true }],
  xAxis: { type: 'category', boundaryGap: false, data: months.slice(0, count) },
  yAxis: { type: 'value' },
  color: ['#77B6F1'],
  series: [
    {
      name: '利润',
      type: 'line',
      areaStyle: {},
      smooth: true,
      data: [320, 480, 410, 650, 720, 690, 810, 760, 900, 870, 990, 1080].slice(0, count),
    },
  ],
});

const dealers = Array.from({ length: 46 }, (_, dealer) => `经销商${dealer + 1}`);
/**
 * Slice values fall by one per dealer, from 100 for the first to 55 for the 46th. The legend data
 * and the slice names come from the same array, because ECharts matches a legend entry to a slice
 * by its name.
 */
const shares = {
  type: 'pie',
  legend: { data: dealers },
  series: [
    {
      type: 'pie',
      radius: '60%',
      label: { show: false },
      data: dealers.map((name, dealer) => ({ name, value: 100 - dealer })),
    },
  ],
};

export default function ChartSection() {
  // Above 4 months the chart gets a quarter of the screen width per month, so 12 months make it
  // three screens wide. At 4 it is exactly one screen.
  const [count, setCount] = useState(4);
  return (
    <>
      <Example title="ChartView">
        <Press text="四个月" onPress={() => setCount(4)} />
        <Press text="十二个月" onPress={() => setCount(12)} />
        <View style={{ height: 300 }}>
          <ChartView
            option={trend(count)}
            width={count > 4 ? (count * screenWidth) / 4 : screenWidth}
            height={300}
          />
        </View>
      </Example>
      <Example title="ChartView 长图例">
        <View style={{ height: 600 }}>
          <ChartView option={shares} height={600} />
        </View>
      </Example>
    </>
  );
}
