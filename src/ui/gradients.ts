/** Has a `LinearGradient` go from left to right. */
export const across = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } };
