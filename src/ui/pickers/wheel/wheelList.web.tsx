import type { RenderListProps } from '@quidone/react-native-wheel-picker';
import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { turnByMouse } from './turnByMouse';

/** How long nothing moves before the wheel rests. */
const restAfter = 120;
/** Every row that is drawn follows each step of the wheel, so only those around the middle are. */
const drawnAround = 16;

/** The rows of a wheel in a browser, where the scroll views neither start at an offset nor snap to rows. */
function WheelList({
  ref,
  data,
  initialIndex,
  itemHeight,
  pickerHeight,
  keyExtractor,
  renderItem,
  scrollOffset,
  onScrollStart,
  onScrollEnd,
}: RenderListProps<any>) {
  const box = useRef<HTMLDivElement>(null);
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [middle, setMiddle] = useState(initialIndex);

  useImperativeHandle(ref, () => ({
    scrollToIndex: ({ index, animated }) =>
      box.current?.scrollTo({ top: index * itemHeight, behavior: animated ? 'smooth' : 'instant' }),
  }));
  useLayoutEffect(() => {
    box.current!.scrollTop = initialIndex * itemHeight;
  }, []); // eslint-disable-line react-hooks/exhaustive-deps
  useEffect(() => turnByMouse(box.current!, itemHeight), [itemHeight]);
  useEffect(() => () => clearTimeout(resting.current), []);

  const scrolled = () => {
    if (resting.current === undefined) onScrollStart?.();
    clearTimeout(resting.current);
    const { scrollTop } = box.current!;
    scrollOffset.setValue(scrollTop);
    const row = Math.round(scrollTop / itemHeight);
    if (Math.abs(row - middle) > drawnAround / 2) setMiddle(row);
    resting.current = setTimeout(() => {
      resting.current = undefined;
      onScrollEnd();
    }, restAfter);
  };

  return (
    <div
      ref={box}
      onScroll={scrolled}
      style={{
        width: '100%',
        height: pickerHeight,
        overflowY: 'scroll',
        scrollbarWidth: 'none',
        scrollSnapType: 'y mandatory',
        overscrollBehavior: 'contain',
        userSelect: 'none',
      }}
    >
      <div style={{ padding: `${(pickerHeight - itemHeight) / 2}px 0` }}>
        {data.map((item, index) => (
          <div key={keyExtractor(item, index)} style={{ height: itemHeight, scrollSnapAlign: 'center' }}>
            {Math.abs(index - middle) <= drawnAround && renderItem({ item, index })}
          </div>
        ))}
      </div>
    </div>
  );
}

export const renderWheelList = (props: RenderListProps<any>) => <WheelList {...props} />;
