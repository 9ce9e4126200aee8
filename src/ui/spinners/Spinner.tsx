import { StyleSheet, View } from 'react-native';
import { AppColor } from '@/base/theme';
import { Beating } from './Beating';

interface SpinnerProps {
  type: 'Wave' | 'ThreeBounce' | 'FadingCircleAlt';
  size?: number;
  color?: string;
}

const pieces = (count: number) => Array.from({ length: count }, (_, index) => index);

/** An endless sign of work in progress. */
export const Spinner = ({ type, size = 40, color = AppColor }: SpinnerProps) => {
  const fill = { backgroundColor: color };
  switch (type) {
    case 'Wave':
      return (
        <View style={[styles.row, { width: 1.25 * size, height: size }]}>
          {pieces(5).map((index) => (
            <Beating
              key={index}
              beat="wave"
              phase={1 - index / 12}
              style={[fill, { width: 0.15 * size, height: size }]}
            />
          ))}
        </View>
      );
    case 'ThreeBounce': {
      const dot = { width: 0.3 * size, height: 0.3 * size, borderRadius: size };
      return (
        <View style={[styles.row, { width: 1.25 * size, height: 0.3 * size }]}>
          {pieces(3).map((index) => (
            <Beating key={index} beat="bounce" phase={1 - 0.11 * index} style={[fill, dot]} />
          ))}
        </View>
      );
    }
    case 'FadingCircleAlt': {
      const dot = 0.16 * size;
      const place = (index: number) => ({
        left: (size - dot) * (0.5 + 0.5 * Math.sin((index / 6) * Math.PI)),
        top: (size - dot) * (0.5 - 0.5 * Math.cos((index / 6) * Math.PI)),
      });
      return (
        <View style={{ width: size, height: size }}>
          {pieces(12).map((index) => (
            <Beating
              key={index}
              beat="fade"
              phase={1 - index / 12}
              style={[fill, styles.onCircle, place(index), { width: dot, height: dot, borderRadius: dot }]}
            />
          ))}
        </View>
      );
    }
  }
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  onCircle: { position: 'absolute' },
});
