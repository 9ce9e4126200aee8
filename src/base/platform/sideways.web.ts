/** What scrolls sideways at a place: a wide table, a strip of tabs. */
function scrollerAt(target: EventTarget | null) {
  for (let node = target as HTMLElement | null; node; node = node.parentElement) {
    const isWide = node.scrollWidth > node.clientWidth;
    if (isWide && /auto|scroll/.test(getComputedStyle(node).overflowX)) return node;
  }
  return undefined;
}

interface Drag {
  scroller: HTMLElement;
  x: number;
  y: number;
  left: number;
  begun?: boolean;
}

/**
 * What scrolls sideways has the finger to itself: a pager around it would turn the page as well. A mouse drags it like
 * a finger.
 */
export function installSidewaysScrolling() {
  const { body } = document;
  let isTouched = false;
  let drag: Drag | undefined;

  // Pagers listen further out, at the document.
  body.addEventListener('touchstart', ({ target }) => void (isTouched = Boolean(scrollerAt(target))), {
    passive: true,
  });
  body.addEventListener('touchmove', (event) => isTouched && event.stopPropagation(), { passive: true });
  body.addEventListener('mousemove', (event) => drag?.begun && event.stopPropagation());

  body.addEventListener('pointerdown', ({ pointerType, target, clientX, clientY }) => {
    const types = (target as HTMLElement).closest('input, textarea');
    const scroller = pointerType === 'mouse' && !types ? scrollerAt(target) : undefined;
    drag = scroller && { scroller, x: clientX, y: clientY, left: scroller.scrollLeft };
  });
  body.addEventListener('pointermove', ({ pointerId, clientX, clientY }) => {
    if (!drag) return;
    const { scroller, x, y, left, begun } = drag;
    if (!begun) {
      const [aside, down] = [Math.abs(clientX - x), Math.abs(clientY - y)];
      if (Math.max(aside, down) < 6) return;
      if (aside < down) return void (drag = undefined);
      drag.begun = true;
      // From here on letting go is no press on what lies under the mouse.
      scroller.setPointerCapture(pointerId);
    }
    scroller.scrollLeft = left + x - clientX;
  });
  for (const end of ['pointerup', 'pointercancel']) body.addEventListener(end, () => (drag = undefined));
  body.addEventListener('selectstart', (event) => drag && event.preventDefault());
}
