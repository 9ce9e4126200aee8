import { Component, createRef } from 'react';
import { ScrollView, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Size } from '@/base/constStr';
import { spendTap } from '@/base/taps';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { requiredMark } from '@/ui/marks/requiredMark';
import { PopupTrigger } from '@/ui/overlay/PopupTrigger';
import { TickOption } from '@/ui/popups/MenuOption';
import { SubmitButton } from '@/ui/SubmitButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

interface InstallerMenuProps {
  data?: { name: string }[] | null;
  /** The chosen names. */
  selectedArr: string[];
  callback(names: string[]): void;
  ContextMenuStyle?: StyleProp<ViewStyle>;
  minHeight?: number;
  maxHeight?: number;
  disabled?: boolean;
  onPress?(): void;
  onClose?(): void;
}

/** Who did the work. What is ticked in the menu counts once it is confirmed. */
export class InstallerMenuTriggerView extends Component<InstallerMenuProps, { ticked: string[] }> {
  override state = { ticked: this.props.selectedArr };
  private readonly menu = createRef<PopupTrigger>();

  private begin = () => this.setState({ ticked: this.props.selectedArr });

  private toggle = (name: string) =>
    this.setState(({ ticked }) => ({
      ticked: ticked.includes(name) ? ticked.filter((other) => other !== name) : [...ticked, name],
    }));

  private confirm = () => {
    this.menu.current?.close();
    this.props.callback(this.state.ticked);
  };

  private renderMenu = () => {
    const { data, minHeight = 40, maxHeight = 250 } = this.props;
    const names = [...new Set(listOf(data).map(({ name }) => name))];
    return (
      <>
        <ScrollView style={{ minHeight, maxHeight }}>
          {names.map((name) => (
            <TickOption
              key={name}
              text={name}
              isOn={this.state.ticked.includes(name)}
              onPress={() => this.toggle(name)}
            />
          ))}
        </ScrollView>
        <SubmitButton text="确定" onClick={this.confirm} style={styles.confirm} />
      </>
    );
  };

  private remove(name: string) {
    // The next one moves under the finger.
    spendTap();
    this.props.callback(this.props.selectedArr.filter((other) => other !== name));
  }

  private renderName = (name: string) => (
    <Touch
      key={name}
      aria-label={`移除${name}`}
      disabled={this.props.disabled}
      onPress={() => this.remove(name)}
      style={styles.chip}
    >
      <Text numberOfLines={1} style={[text.note, styles.name]}>
        {name}
      </Text>
      <IconFont name="close-circle-fill" size={14} color={colours.faint} />
    </Touch>
  );

  override render() {
    const { selectedArr, maxHeight = 250, ContextMenuStyle, disabled, onPress, onClose } = this.props;
    return (
      <PopupTrigger
        ref={this.menu}
        disabled={disabled}
        popupStyle={ContextMenuStyle}
        popupHeight={maxHeight + 60}
        renderPopup={this.renderMenu}
        onPress={onPress}
        onOpen={this.begin}
        onClose={onClose}
        style={styles.row}
      >
        <Text style={styles.title}>安装姓名{requiredMark()}</Text>
        <View style={styles.names}>
          {selectedArr.slice(0, 3).map(this.renderName)}
          {selectedArr.length > 3 && <Text style={text.body}>…</Text>}
          {!selectedArr.length && <Text style={styles.hint}>请选择安装姓名</Text>}
        </View>
        <IconFont name="return-01" size={Size(14)} color="#999" />
      </PopupTrigger>
    );
  }
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 50,
    marginBottom: 1,
    paddingHorizontal: 10,
    backgroundColor: colours.white,
  },
  title: { ...text.body, color: colours.label },
  names: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 6,
    marginRight: 14,
    paddingVertical: 6,
  },
  hint: { ...text.body, color: '#CAD6E1' },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 32,
    maxWidth: 120,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: colours.tint,
  },
  name: { flexShrink: 1 },
  confirm: { marginVertical: 8 },
});
