/**
 * The theme colour of bars, buttons and spinners, and the festive flag that tabbed screens read beside it. Both
 * are live: read them while drawing, never into a style sheet that is built when a module loads.
 */
export let AppColor = '#58a0ff';
export let isNewYear = false;

export function setTheme(festive: boolean) {
  isNewYear = festive;
  AppColor = festive ? '#FF7979' : '#58a0ff';
}
