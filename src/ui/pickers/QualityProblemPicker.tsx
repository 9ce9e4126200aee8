import { Component } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenHeight, screenWidth } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { colours } from '../colours';
import { OverlayModal } from '../overlay/OverlayModal';
import { text } from '../text';
import type { FloorChoice, FloorNode } from './FloorMenuPicker';
import { LeafClosingFloorMenu } from './LeafClosingFloorMenu';

interface Opening {
  data: FloorNode[];
  defaultData: FloorNode;
  title: string;
  /** Where a node holds its children, and its text. */
  childName: string;
  label: string;
}

interface PickerState extends Opening {
  visible: boolean;
  /** Each opening has columns of its own. */
  opening: number;
}

/** Chooses an entry of a tree, column by column: a quality problem, a kind of fault, a key product. */
export class QualityProblemPicker extends Component<{}, PickerState> {
  override state: PickerState = {
    visible: false,
    opening: 0,
    data: [],
    defaultData: {},
    title: '',
    childName: 'subitem',
    label: 'name',
  };
  private callback?: (choice: FloorChoice) => void;

  /** Opens at `defaultData`, the `selData` of an earlier choice. */
  onShow = (
    data?: FloorNode[] | null,
    defaultData?: FloorNode | null,
    callback?: (choice: FloorChoice) => void,
    title = '',
    childName = 'subitem',
    label = 'name',
  ) => {
    this.callback = callback;
    this.setState(({ opening }) => ({
      title,
      childName,
      label,
      data: listOf(data),
      defaultData: defaultData ?? {},
      visible: true,
      opening: opening + 1,
    }));
  };

  close = () => this.setState({ visible: false });

  private choose = (choice: FloorChoice) => {
    // A second tap may still arrive while the picker fades out.
    if (!this.state.visible) return;
    this.close();
    this.callback?.(choice);
  };

  override render() {
    const { visible, opening, data, defaultData, title, childName, label } = this.state;
    return (
      <OverlayModal visible={visible} onClose={this.close} style={styles.layer} overlayStyle={styles.dim}>
        <View style={styles.panel}>
          <Text style={[text.title, styles.title]}>{title || '选择质量问题'}</Text>
          <LeafClosingFloorMenu
            key={opening}
            {...{ data, defaultData, label }}
            childLabel={childName}
            callback={this.choose}
            visiable
            onlyContent
            noFirstSel
            menuWidth={screenWidth / 3}
            itemStyle={styles.entry}
          />
        </View>
      </OverlayModal>
    );
  }
}

const rule = { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colours.rule };

const styles = StyleSheet.create({
  layer: { justifyContent: 'center' },
  dim: { backgroundColor: 'rgba(0,0,0,0.3)' },
  panel: { minHeight: 150, maxHeight: 0.6 * screenHeight, backgroundColor: colours.white },
  title: {
    ...rule,
    paddingHorizontal: 12,
    paddingVertical: 10,
    textAlign: 'center',
  },
  entry: rule,
});
