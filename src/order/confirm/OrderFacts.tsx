import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';

/** What is settled before the order is confirmed: pairs of a title and a value. */
export const OrderFacts = ({ facts }: { facts: Record<string, unknown> }) => (
  <View style={styles.facts}>
    {Object.entries(facts).map(([title, value]) => (
      <View key={title} style={styles.fact}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.value}>{isDataValid(value) ? String(value) : '无'}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  facts: { flexDirection: 'row', flexWrap: 'wrap', padding: 10, backgroundColor: '#fff' },
  fact: { width: '50%', flexDirection: 'row', gap: 8, paddingVertical: 4 },
  title: { color: '#999', fontSize: Size(13), lineHeight: Size(19) },
  value: { flex: 1, color: '#333', fontSize: Size(13), lineHeight: Size(19) },
});
