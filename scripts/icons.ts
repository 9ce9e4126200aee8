/*
 * Collects outlines from three fonts of one icon set and from a drawn SVG, and writes those that
 * the table names into one font. `draw` picks and scales an outline, `character` gives it a code
 * point, and the same code points go into the JSON map. Font and map therefore belong together and
 * have to come from the same run.
 */
import { createFont, type FontEditor, type TTF } from 'fonteditor-core';
import { readFileSync, writeFileSync } from 'node:fs';
import { table } from './icons/table.ts';

/** `npm run icons`: makes the icon font, which browser and phone load from `public/`, and the map of its glyphs. */

const em = 1000;
const ascent = 900;
/**
 * Comes to -100, so that ascent and descent together span exactly one em.
 */
const descent = ascent - em;

const shapes = (font: FontEditor.Font) =>
  new Map(font.get().glyf.map(({ name, contours }) => [name, contours]));
const set = (name: string) =>
  shapes(
    createFont(readFileSync(`node_modules/@tabler/icons-webfont/dist/fonts/${name}.ttf`), { type: 'ttf' }),
  );

const outline = set('tabler-icons');
const thin = set('tabler-icons-300');
const filled = set('tabler-icons-filled');
const font = createFont(readFileSync('scripts/icons/drawn.svg', 'utf8'), { type: 'svg' });
const drawn = shapes(font);

/**
 * The longer side of the box around the points, in font units.
 */
const extent = (contours: TTF.Contour[]) => {
  const points = contours.flat();
  const length = (values: number[]) => Math.max(...values) - Math.min(...values);
  return Math.max(length(points.map(({ x }) => x)), length(points.map(({ y }) => y)));
};

/**
 * Scales around the middle of the em box, which is x 500 and y 400, because the box reaches from
 * -100 to 900 in height.
 */
const enlarge = (contours: TTF.Contour[], factor: number) => {
  const from = (centre: number) => (value: number) => Math.round(centre + (value - centre) * factor);
  const [x, y] = [from(em / 2), from(em / 2 + descent)];
  return contours.map((contour) => contour.map((point) => ({ ...point, x: x(point.x), y: y(point.y) })));
};

/** Arrows and crosses are small in the set. They are enlarged, from thinner ones, so that all lines match. */
function draw(icon: string) {
  // A drawn shape wins over one of the same name in the set, and is taken as it is, without
  // enlarging.
  if (drawn.has(icon)) return drawn.get(icon)!;
  const solid = icon.endsWith('-filled');
  const contours = solid ? filled.get(icon.replace('-filled', '')) : outline.get(icon);
  if (!contours) throw new Error(`There is no icon ${icon}.`);
  const size = extent(contours) / em;
  if (size > 0.62) return contours;
  // A filled icon grows until its longer side is 0.85 em: at a size of 0.5 the factor is 1.7. A
  // line icon grows by a fixed 4/3, which thickens its lines by as much.
  return solid ? enlarge(contours, 0.85 / size) : enlarge(thin.get(icon)!, 4 / 3);
}

const icons = [...new Set<string>(Object.values(table))];
/**
 * Counts from U+E000 in the order in which icons first appear in the table. Names that share an
 * icon share its character, and an icon inserted early shifts those after it.
 */
const character = (icon: string) => 0xe000 + icons.indexOf(icon);

const data = font.get();
const bounds = { xMin: 0, yMin: descent, xMax: em, yMax: ascent };
data.glyf = [
  { ...data.glyf[0]!, name: '.notdef', contours: [], unicode: [] },
  ...icons.map((icon) => ({
    ...bounds,
    name: icon,
    unicode: [character(icon)],
    advanceWidth: em,
    leftSideBearing: 0,
    contours: draw(icon),
  })),
];
// The same table gives the same file.
Object.assign(data.head, { created: 1, modified: 1 });
Object.assign(data.hhea, { ascent, descent, lineGap: 0 });
Object.assign(data['OS/2'], {
  sTypoAscender: ascent,
  sTypoDescender: descent,
  sTypoLineGap: 0,
  usWinAscent: ascent,
  usWinDescent: -descent,
});
Object.assign(data.name, {
  fontFamily: 'AppIcons',
  fontSubFamily: 'Regular',
  uniqueSubFamily: 'AppIcons',
  fullName: 'AppIcons',
  postScriptName: 'AppIcons',
  copyright: 'Icons: Tabler Icons (MIT), Simple Icons (CC0). Lettering: Noto Sans CJK (SIL OFL 1.1).',
  licence: 'SIL Open Font License 1.1',
});
font.set(data);
writeFileSync('public/AppIcons.ttf', font.write({ type: 'ttf' }) as Buffer);

const entries = Object.entries(table).map(
  ([name, icon]) => `  "${name}": "\\u${character(icon).toString(16)}"`,
);
writeFileSync('src/ui/icons/glyphs.json', `{\n${entries.join(',\n')}\n}\n`);
