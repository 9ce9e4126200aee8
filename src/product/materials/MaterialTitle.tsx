import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { StateTag } from '@/ui/marks/StateTag';
import { text } from '@/ui/text';
import type { PublicityItem } from './materials';

interface MaterialTitleProps {
  material: PublicityItem;
  numberOfLines?: number;
}

/** The title, with its class in front. */
export const MaterialTitle = ({ material: { classname, title }, numberOfLines }: MaterialTitleProps) => (
  <View style={styles.line}>
    {Boolean(classname) && (
      <View style={styles.tag}>
        <StateTag outlined text={classname} color={colours.blue} />
      </View>
    )}
    <Text numberOfLines={numberOfLines} style={styles.title}>
      {title}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  tag: { maxWidth: '30%' },
  title: { ...text.heading, flex: 1 },
});
