import { Component, createContext, useSyncExternalStore, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenBoundary } from '../ScreenBoundary';
import { LayerToast } from '../Toast';

interface Popup {
  content: ReactNode;
  /** Without it the back key passes by. */
  close?(): void;
}

interface LayerHostProps {
  /** False while the layer fades out: toasts then go to the layer below. */
  open?: boolean;
  children: ReactNode;
}

/** The layer that a component stands in. */
export const LayerContext = createContext<LayerHost | null>(null);

const layers: LayerHost[] = [];

/** The layer that nothing covers. One that fades out is gone already. */
export const topLayer = () => layers.findLast(({ props }) => props.open !== false);

/** Whether the user has a dialog in front of him, which may hold what he typed. */
export const hasDialog = () => layers.filter(({ props }) => props.open !== false).length > 1;

const followers = new Set<() => void>();
const follow = (changed: () => void) => {
  followers.add(changed);
  return () => void followers.delete(changed);
};
const tellFollowers = () => followers.forEach((changed) => changed());

/** The layer that gets the keys of a keyboard: the highest one, also while it fades out. */
export const useHighestLayer = () => useSyncExternalStore(follow, () => layers.at(-1));

/**
 * One layer of the app: the root's, or a modal's own. What lies over its content (toasts, anchored pop-ups) is
 * drawn here, because a modal covers everything that is drawn below it.
 */
export class LayerHost extends Component<LayerHostProps, { popups: ReadonlyMap<string, Popup> }> {
  override state = { popups: new Map<string, Popup>() };

  override componentDidMount() {
    layers.push(this);
    tellFollowers();
  }

  override componentWillUnmount() {
    layers.splice(layers.indexOf(this), 1);
    tellFollowers();
    for (const { close } of this.state.popups.values()) close?.();
  }

  /** Draws a pop-up, or draws it anew. */
  draw(key: string, popup: Popup) {
    this.setState(({ popups }) => ({ popups: new Map(popups).set(key, popup) }));
  }

  remove(key: string) {
    this.setState(({ popups }) => ({ popups: new Map([...popups].filter(([other]) => other !== key)) }));
  }

  /** Closes the topmost pop-up. False when there is none. */
  closePopup() {
    const top = [...this.state.popups.values()].findLast(({ close }) => close);
    top?.close?.();
    return Boolean(top);
  }

  override render() {
    const { open = true, children } = this.props;
    return (
      <LayerContext value={this}>
        <View style={styles.fill}>
          {children}
          {[...this.state.popups].map(([key, { content }]) => (
            <ScreenBoundary key={key}>{content}</ScreenBoundary>
          ))}
          {open && <LayerToast />}
        </View>
      </LayerContext>
    );
  }
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
