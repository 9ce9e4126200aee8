/*
 * Renders the listed pictures one by one and gathers the names without a path, circle or rect, so
 * a failure shows them all.
 */
import { cleanup, render } from '@testing-library/react';
import { Picture } from './Picture';
import { pictures, type PictureName } from './pictures';

test('every picture draws something', () => {
  const empty = (Object.keys(pictures) as PictureName[]).filter((name) => {
    const { container } = render(<Picture name={name} />);
    const shapes = container.querySelectorAll('path, circle, rect').length;
    cleanup();
    return !shapes;
  });
  expect(empty).toEqual([]);
});
