import type { ReactNode } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { screenHeight, screenWidth } from '@/base/constStr';
import type { Values } from '@/base/net/address';
import type { Urls } from '@/base/records';
import { colours } from '@/ui/colours';
import { Holder } from '@/ui/Holder';
import { IconFont } from '@/ui/IconFont';
import { Tick } from '@/ui/marks/Tick';
import { TickOption } from '@/ui/popups/MenuOption';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { LeafletPostPicker } from './LeafletPostPicker';
import type { LeafletStaffRecord } from './records';

interface StaffPickerProps {
  urls?: Urls;
  /** Whose staff is offered: everybody's where there are none. */
  deptIds?: (string | number)[];
  /** The screen keeps the choice. */
  chosen: LeafletStaffRecord[];
  onChoose(chosen: LeafletStaffRecord[]): void;
  disabled?: boolean;
  /** A tap while it is disabled, to say why. */
  onDisabledPress?(): void;
  /** What opens it. */
  children: ReactNode;
}

interface StaffPickerState {
  /** The post to which the list is narrowed. */
  post?: string;
  showsChosen?: boolean;
}

const everybody: never[] = [];

const has = (people: LeafletStaffRecord[], { jobNum }: LeafletStaffRecord) =>
  people.some((person) => person.jobNum === jobNum);

/** Makes anything open the list of the staff, of whom several can be chosen. */
export class StaffPicker extends Holder<StaffPickerProps, StaffPickerState> {
  override state: StaffPickerState = {};
  protected override backend = 'microLeaflet' as const;

  /** The departments are the whole body. */
  private request = (url: string, { page, pageSize, searchKey, deptIds, dutyGradeName }: Values) =>
    this.api.post(url, deptIds as object, { query: { page, pageSize, searchKey, dutyGradeName } });

  private renderPerson = (person: LeafletStaffRecord, _: number, isChosen: boolean) => (
    <Text style={[text.value, styles.person, isChosen && styles.chosen]}>
      {person.jobNum}-{person.userName}
      <Text style={[text.note, isChosen && styles.chosen]}>{`\u00a0/ ${person.dutyGradeName ?? ''}`}</Text>
    </Text>
  );

  private renderTools = (loaded: LeafletStaffRecord[]) => {
    const { chosen, onChoose } = this.props;
    const { post, showsChosen } = this.state;
    const isAll =
      loaded.length > 0 && loaded.length === chosen.length && loaded.every((person) => has(chosen, person));
    return (
      <View style={styles.tools}>
        <ToolTick text="全选" isOn={isAll} onPress={() => onChoose(isAll ? [] : [...loaded])} />
        {chosen.length > 0 && (
          <Touch onPress={() => onChoose([])} style={styles.tool}>
            <IconFont name="iconfontlajitong" size={14} color={colours.label} />
            <Text style={text.note}>清空所选</Text>
          </Touch>
        )}
        <ToolTick
          text={`显示(已选${chosen.length})`}
          isOn={Boolean(showsChosen)}
          onPress={() => this.setState({ showsChosen: !showsChosen })}
        />
        <LeafletPostPicker
          load={() => this.api.get('getPositionList')}
          post={post}
          onChoose={(next) => this.setState({ post: next })}
        />
      </View>
    );
  };

  private renderChosen() {
    const { chosen, onChoose } = this.props;
    return (
      <FlatList
        data={chosen}
        keyExtractor={({ jobNum }, index) => jobNum ?? String(index)}
        renderItem={({ item, index }) => (
          <TickOption isOn onPress={() => onChoose(chosen.filter(({ jobNum }) => jobNum !== item.jobNum))}>
            {this.renderPerson(item, index, true)}
          </TickOption>
        )}
        keyboardShouldPersistTaps="handled"
        style={styles.aside}
      />
    );
  }

  override render() {
    const { deptIds = everybody, chosen, onChoose, disabled, onDisabledPress, children } = this.props;
    const { post: dutyGradeName, showsChosen } = this.state;
    return (
      <MenuTriggerView
        multiCheck
        url="getUserBydept"
        request={this.request}
        requestParams={{ deptIds, dutyGradeName }}
        pageSize={40}
        placeholderSearch="搜索关键字"
        label="jobNum"
        currentValue={chosen}
        onSelect={onChoose}
        renderOptionRow={this.renderPerson}
        listHeader={this.renderTools}
        listAside={showsChosen && this.renderChosen()}
        minHeight={listHeight}
        maxHeight={listHeight}
        disabled={disabled}
        onDisabledPress={onDisabledPress}
        ContextMenuStyle={{ marginLeft: 10, width: screenWidth - 20 }}
      >
        {children}
      </MenuTriggerView>
    );
  }
}

interface ToolTickProps {
  text: string;
  isOn: boolean;
  onPress(): void;
}

const ToolTick = ({ text: label, isOn, onPress }: ToolTickProps) => (
  <Touch role="checkbox" aria-checked={isOn} onPress={onPress} style={styles.tool}>
    <Tick isOn={isOn} size={14} />
    <Text style={[text.note, isOn && styles.chosen]}>{label}</Text>
  </Touch>
);

const listHeight = 0.4 * screenHeight;

const styles = StyleSheet.create({
  tools: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 12,
    paddingHorizontal: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  tool: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 40 },
  person: { flexShrink: 1 },
  chosen: { color: colours.blue },
  aside: { height: listHeight, backgroundColor: colours.tint },
});
