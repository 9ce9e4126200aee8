/** A part of the window. */
export interface Rect {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** What a pop-up stays away from the edges and from what opened it. */
const gap = 6;

interface Wanted {
  left: number;
  /** Only for a pop-up that has a height of its own to open at. */
  top?: number;
  width: number;
  /** How high the pop-up may become; it decides on which side it opens. */
  height: number;
}

const between = (low: number, value: number, high: number) => Math.min(Math.max(value, low), high);

/**
 * The room for a pop-up: below its anchor where that is enough, else on the roomier side, and always within `area`.
 * The pop-up stands at the end of it that is next to the anchor.
 */
export function placeBeside(anchor: Rect, area: Rect, wanted: Wanted) {
  const width = Math.min(wanted.width, area.width);
  const free = area.width - width;
  const edge = Math.min(gap, free / 2);
  const left = area.left + between(edge, wanted.left - area.left, free - edge);

  const end = area.top + area.height;
  const start = between(area.top, wanted.top ?? anchor.top + anchor.height + gap, end);
  const below = end - gap - start;
  const above = between(area.top, anchor.top - gap, end) - area.top;
  if (wanted.top !== undefined || below >= wanted.height || below >= above) {
    return { left, width, top: start, height: below, justifyContent: 'flex-start' as const };
  }
  return { left, width, top: area.top, height: above, justifyContent: 'flex-end' as const };
}
