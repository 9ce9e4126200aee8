/*
 * Plays a long press that opens a button, then the click a browser sends when the finger is
 * lifted. That click must be ignored, while a later one must work.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { Touch } from './Touch';

/**
 * Timers run inside `act`, so React has drawn their changes before the next line looks.
 */
const after = (ms: number) => act(async () => void jest.advanceTimersByTime(ms));

test('the finger lifted after a long press does not tap what has opened under it', async () => {
  const remove = jest.fn();
  const Product = () => {
    const [isActing, setIsActing] = useState(false);
    return (
      <>
        <Touch onLongPress={() => setIsActing(true)}>
          <Text>产品</Text>
        </Touch>
        {isActing && (
          <Touch onPress={remove}>
            <Text>删除</Text>
          </Touch>
        )}
      </>
    );
  };
  jest.useFakeTimers();
  render(<Product />);
  const product = screen.getByText('产品');
  const finger = { identifier: 0, target: product, pageX: 100, pageY: 100, clientX: 100, clientY: 100 };
  fireEvent.touchStart(product, { touches: [finger], changedTouches: [finger] });
  // Long enough for the long press to fire while the finger is still down.
  await after(600);
  fireEvent.touchEnd(product, { touches: [], changedTouches: [finger] });
  fireEvent.click(screen.getByText('删除'));
  expect(remove).not.toHaveBeenCalled();
  // Only a short while is blocked: after 100 ms the same click counts.
  await after(100);
  fireEvent.click(screen.getByText('删除'));
  expect(remove).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
