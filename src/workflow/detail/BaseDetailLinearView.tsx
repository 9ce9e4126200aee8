import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { screenHeight, screenWidth } from '@/base/constStr';
import { Picture } from '@/ui/pictures/Picture';

const statusColors: Record<string, string | undefined> = {
  '-1': '#5D7797',
  0: '#5D7797',
  1: '#0D75F6',
  2: '#F78C18',
  3: '#00B3B5',
  4: '#79838F',
};

interface BaseDetailLinearViewProps {
  /** Of the application. */
  status?: number | string | null;
  children?: ReactNode;
}

/** The ground of a detail page, in the colour of the application's status. */
export function BaseDetailLinearView({ status, children }: BaseDetailLinearViewProps) {
  const color = statusColors[String(status)] ?? '#0D75F6';
  return (
    <View style={styles.page}>
      <LinearGradient colors={[color, `${color}00`]} style={StyleSheet.absoluteFill} />
      <Picture
        name="linear_write"
        width={0.5 * screenWidth}
        height={0.3 * screenHeight}
        style={styles.light}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F6F7F8' },
  light: { position: 'absolute', top: 0, left: 0 },
});
