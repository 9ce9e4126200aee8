/*
 * Shows the menus and dropdowns on the page, and two of the menus again inside a modal. The
 * choices that are kept live in the state of this one component: they go down as props and come
 * back through onSelect into setState. Controls that use the same field therefore follow each
 * other. A choice made in the modal also shows on the page behind it.
 */
import { Component, createRef } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { demoOrigin } from '@/base/demoOrigin';
import { AppColor } from '@/base/theme';
import { colours } from '@/ui/colours';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { DropDownTrigger } from '@/ui/popups/DropDownTrigger';
import { DropSearchBar } from '@/ui/popups/DropSearchBar';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { PopupSelect } from '@/ui/popups/PopupSelect';
import { Toast } from '@/ui/Toast';
import { Example, Press } from '../Example';

const sources = ['自有车辆', '外调车辆', '客户自提'];
/**
 * Ids start at 0 and names at 1, so 经手人1 has the id 0. A test of an id for truth would take this
 * person for no choice.
 */
const people = Array.from({ length: 60 }, (_, index) => ({ id: index, name: `经手人${index + 1}` }));

/**
 * For person and status the whole chosen object is kept, for source and waybill just the text, for
 * several a list of names. The optional ones are undefined until something is chosen, but source
 * starts as an empty string because it is also the value of a controlled text input.
 */
interface Chosen {
  source: string;
  person?: (typeof people)[number];
  status?: { name: string };
  several: string[];
  waybill?: string;
  open: boolean;
}

export default class MenusSection extends Component<{}, Chosen> {
  override state: Chosen = { source: '', several: ['经手人1', '经手人2'], open: false };
  private readonly menu = createRef<MenuTriggerView>();

  /**
   * An empty text counts as no choice, just like undefined: both give the hint in the label
   * colour. Called with 楼层 alone, it shows 选择楼层.
   */
  private renderField = (title: string, text?: string) => (
    <View style={styles.field}>
      <Text>{title}</Text>
      <Text style={{ color: text ? colours.ink : colours.label }}>{text || `选择${title}`}</Text>
    </View>
  );

  /**
   * The input and the menu around it write the same field. Picking an entry replaces what was
   * typed, and typing can leave a text that is not among the entries; the 车辆来源 menu then gets that
   * text as its current value.
   */
  private renderInput = () => (
    <MenuTriggerView data={sources} onSelect={(next) => this.setState({ source: next })}>
      <View style={styles.field}>
        <Text>备注</Text>
        <TextInput
          value={this.state.source}
          onChangeText={(source) => this.setState({ source })}
          placeholder="输入或选择备注"
          style={{ textAlign: 'right', height: 40 }}
        />
      </View>
    </MenuTriggerView>
  );

  /**
   * The options come from the address instead of from data. The state keeps the second argument of
   * onSelect, a string, and the same string goes back as currentValue. The extra head entry uses
   * the key code, because label names that key as the one to show.
   */
  private renderRemote = () => (
    <MenuTriggerView
      url={`${demoOrigin}/demo/showcase/waybillOptions`}
      label="code"
      currentValue={this.state.waybill}
      defaultHeadData={[{ code: '全部' }]}
      ContextMenuStyle={{ width: '80%' }}
      onSelect={(_, code) => this.setState({ waybill: code })}
    >
      {this.renderField('运单', this.state.waybill)}
    </MenuTriggerView>
  );

  /**
   * While the modal is open this is drawn twice, on the page and in the sheet, from the same
   * state. The person goes in as a whole object, with valueLabel naming its id, while the source
   * is its own value.
   */
  private renderMenus() {
    const { source, person } = this.state;
    return (
      <>
        <MenuTriggerView
          data={sources}
          currentValue={source}
          onSelect={(next) => this.setState({ source: next })}
        >
          {this.renderField('车辆来源', source)}
        </MenuTriggerView>
        <MenuTriggerView
          ref={this.menu}
          data={people}
          showSearchBox
          closeClearFilter
          valueLabel="id"
          currentValue={person}
          ContextMenuStyle={{ width: '90%' }}
          onSelect={(next) => this.setState({ person: next })}
        >
          {this.renderField('经手人', person?.name)}
        </MenuTriggerView>
      </>
    );
  }

  override render() {
    // Both PopupSelects read and write the same names, so a choice in the multiline one appears in
    // the other as well. Names are what the state holds because label is name, and the two names
    // it starts with do occur in people.
    const { status, several, open } = this.state;
    return (
      <>
        <Example title="MenuTriggerView">
          {this.renderMenus()}
          {this.renderInput()}
          {this.renderRemote()}
        </Example>
        <Example title="DropDownTrigger">
          <DropDownTrigger menuList={people.slice(0, 5)} onPress={({ name }) => Toast.show(name)}>
            {this.renderField('楼层')}
          </DropDownTrigger>
        </Example>
        <Example title="DropSearchBar">
          <DropSearchBar
            dropDownData={[{ name: '待审核' }, { name: '已通过' }, { name: '已驳回，等待重新提交资料' }]}
            currentSel={status}
            onSelect={(next) => this.setState({ status: next })}
            onSearchPress={() => Toast.show('搜索')}
          />
        </Example>
        <Example title="PopupSelect">
          {[true, false].map((multiline) => (
            <PopupSelect
              key={String(multiline)}
              data={people}
              label="name"
              multiCheck
              multiline={multiline}
              localFilter
              selDataArr={several}
              allTitle="全部"
              placeholder="请选择"
              rightIcon={{ name: 'return-01', color: colours.label, size: 14 }}
              onSelect={(next) => this.setState({ several: next })}
              style={styles.field}
            />
          ))}
        </Example>
        <Example title="OverlayModal">
          <Press text="menus inside a modal" onPress={() => this.setState({ open: true })} />
        </Example>
        <OverlayModal
          visible={open}
          animationType="slide"
          onClose={() => this.setState({ open: false })}
          style={{ justifyContent: 'flex-end' }}
        >
          <View style={[styles.sheet, { borderColor: AppColor }]}>{this.renderMenus()}</View>
        </OverlayModal>
      </>
    );
  }
}

/**
 * A field has a least height and not a fixed one, so that the multiline PopupSelect can grow past
 * 44 when several names are chosen.
 */
const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: 12,
    backgroundColor: colours.white,
  },
  sheet: { height: 300, borderTopWidth: 3, backgroundColor: colours.white },
});
