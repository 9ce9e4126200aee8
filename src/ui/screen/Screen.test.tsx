import { waitFor } from '@testing-library/react';
import { turnTo } from '@/base/platform/orientation';
import { pressBack, see, startApp } from '../../../tests/app';

jest.mock('@/base/platform/orientation', () => ({
  getOrientation: async () => 'LANDSCAPE',
  onOrientation: () => () => {},
  turnTo: jest.fn(),
}));

test('a phone that was turned for a table stands upright again when its screen is left', async () => {
  await startApp({ at: 'showcase', params: { section: 'ScrollTable' } });
  await see('ScrollTable');
  // The start of the app turns it as well.
  jest.mocked(turnTo).mockClear();
  await pressBack();
  await waitFor(() => expect(turnTo).toHaveBeenCalledWith('PORTRAIT'));
});
