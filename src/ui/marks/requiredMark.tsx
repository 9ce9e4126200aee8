import { StyleSheet, Text } from 'react-native';
import { colours } from '../colours';
import { text } from '../text';

/** Stands behind the title of what has to be filled in. */
export const requiredMark = () => <Text style={styles.star}> *</Text>;

const styles = StyleSheet.create({ star: { ...text.note, color: colours.red } });
