import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';

/** What the parties agree to, as it will stand in the contract. */
export const Clause = ({ words }: { words: string }) => (
  <View style={styles.box}>
    <Text style={styles.title}>补充条款</Text>
    <Text style={text.body}>{words}</Text>
  </View>
);

const styles = StyleSheet.create({
  title: { ...text.body, color: colours.label },
  box: { gap: 6, marginBottom: 1, padding: 10, backgroundColor: colours.white },
});
