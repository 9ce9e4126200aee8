import { act } from '@testing-library/react';
import { addScreens, startApp } from '../../../tests/app';
import { nav } from '../nav/nav';
import { endSession } from '../net/session';
import { getAsyncStorage, ownKey, ownPhone, setStorage, tabKey } from './store';

declare module '../nav/routes' {
  interface Routes {
    notepad: {};
  }
}

addScreens({ notepad: () => null });

const places = async () => [await ownKey('notes'), await tabKey('notes')];

test('a screen keeps things for who opened it, until it is closed', async () => {
  await startApp({ as: 'u1', at: 'notepad' });
  expect(await places()).toEqual(['notes_u1', 'notes_u1']);
  await act(() => endSession(getAsyncStorage('token')));
  await act(async () => nav.push('notepad'));
  expect(await places()).toEqual(['notes_u1', 'notes_']);
  expect(await ownPhone()).toBe('13800000001');

  // The next user has logged in over it.
  await setStorage('uid', 'u2');
  expect(await places()).toEqual(['notes_u1', 'notes_u2']);
  await act(async () => nav.backToTabs());
  expect(await places()).toEqual(['notes_u2', 'notes_u2']);
});
