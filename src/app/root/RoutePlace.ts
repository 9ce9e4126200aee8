import { StackActions, type NavigationProp, type NavigationState } from '@react-navigation/native';
import type { ScreenLink } from '@/base/nav/link';
import { noteUser } from '@/base/nav/screenUsers';

type Navigation = NavigationProp<any, any, any, any, any, any>;

function once(act: () => void) {
  let isOver = false;
  return () => {
    if (!isOver) act();
    isOver = true;
  };
}

/** The place of a route in the stack, or of a tab. */
export class RoutePlace implements ScreenLink {
  private readonly presses = new Map<() => boolean, number>();
  private holds = 0;
  private swipeHolds = 0;

  constructor(
    readonly name: string,
    readonly key: string,
    private readonly navigation: Navigation,
  ) {}

  /** Notes who opens the screen; a tab is everybody's. Returns the function that forgets it. */
  noteUser() {
    const { type, routes }: NavigationState = this.navigation.getState();
    const below = routes[routes.findIndex(({ key }) => key === this.key) - 1]?.key;
    return type === 'stack' ? noteUser(this.name, this.key, below) : () => {};
  }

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

  onLeave = (press: () => boolean) => this.onBack(press, -1);

  pressBack = () =>
    this.holds > 0 || [...this.presses].sort(([, a], [, b]) => b - a).some(([press]) => press());

  hold = () => {
    this.holds += 1;
    const release = this.holdSwipe();
    return once(() => {
      this.holds -= 1;
      release();
    });
  };

  holdSwipe = () => {
    this.setSwipeHolds(1);
    return once(() => this.setSwipeHolds(-1));
  };

  private setSwipeHolds(change: 1 | -1) {
    this.swipeHolds += change;
    this.navigation.setOptions({ gestureEnabled: this.swipeHolds ? false : undefined });
  }
}
