/*
 * Draws the app's pictures in groups so that they can be compared on one screen. The bundled ones
 * come from the keys of the picture table, so a picture added there turns up here without a
 * change: names that fit the tab pattern go first, and the rest are split by their own width into
 * small and large. Module icons, pictures loaded by address and placeholders stretched to other
 * formats follow, with their cases written out by hand.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { settings } from '@/base/settings';
import { ModuleIcon } from '@/ui/pictures/ModuleIcon';
import { modules } from '@/ui/pictures/modules';
import { Picture } from '@/ui/pictures/Picture';
import { pictures, type PictureName } from '@/ui/pictures/pictures';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { text } from '@/ui/text';
import { Example } from '../Example';

/**
 * Object.keys is typed as string[], hence the cast; without it the names could not index pictures
 * or be passed to Picture.
 */
const names = Object.keys(pictures) as PictureName[];
/**
 * Anchored at both ends, so the whole name must fit: home, b_home and b_home_sel are tabs, while
 * home2 would fall through to the other groups.
 */
const isTab = (name: string) => /^(b_)?(home|pro|news|msg|my)(_sel)?$/.test(name);
/**
 * Goes by the picture's own box and not by the size it is drawn at: a first value of 49 is small,
 * 50 is large.
 */
const isSmall = (name: PictureName) => pictures[name]().box[0] < 50;

const Named = ({ name, size }: { name: PictureName; size: number }) => (
  <View style={styles.cell}>
    <Picture name={name} size={size} />
    <Text style={styles.name}>{name}</Text>
  </View>
);

export default function PicturesSection() {
  // Tabs are taken out before the split by size, and the large group is the plain negation of
  // isSmall, so each picture lands in exactly one of the three groups.
  const others = names.filter((name) => !isTab(name));
  return (
    <>
      <Example title="Tabs">
        <View style={styles.wrap}>
          {names.filter(isTab).map((name) => (
            <Named key={name} name={name} size={28} />
          ))}
        </View>
      </Example>
      <Example title="Modules, for the staff and for partners; the last one is unknown">
        <View style={styles.wrap}>
          {[...Object.keys(modules), '?'].map((code) => (
            <View key={code} style={styles.cell}>
              <View style={styles.both}>
                <ModuleIcon code={code} />
                <ModuleIcon code={code} outside />
              </View>
              <Text style={styles.name}>{code}</Text>
            </View>
          ))}
        </View>
      </Example>
      <Example title="Small ones">
        <View style={styles.wrap}>
          {others.filter(isSmall).map((name) => (
            <Named key={name} name={name} size={36} />
          ))}
        </View>
      </Example>
      <Example title="Large ones">
        <View style={styles.wrap}>
          {others
            .filter((name) => !isSmall(name))
            .map((name) => (
              <Named key={name} name={name} size={165} />
            ))}
        </View>
      </Example>
      <Example title="From the web: there, on its way or missing">
        <View style={styles.wrap}>
          {[`${settings.platformUrl}/drawing/door/3.jpg`, ''].map((uri) => (
            <RemotePicture
              key={uri}
              uri={uri}
              placeholder={<Picture name="load_bg" size={100} />}
              style={styles.remote}
            />
          ))}
        </View>
      </Example>
      <Example title="Placeholders in other formats">
        <ScrollView horizontal contentContainerStyle={styles.row}>
          <Picture name="load_bg" width={160} height={80} />
          <Picture name="door_nodata_width" width={160} height={110} />
          <Picture name="door_nodata_height" width={76} height={165} />
          <Picture name="customer_xq" width={360} height={150} />
        </ScrollView>
      </Example>
    </>
  );
}

/**
 * The row style does not wrap, because it lays out the content of a horizontal ScrollView: the
 * four placeholders take 160 + 160 + 76 + 360, with gaps and padding 816, more than a phone held
 * upright is wide. The remote box of 100 by 100 matches the placeholder's size of 100; change the
 * two together.
 */
const styles = StyleSheet.create({
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingHorizontal: 12 },
  row: { gap: 12, paddingHorizontal: 12 },
  cell: { minWidth: 60, alignItems: 'center' },
  both: { flexDirection: 'row', gap: 6 },
  remote: { width: 100, height: 100 },
  name: { ...text.note, marginTop: 4 },
});
