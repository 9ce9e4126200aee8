import type { GlyphName } from '../icons/glyphs';

/** Something that a menu of the app itself opens. */
export interface MenuEntry {
  id: string;
  title: string;
  /** A second line, where the entries lie below each other. */
  subtitle?: string;
  icon: GlyphName;
  /** The box behind the glyph. */
  bgColor?: string;
  iconSize?: number;
  /** The glyph stands large and without a box, in the colour of one. */
  isBlockIcon?: boolean;
  /** The route that it opens, with what is special about it. */
  pageName?: string;
  params?: object;
}
