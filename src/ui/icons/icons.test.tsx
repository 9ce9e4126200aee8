import { fireEvent, render, screen } from '@testing-library/react';
import { createFont } from 'fonteditor-core';
import { readFileSync } from 'node:fs';
import { table } from '../../../scripts/icons/table';
import { IconFont } from '../IconFont';
import { glyphOf, type GlyphName } from './glyphs';
import glyphs from './glyphs.json';

test('the font draws every glyph of the table', () => {
  const { glyf } = createFont(readFileSync('public/AppIcons.ttf'), { type: 'ttf' }).get();
  const drawn = new Map(glyf.map(({ name, unicode, contours }) => [unicode?.[0], contours?.length && name]));
  const icons = Object.entries(glyphs).map(([name, glyph]) => [name, drawn.get(glyph.codePointAt(0)!)]);
  expect(Object.fromEntries(icons)).toEqual(table);
});

test('a name that only a server knows draws something', () => {
  expect([glyphOf('saoma'), glyphOf('toString'), glyphOf(null, 'folder')]).toEqual([
    'saoma',
    'apps',
    'folder',
  ]);
  render(<IconFont name={'of-next-year' as GlyphName} />);
  expect(screen.getByText(glyphs.apps)).toBeTruthy();
});

test('a glyph answers to a tap', () => {
  const pressed = jest.fn();
  render(<IconFont name="guanbi" onPress={pressed} />);
  fireEvent.click(screen.getByText(glyphs.guanbi));
  expect(pressed).toHaveBeenCalledTimes(1);
});
