import glyphs from './glyphs.json';

export type GlyphName = keyof typeof glyphs;

const isGlyph = (name: unknown): name is GlyphName => Object.hasOwn(glyphs, String(name));

/** A server names glyphs that the app may not have. */
export const glyphOf = (name: unknown, otherwise: GlyphName = 'apps') => (isGlyph(name) ? name : otherwise);

export const characterOf = (name: GlyphName) => glyphs[glyphOf(name)];
