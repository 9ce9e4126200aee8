import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { basestyle } from '../basestyle';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import { Picture } from '../pictures/Picture';
import type { PictureName } from '../pictures/pictures';
import { Touch } from '../press/Touch';
import { text } from '../text';
import { Screen } from './Screen';

interface PictureEntry {
  title: string;
  subtitle: string;
  picture: PictureName;
  route: string;
  /** What is special about it. */
  params: object;
}

/** A menu of a few entries, each with a picture of its own. */
export abstract class PictureMenuScreen extends Screen {
  protected abstract readonly entries: PictureEntry[];

  protected override renderContent() {
    return (
      <ScrollView contentContainerStyle={[styles.page, basestyle.bottomPadding]}>
        {this.entries.map(({ title, subtitle, picture, route, params }) => (
          <Touch
            key={title}
            style={styles.card}
            onPress={() => this.openModule(route, { title, urls: this.params.urls, ...params })}
          >
            <Picture name={picture} size={50} />
            <View style={styles.words}>
              <Text style={text.heading}>{title}</Text>
              <Text style={text.label}>{subtitle}</Text>
            </View>
            <IconFont name="right" size={16} color={colours.faint} />
          </Touch>
        ))}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  page: { gap: 10, paddingTop: 10 },
  card: { ...basestyle.card, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14 },
  words: { flex: 1, gap: 4 },
});
