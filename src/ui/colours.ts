import { AppColor, isNewYear } from '@/base/theme';

/**
 * The colours of the app beside the theme's own. A colour written out where it is used means something of its own: a
 * state, a kind, a brand.
 */
export const colours = {
  white: '#fff',
  /** Below the cards, and on them below inputs and quiet buttons. */
  tint: '#F4F6F9',
  /** Lines between things. */
  rule: '#EBEDF2',
  /** Around inputs, choices and quiet buttons. */
  outline: '#D6DFEA',
  /** Titles and values. */
  ink: '#333',
  /** Labels and notes: dark enough for a phone in the sun. */
  label: '#5A6984',
  /** Arrows, empty ticks, what is switched off. Nothing that has to be read. */
  faint: '#9FB2C4',
  /** In inputs and rows that are still empty. */
  hint: '#CACACA',
  blue: '#58A0FF',
  /** What a tap on words does, on white: their own colour and that of the outline around them. */
  link: '#1F6FE0',
  lightBlue: '#F1F7FF',
  orange: '#FFA74A',
  /** Words that warn or tell of a failure: orange words can't be read outdoors. */
  warning: '#B85C00',
  red: '#D92D20',
  green: '#2BB673',
} as const;

/** The colour of words to be tapped, where they follow the theme. */
export const linkColor = () => (isNewYear ? AppColor : colours.link);
