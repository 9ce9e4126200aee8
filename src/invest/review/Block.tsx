import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { text } from '@/ui/text';

/** A card of a detail with its title. */
export const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.block}>
    <Text style={text.heading}>{title}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({ block: { ...basestyle.card, gap: 10, padding: 12 } });
