import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';

interface NoticeProps {
  text: string;
  color?: string;
}

/** A warning between the rows of a form. */
export const Notice = ({ text: words, color = '#E07B00' }: NoticeProps) => (
  <View style={styles.box}>
    <Text style={[text.note, styles.words, { color }]}>{words}</Text>
  </View>
);

const styles = StyleSheet.create({
  box: { marginBottom: 1, padding: 10, backgroundColor: colours.white },
  words: { padding: 8, borderRadius: 4, backgroundColor: '#FFF4E5' },
});
