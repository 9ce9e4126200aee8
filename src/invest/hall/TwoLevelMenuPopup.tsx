import { Component, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { BelowBar } from '@/ui/pickers/BelowBar';
import { Floors } from '@/ui/pickers/floors/Floors';

/** A class, or one of its parts. */
export interface MenuItem {
  id: number | string;
  classname: string;
  children?: MenuItem[] | null;
}

interface TwoLevelMenuPopupProps {
  data: MenuItem[];
  /** Gets a whole class, or a part with the class that it belongs to. */
  callback(parent: MenuItem, child?: MenuItem): void;
}

interface TwoLevelMenuPopupState {
  isOpen: boolean;
  parent?: MenuItem;
  child?: MenuItem;
}

/** The bar of the page, below which the menu opens. */
export const menuBarHeight = 40;

const isSame = (one?: MenuItem, other?: MenuItem) =>
  one !== undefined && other !== undefined && String(one.id) === String(other.id);

const placeOf = (items: MenuItem[], item?: MenuItem) => items.findIndex((one) => isSame(one, item));

/** Chooses a class or one of its parts. A class that has parts counts as chosen when the menu closes over it. */
export class TwoLevelMenuPopup extends Component<TwoLevelMenuPopupProps, TwoLevelMenuPopupState> {
  override state: TwoLevelMenuPopupState = { isOpen: false };
  private readonly items = this.props.data;
  /** The class that was reported last, while nothing else was chosen since. */
  private reported?: MenuItem;

  open = (parent?: MenuItem, child?: MenuItem) =>
    this.setState({ isOpen: true, parent: this.items[placeOf(this.items, parent)], child });

  close = () => {
    const { isOpen, parent, child } = this.state;
    if (!isOpen) return;
    this.setState({ isOpen: false });
    if (!parent?.children?.length || child || isSame(parent, this.reported)) return;
    this.reported = parent;
    this.props.callback(parent);
  };

  private choose = (parent: MenuItem, child?: MenuItem) => {
    this.reported = undefined;
    this.setState({ isOpen: false, parent, child });
  };

  private pressParent(item: MenuItem) {
    const isNew = !isSame(item, this.state.parent);
    if (item.children?.length) {
      if (isNew) this.setState({ parent: item, child: undefined });
      return;
    }
    this.choose(item);
    if (isNew) this.props.callback(item);
  }

  private pressChild(child: MenuItem) {
    const { parent, child: chosen } = this.state;
    if (isSame(child, chosen)) return;
    this.choose(parent!, child);
    this.props.callback({ id: parent!.id, classname: parent!.classname }, child);
  }

  override render() {
    const { isOpen, parent, child } = this.state;
    const floors = parent?.children?.length ? [this.items, parent.children] : [this.items];
    return (
      <BelowBar visible={isOpen} onClose={this.close} onTapBeside={this.close} dim={0.1}>
        <Panel>
          <Floors
            floors={floors}
            chosen={[placeOf(this.items, parent), placeOf(listOf(parent?.children), child)]}
            label="classname"
            childLabel="children"
            onChoose={(item, floor) =>
              floor ? this.pressChild(item as MenuItem) : this.pressParent(item as MenuItem)
            }
          />
        </Panel>
      </BelowBar>
    );
  }
}

const Panel = ({ children }: { children: ReactNode }) => {
  const { height } = useWindowDimensions();
  return <View style={[styles.panel, { maxHeight: height / 2 }]}>{children}</View>;
};

const styles = StyleSheet.create({
  panel: { minHeight: 200, marginTop: menuBarHeight, backgroundColor: colours.white },
});
