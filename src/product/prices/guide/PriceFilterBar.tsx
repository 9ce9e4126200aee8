import { Component, createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { navheight } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { glyphOf, type GlyphName } from '@/ui/icons/glyphs';
import { FloorMenuPicker } from '@/ui/pickers/FloorMenuPicker';
import { SidePopupList } from '@/ui/pickers/SidePopupList';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { Base, ClassMenu, Level, PriceClass, PriceFilter } from './priceFilter';

interface PriceFilterBarProps {
  classes: PriceClass[];
  filter: PriceFilter;
  onChange(filter: PriceFilter): void;
  onMenu(entry: ClassMenu): void;
  onSearch(): void;
}

const barHeight = 48;

/** Narrows the guide prices to a class, a level of customers and a base, and leads to what belongs to the class. */
export class PriceFilterBar extends Component<PriceFilterBarProps> {
  private readonly classMenu = createRef<FloorMenuPicker>();
  private readonly levelMenu = createRef<SidePopupList<Level>>();
  private readonly baseMenu = createRef<SidePopupList<Base>>();

  private openClasses = () => {
    const { classes, filter, onChange } = this.props;
    this.classMenu.current?.toogle(
      ({ selObj }) => onChange({ selObj: classes.find(({ id }) => id === selObj.id) }),
      classes,
      filter.selObj,
    );
  };

  private renderMenus() {
    const { filter, onChange } = this.props;
    const { selObj, selLevel } = filter;
    return (
      <>
        <FloorMenuPicker ref={this.classMenu} label="name" backclose style={styles.below} />
        <SidePopupList
          ref={this.levelMenu}
          isFull
          label="daleilevel"
          style={styles.below}
          onItemClick={(level) => onChange({ selObj, selLevel: level })}
        />
        <SidePopupList
          ref={this.baseMenu}
          isFull
          label="showtext"
          style={styles.below}
          onItemClick={(base) => onChange({ selObj, selLevel, selJidi: base })}
        />
      </>
    );
  }

  override render() {
    const { onMenu, onSearch } = this.props;
    const { selObj, selLevel, selJidi } = this.props.filter;
    const levels = listOf(selObj?.allowlevel);
    const bases = listOf(selLevel?.companys);
    return (
      <>
        <View style={styles.bar}>
          <Choice label="门类" name={selObj?.name} onPress={this.openClasses} />
          {levels.length > 1 && (
            <Choice
              label="客户"
              name={`${String(selLevel?.daleilevel ?? '').toUpperCase()}类`}
              note="客户"
              onPress={() => this.levelMenu.current?.toggle(levels, selLevel)}
            />
          )}
          {bases.length > 0 && (
            <Choice
              label="基地"
              name={selJidi?.showtext}
              onPress={() => this.baseMenu.current?.toggle(bases, selJidi)}
            />
          )}
          {listOf(selObj?.menus).map((entry) => (
            <Entry
              key={entry.title}
              icon={glyphOf(entry.icon)}
              title={entry.title}
              onPress={() => onMenu(entry)}
            />
          ))}
          <Entry icon="search" title="搜索" onPress={onSearch} />
        </View>
        {this.renderMenus()}
      </>
    );
  }
}

interface ChoiceProps {
  /** What is chosen here, for a screen reader. */
  label: string;
  name?: string;
  note?: string;
  onPress(): void;
}

const Choice = ({ label, name, note, onPress }: ChoiceProps) => (
  <Touch onPress={onPress} style={styles.choice} aria-label={`${label} ${name ?? ''}`}>
    <View style={styles.names}>
      <Text numberOfLines={note ? 1 : 2} style={styles.name}>
        {name}
      </Text>
      {note && <Text style={text.note}>{note}</Text>}
    </View>
    <IconFont name="sanjiaoxingxia" size={9} color={colours.faint} />
  </Touch>
);

const Entry = ({ icon, title, onPress }: { icon: GlyphName; title: string; onPress(): void }) => (
  <Touch onPress={onPress} style={styles.entry}>
    <IconFont name={icon} size={16} color={colours.blue} />
    <Text numberOfLines={1} style={text.note}>
      {title}
    </Text>
  </Touch>
);

const styles = StyleSheet.create({
  bar: { ...basestyle.horizontal, height: barHeight, paddingHorizontal: 6, backgroundColor: colours.white },
  choice: { ...basestyle.horizontal, flex: 1, gap: 3, justifyContent: 'center', height: barHeight },
  names: { flexShrink: 1, alignItems: 'center' },
  name: { ...text.value, textAlign: 'center' },
  entry: {
    flexShrink: 1,
    gap: 3,
    alignItems: 'center',
    justifyContent: 'center',
    height: barHeight,
    paddingHorizontal: 5,
  },
  below: { top: navheight + barHeight },
});
