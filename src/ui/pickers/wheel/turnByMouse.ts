/**
 * Lets a mouse turn a wheel in a browser, row by row: by dragging, and by its own wheel. Fingers and touch pads
 * scroll by themselves. Returns what ends it.
 */
export function turnByMouse(box: HTMLElement, rowHeight: number) {
  let drag: { y: number; row: number } | undefined;
  /** Where the wheel is turning to, which may lie ahead of what it shows. */
  let target: number | undefined;
  const row = () => target ?? Math.round(box.scrollTop / rowHeight);
  const turnTo = (wanted: number) => {
    const last = Math.round((box.scrollHeight - box.clientHeight) / rowHeight);
    const next = Math.max(0, Math.min(last, wanted));
    if (next === row()) return;
    target = next;
    box.scrollTo({ top: next * rowHeight, behavior: 'smooth' });
  };

  const ended = new AbortController();
  const on = <Name extends keyof HTMLElementEventMap>(
    name: Name,
    listener: (event: HTMLElementEventMap[Name]) => void,
  ) => box.addEventListener(name, listener, { signal: ended.signal, passive: false });

  on('scroll', () => {
    if (row() === Math.round(box.scrollTop) / rowHeight) target = undefined;
  });
  on('wheel', (event) => {
    // A touch pad sends many small steps.
    if (Math.abs(event.deltaY) < rowHeight) return;
    event.preventDefault();
    turnTo(row() + Math.sign(event.deltaY));
  });
  on('pointerdown', (event) => {
    if (event.pointerType === 'mouse') drag = { y: event.clientY, row: row() };
  });
  on('pointermove', (event) => {
    if (!drag) return;
    const rows = Math.round((drag.y - event.clientY) / rowHeight);
    // From here on the release is no press on a row.
    if (rows) box.setPointerCapture(event.pointerId);
    turnTo(drag.row + rows);
  });
  for (const name of ['pointerup', 'pointercancel', 'pointerleave'] as const) {
    on(name, () => (drag = undefined));
  }
  return () => ended.abort();
}
