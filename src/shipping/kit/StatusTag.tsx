import { StyleSheet, Text, type ColorValue } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { text } from '@/ui/text';

/** A word on a coloured ground: a state, or what is special about a plan. */
export const StatusTag = ({ name, color }: { name?: string | null; color: ColorValue }) =>
  name ? <Text style={[styles.tag, { backgroundColor: color }]}>{name}</Text> : null;

const styles = StyleSheet.create({
  tag: { ...basestyle.dynamicText, ...text.tag, flexShrink: 0 },
});
