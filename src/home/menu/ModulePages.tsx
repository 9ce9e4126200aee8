import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import type { MenuItem } from '@/base/records';
import { isNewYear } from '@/base/theme';
import { ImagePager } from '@/ui/media/ImagePager';
import { contentWidth } from '../look';
import { MenuHeight, ModuleCell } from './ModuleCell';
import { marksOf, type ModuleCounts } from './moduleCounts';

interface ModulePagesProps {
  pages: MenuItem[][];
  outside: boolean;
  counts: ModuleCounts;
  onOpen(module: MenuItem): void;
}

const columns = 5;
const leastHeight = 100;

/** The modules of the home, to be swiped through. */
export function ModulePages({ pages, ...cell }: ModulePagesProps) {
  const [current, setCurrent] = useState(0);
  if (!pages.length) {
    return (
      <View style={styles.empty}>
        <Text style={styles.emptyText}>暂无模块</Text>
      </View>
    );
  }
  const rows = Math.ceil(pages[0]!.length / columns);
  return (
    <>
      <ImagePager
        width={contentWidth}
        height={Math.max(rows * MenuHeight, leastHeight)}
        onPageChanged={setCurrent}
      >
        {pages.map((modules, index) => (
          <View key={index} style={styles.page}>
            {modules.map((module, place) => (
              <ModuleCell
                key={place}
                module={module}
                outside={cell.outside}
                marks={marksOf(module, cell.counts)}
                onOpen={cell.onOpen}
              />
            ))}
          </View>
        ))}
      </ImagePager>
      {pages.length > 1 && <Dots count={pages.length} current={current} />}
    </>
  );
}

const Dots = ({ count, current }: { count: number; current: number }) => {
  const [color, currentColor] = isNewYear ? ['#FFD0D0', '#FF7777'] : ['#DCE6F3', '#58A0FF'];
  return (
    <View style={styles.dots}>
      {Array.from({ length: count }, (_, index) => (
        <View
          key={index}
          style={[styles.dot, { backgroundColor: index === current ? currentColor : color }]}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flexDirection: 'row', flexWrap: 'wrap' },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 5, paddingVertical: 8 },
  dot: { width: 12, height: 4, borderRadius: 2 },
  empty: { minHeight: leastHeight, alignItems: 'center', justifyContent: 'center' },
  emptyText: { color: '#999', fontSize: Size(14) },
});
