/*
 * Checks that a picture whose first request fails is requested again by itself, and that its
 * placeholder gives way once the second request loads.
 */
import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { RemotePicture } from './RemotePicture';

test('a picture that failed in a gap of the network still comes, without a further tap', () => {
  jest.useFakeTimers();
  const requests: HTMLImageElement[] = [];
  // `push` returns the new length, so one less is the index of the element just added.
  const request = () => requests[requests.push(document.createElement('img')) - 1]!;
  jest.spyOn(window, 'Image').mockImplementation(request);
  render(<RemotePicture uri="/door.png" placeholder={<Text>门</Text>} />);

  act(() => void requests[0]!.dispatchEvent(new Event('error')));
  expect(screen.getByText('门')).toBeTruthy();
  // The first entry of `pauses` in PatientImage; any less and there would still be one request.
  act(() => void jest.advanceTimersByTime(3000));
  expect(requests).toHaveLength(2);
  act(() => void requests[1]!.dispatchEvent(new Event('load')));
  act(() => void jest.runOnlyPendingTimers());
  expect(screen.queryByText('门')).toBeNull();
});
