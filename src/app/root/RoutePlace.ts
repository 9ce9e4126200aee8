import { StackActions, type NavigationProp, type NavigationState } from '@react-navigation/native';
import type { ScreenLink } from '@/base/nav/link';

type Navigation = NavigationProp<any, any, any, any, any, any>;

/** The place of a route in the stack, or of a tab. */
export class RoutePlace implements ScreenLink {
  private readonly presses = new Map<() => boolean, number>();
  private holds = 0;

  constructor(
    readonly name: string,
    readonly key: string,
    private readonly navigation: Navigation,
  ) {}

  isFocused = () => this.navigation.isFocused();

  close = (source = this.key) => {
    const { key: target, routes }: NavigationState = this.navigation.getState();
    if (routes.some((route) => route.key === source))
      this.navigation.dispatch({ ...StackActions.pop(), source, target });
  };

  on = (event: 'focus' | 'blur', listener: (byTab: boolean) => void) =>
    this.navigation.addListener(event, () => listener(false));

  onBack = (press: () => boolean, depth: number) => {
    // A place may be asked for the same thing twice.
    const entry = () => press();
    this.presses.set(entry, depth);
    return () => void this.presses.delete(entry);
  };

  pressBack = () =>
    this.holds > 0 || [...this.presses].sort(([, a], [, b]) => b - a).some(([press]) => press());

  hold = () => {
    this.setHolds(1);
    let isOver = false;
    return () => {
      if (!isOver) this.setHolds(-1);
      isOver = true;
    };
  };

  /** An iPhone's user leaves a screen with a swipe, too. */
  private setHolds(change: 1 | -1) {
    this.holds += change;
    this.navigation.setOptions({ gestureEnabled: this.holds ? false : undefined });
  }
}
