import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '../basestyle';
import { colours } from '../colours';
import type { MenuEntry } from '../menu/MenuEntry';
import { MenuRow } from '../menu/MenuRow';
import { text } from '../text';
import { MenuScreen } from './MenuScreen';

/** A `MenuScreen` with few entries or long titles: they lie below each other. */
export abstract class MenuListScreen<
  Entry extends MenuEntry = MenuEntry,
  Params extends object = {},
  State = {},
> extends MenuScreen<Entry, Params, State> {
  /** Stands in front of the arrow. */
  protected noteOf(entry: Entry): ReactNode {
    const count = this.countOf(entry);
    return count > 0 && <Text style={styles.count}>{count > 99 ? '99+' : count}</Text>;
  }

  protected override renderMenu(entries: Entry[]): ReactNode {
    return (
      <View style={[basestyle.card, styles.menu]}>
        {entries.map((entry) => (
          <MenuRow
            key={entry.id}
            icon={entry.icon}
            iconSize={entry.iconSize}
            iconColor={entry.bgColor}
            title={entry.title}
            subtitle={entry.subtitle}
            note={this.noteOf(entry)}
            onPress={() => this.openEntry(entry)}
          />
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  menu: { marginTop: 10, overflow: 'hidden' },
  count: {
    ...text.tag,
    minWidth: 20,
    paddingHorizontal: 5,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colours.white,
    overflow: 'hidden',
    backgroundColor: colours.red,
    textAlign: 'center',
  },
});
