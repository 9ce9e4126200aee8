import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';

/** Stands in a tab whose module is not part of the app yet. */
export default function NotOpenYet() {
  return (
    <View style={styles.page}>
      <Text style={styles.text}>模块暂未开放</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#F5F6FA' },
  text: { color: '#999', fontSize: Size(14) },
});
