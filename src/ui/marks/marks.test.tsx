import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Image } from 'react-native';
import { AppWatermark } from './AppWatermark';
import { AutoSizeImage } from './AutoSizeImage';
import { ExpandableText } from './ExpandableText';
import { StarRating, type StarRatingProps } from './StarRating';

jest.mock('@/base/constStr', () => ({ ...jest.requireActual('@/base/constStr'), screenWidth: 360 }));

describe('StarRating', () => {
  const Rated = ({ starLevel, ...rest }: StarRatingProps) => {
    const [score, setScore] = useState(starLevel);
    return (
      <>
        <StarRating {...rest} starLevel={score} selectBack={setScore} />
        <i>{score}</i>
      </>
    );
  };

  test.each([
    ['goes down and up by halves', { starLevel: 0 }, [3, 3, 3, 3], '2.5'],
    ['fills a half star', { starLevel: 3.5 }, [4], '4'],
    ['falls to an earlier star', { starLevel: 5 }, [2], '2'],
    ['takes whole stars away', { starLevel: 3, noHalf: true }, [3, 1, 1], '0'],
    ['keeps a finished score', { starLevel: 2.5, data: { finished: '已完成' } }, [5], '2.5'],
    ['keeps its score while disabled', { starLevel: 1, disabled: true }, [5], '1'],
  ])('%s', (_, props, taps, score) => {
    render(<Rated {...props} />);
    for (const star of taps) fireEvent.click(screen.getByLabelText(`${star}星`));
    expect(screen.getByText(score)).toBeTruthy();
  });
});

describe('AutoSizeImage', () => {
  type Told = (...size: number[]) => void;
  const measure = (way: (uri: string, done: Told, failed: Told) => void) =>
    jest.spyOn(Image, 'getSize').mockImplementation(way as never);

  test.each([
    ['the width', [1200, 800], { width: 300 }, '300px', '200px'],
    ['the height', [1200, 800], { height: 100 }, '150px', '100px'],
    ['a width beyond its own', [200, 100], { width: 300, minSelf: true }, '200px', '100px'],
    ['nothing, on a screen 360 wide', [2000, 1000], {}, '360px', '180px'],
    ['the width, and fails to load', undefined, { width: 300 }, '300px', '180px'],
  ])('given %s', (_, size, props, width, height) => {
    measure((_, done, failed) => (size ? done(...size) : failed()));
    render(<AutoSizeImage {...props} source={{ uri: 'https://x.cn/a.png' }} testID="image" />);
    expect(screen.getByTestId('image').style).toMatchObject({ width, height });
  });

  test('draws nothing until its size is known, where that is asked for', () => {
    let loaded: Told = () => {};
    measure((_, done) => void (loaded = done));
    render(<AutoSizeImage loadedShow source={{ uri: 'https://x.cn/a.png' }} testID="image" />);
    expect(screen.queryByTestId('image')).toBeNull();
    act(() => loaded(20, 10));
    expect(screen.getByTestId('image')).toBeTruthy();
  });
});

test('AppWatermark covers its height with whole tiles, and lets an empty text be', () => {
  Object.defineProperty(document.documentElement, 'clientWidth', { value: 360 });
  fireEvent(window, new Event('resize'));
  const { rerender } = render(<AppWatermark watermark="王建国" height={700} />);
  expect(screen.getAllByText('王建国')).toHaveLength(3 * 7);
  rerender(<AppWatermark watermark="" height={700} />);
  expect(screen.queryAllByText('王建国')).toHaveLength(0);
});

test('ExpandableText opens a long text, and measures a new one anew', () => {
  const line = 18;
  /** What a browser tells of the text that is being measured. */
  const layOut = (lines: number) => {
    const text = screen.getByText('备注') as any;
    act(() => text.__reactLayoutHandler({ nativeEvent: { layout: { height: lines * line } } }));
  };
  const draw = (content: string) => <ExpandableText content={content}>备注</ExpandableText>;
  const { rerender } = render(draw('long'));
  expect(screen.getByText('备注').style.opacity).toBe('0');
  layOut(2);
  fireEvent.click(screen.getByLabelText('展开'));
  rerender(draw('short'));
  layOut(1);
  expect(screen.queryByLabelText(/展开|收起/)).toBeNull();
  expect(screen.getByText('备注').style.opacity).toBe('1');
  rerender(draw('long again'));
  layOut(2);
  fireEvent.click(screen.getByText('备注'));
  expect(screen.getByLabelText('展开')).toBeTruthy();
});
