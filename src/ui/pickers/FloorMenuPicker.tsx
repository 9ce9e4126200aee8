import { Component, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { colours } from '../colours';
import { BelowBar } from './BelowBar';
import { Floors, type FloorNode } from './floors/Floors';

export type { FloorNode };

/** A chosen node without its children, and its position on its floor; the position alone, -1, for none. */
type FloorEntry = FloorNode & { index: number };

export interface FloorChoice {
  /** One entry a floor. */
  selArray: FloorEntry[];
  /** The chosen nodes, each holding the next one under the child key. */
  selData: FloorNode;
  /** The chosen leaf. */
  selObj: FloorNode;
}

type OnFloorChoice = (choice: FloorChoice) => void;

export interface FloorMenuProps {
  data?: FloorNode[];
  /** The path that is chosen at first, in the form of `selData`. */
  defaultData?: FloorNode;
  callback?: OnFloorChoice;
  label?: string;
  childLabel?: string;
  /** Floors begin with nothing chosen instead of their first node. */
  noFirstSel?: boolean;
  /** Shown from the start. */
  visiable?: boolean;
  /** Draws the floors alone, in their place on the page. */
  onlyContent?: boolean;
  /** A tap beside the panel closes it. */
  backclose?: boolean;
  /** The least width of each floor. */
  menuWidth?: number;
  onShow?(): void;
  onClose?(): void;
  /** The layer below the top bar; a page with another bar moves its `top`. */
  style?: StyleProp<ViewStyle>;
  bgStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
}

interface FloorMenuState {
  isShow: boolean;
  data: FloorNode[];
  floorMenus: FloorNode[][];
  selArray: FloorEntry[];
  defaultData: FloorNode;
  callBack?: OnFloorChoice;
}

/** Chooses a leaf of a tree, floor by floor. What ends the choice is for `isLeaf` to say. */
export class FloorMenuPicker extends Component<FloorMenuProps, FloorMenuState> {
  override state: FloorMenuState = {
    isShow: false,
    data: listOf(this.props.data),
    floorMenus: [],
    selArray: [],
    defaultData: this.props.defaultData ?? {},
  };

  override componentDidMount() {
    if (this.props.visiable) this.show();
  }

  /** Opens at `defaultData`, or at the last choice. */
  show = (callBack?: OnFloorChoice | null, data?: FloorNode[] | null, defaultData?: FloorNode | null) => {
    const tree = listOf(data ?? this.props.data);
    const path = defaultData ?? this.state.defaultData;
    this.setState(
      {
        isShow: true,
        data: tree,
        defaultData: path,
        callBack: callBack ?? this.props.callback,
        ...this.getMenus(tree, path),
      },
      this.props.onShow,
    );
  };

  toogle = (...opening: Parameters<FloorMenuPicker['show']>) =>
    this.isShow() ? this.closeModal() : this.show(...opening);

  closeModal = () => {
    if (this.isShow()) this.setState({ isShow: false }, this.props.onClose);
  };

  isShow = () => this.state.isShow;

  /** What a tree begins with, as if it had been chosen; an empty record for an empty tree. */
  getFirstDefault = (data = listOf(this.props.data)): FloorChoice | {} => {
    const { floorMenus, selArray } = this.getMenus(data);
    const selObj = floorMenus.at(-1)?.[selArray.at(-1)!.index];
    return selObj ? { selArray, selData: this.getSelData(selArray), selObj } : {};
  };

  /** The floors along a path, with the chosen entry of each. */
  getMenus(tree: FloorNode[], path?: FloorNode): Pick<FloorMenuState, 'floorMenus' | 'selArray'> {
    const { label, childLabel } = this;
    const floorMenus: FloorNode[][] = [];
    const selArray: FloorEntry[] = [];
    let nodes: FloorNode[] | undefined = tree;
    while (nodes?.length) {
      const wanted = path?.[label];
      const index: number = isDataValid(wanted)
        ? nodes.findIndex((node) => String(node[label]) === String(wanted))
        : this.props.noFirstSel
          ? -1
          : 0;
      const { [childLabel]: children, ...node }: FloorNode = nodes[index] ?? {};
      floorMenus.push(nodes);
      selArray.push({ ...node, index });
      nodes = children;
      path = path?.[childLabel];
    }
    return { floorMenus, selArray };
  }

  /** The path that chosen entries make. */
  getSelData(selArray: FloorNode[]): FloorNode {
    const { childLabel } = this;
    return (
      selArray
        .filter(({ index }) => index !== -1)
        .reduceRight<FloorNode | undefined>((below, entry) => {
          const { index: _, [childLabel]: __, ...node } = entry;
          return below ? { ...node, [childLabel]: below } : node;
        }, undefined) ?? {}
    );
  }

  /** A tap on a node. */
  onItemSel(node: FloorNode, floor: number) {
    const { data, selArray, callBack } = this.state;
    const selData = this.getSelData([...selArray.slice(0, floor), node]);
    const menus = this.getMenus(data, selData);
    this.setState(menus);
    if (!this.isLeaf(node)) return;
    this.setState({ defaultData: selData });
    this.closeModal();
    callBack?.({ selArray: menus.selArray, selData, selObj: node });
  }

  protected isLeaf(node: FloorNode) {
    return !node[this.childLabel]?.length;
  }

  protected get label() {
    return this.props.label ?? 'dname';
  }

  protected get childLabel() {
    return this.props.childLabel ?? 'children';
  }

  override render() {
    const { isShow, floorMenus, selArray } = this.state;
    const { onlyContent, backclose, menuWidth, style, bgStyle, contentStyle, itemStyle } = this.props;
    const floors = (
      <Floors
        floors={floorMenus}
        chosen={selArray.map(({ index }) => index)}
        minWidth={menuWidth}
        {...{ label: this.label, childLabel: this.childLabel, itemStyle }}
        onChoose={(node, floor) => this.onItemSel(node, floor)}
      />
    );
    if (onlyContent) return isShow && floors;
    return (
      <BelowBar
        visible={isShow}
        onClose={this.closeModal}
        onTapBeside={backclose ? this.closeModal : undefined}
        dim={0.1}
        style={style}
        overlayStyle={bgStyle}
      >
        <Panel style={contentStyle}>{floors}</Panel>
      </BelowBar>
    );
  }
}

const Panel = ({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) => {
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.panel, { minHeight: 0.3 * height, maxHeight: 0.55 * height }, style]}>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  panel: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
    backgroundColor: colours.white,
  },
});
