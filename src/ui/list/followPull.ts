interface Pull {
  /** Whether a pull may begin at all. */
  canStart(): boolean;
  moved(distance: number): void;
  /** Let go; a pull that was broken off ends at 0. */
  ended(distance: number): void;
}

type Point = Pick<Touch, 'clientX' | 'clientY'>;

/** A finger trembles by a few units before it is clear where it goes. */
const trembling = 6;

const isScrolled = (target: EventTarget | null, frame: HTMLElement) => {
  for (let node = target as HTMLElement | null; node && node !== frame; node = node.parentElement) {
    if (node.scrollTop > 0) return true;
  }
  return false;
};

/** A mouse that was let go over a row has not clicked it. */
const dropNextClick = () => {
  const stop = new AbortController();
  window.addEventListener('click', (event) => event.stopPropagation(), {
    capture: true,
    signal: stop.signal,
  });
  setTimeout(() => stop.abort());
};

/**
 * Reports downward pulls, by finger or mouse, on whatever stands at its top within `frame`. Returns the function
 * that stops it.
 */
export function followPull(frame: HTMLElement, pull: Pull) {
  const stop = new AbortController();
  const { signal } = stop;
  let start: Point | undefined;
  let distance = 0;

  const begin = (event: Event, point?: Point) => {
    distance = 0;
    start = point && pull.canStart() && !isScrolled(event.target, frame) ? point : undefined;
  };
  const move = (event: Event, point?: Point) => {
    if (!start || !point) return;
    const down = point.clientY - start.clientY;
    const aside = Math.abs(point.clientX - start.clientX);
    if (!distance) {
      if (Math.hypot(down, aside) < trembling) return;
      // Other moves are somebody else's, and so is what a list within this one has taken.
      if (down <= aside || event.defaultPrevented) return void (start = undefined);
      // The row under the finger takes this for scrolling and is no longer pressed.
      frame.firstElementChild?.dispatchEvent(new Event('scroll'));
    }
    // Keeps the browser from scrolling and from its own pull to refresh.
    event.preventDefault();
    window.getSelection()?.removeAllRanges();
    distance = Math.max(down, 1);
    pull.moved(distance);
  };
  const end = (reached: number) => {
    if (start && distance) pull.ended(reached);
    start = undefined;
  };

  frame.addEventListener('touchstart', (event) => begin(event, event.touches[0]), { signal, passive: true });
  frame.addEventListener('touchmove', (event) => move(event, event.touches[0]), { signal, passive: false });
  frame.addEventListener('touchend', () => end(distance), { signal });
  frame.addEventListener('touchcancel', () => end(0), { signal });
  frame.addEventListener('mousedown', (event) => begin(event, event), { signal });
  window.addEventListener('mousemove', (event) => move(event, event), { signal });
  window.addEventListener(
    'mouseup',
    () => {
      if (start && distance) dropNextClick();
      end(distance);
    },
    { signal },
  );
  return () => stop.abort();
}
