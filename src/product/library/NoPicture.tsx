import { StyleSheet, View } from 'react-native';
import { colours } from '@/ui/colours';
import { Picture } from '@/ui/pictures/Picture';
import { TesmarImages } from '@/ui/pictures/TesmarImages';

/** Stands at the head of a product that has no pictures yet. */
export const NoPicture = () => (
  <View style={styles.place}>
    <Picture name={TesmarImages.default_png} size={180} />
  </View>
);

const styles = StyleSheet.create({
  place: { height: 350, alignItems: 'center', justifyContent: 'center', backgroundColor: colours.rule },
});
