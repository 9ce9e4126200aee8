'use dom';

import type { DOMProps } from 'expo/dom';
import { init, type ECharts, type EChartsCoreOption } from 'echarts/dist/echarts.min';
import { useEffect, useRef } from 'react';
import { hasLongLegend } from './longLegend';

export type ChartOption = EChartsCoreOption & { type?: string };

export interface ChartProps {
  /** Plain data: a formatter is a text such as `{b}: {c}`, never a function. */
  option: ChartOption;
  height: number;
  contentwidth: number;
  dom?: DOMProps;
}

/**
 * A chart in a page of its own, which ships with the app: a web view on the phone, a part of the page in a browser.
 * It is as wide as `contentwidth` and as high as what is seen of it, unless a long legend needs more; what is larger
 * than the page scrolls.
 */
export default function Chart({ option, height, contentwidth }: ChartProps) {
  const box = useRef<HTMLDivElement>(null);
  const chart = useRef<ECharts>(null);
  // The phone gets a copy as text. So does the browser, and an option that was changed in place is seen to be new.
  const drawn = JSON.stringify(option);

  useEffect(() => {
    const drawing = init(box.current, null, { renderer: 'svg', locale: 'ZH' });
    chart.current = drawing;
    return () => drawing.dispose();
  }, []);

  useEffect(() => chart.current?.setOption(JSON.parse(drawn), true), [drawn]);

  useEffect(() => {
    const fit = () => chart.current?.resize();
    // Web views older than Chromium 64 tell only of the size of the whole page.
    if (typeof ResizeObserver === 'undefined') {
      fit();
      window.addEventListener('resize', fit);
      return () => window.removeEventListener('resize', fit);
    }
    const observer = new ResizeObserver(fit);
    observer.observe(box.current!);
    return () => observer.disconnect();
  }, [contentwidth]);

  return (
    <div style={{ position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, overflow: 'auto' }}>
      <div ref={box} style={{ width: contentwidth, height: hasLongLegend(option) ? height : '100%' }} />
    </div>
  );
}
