import { act, cleanup, configure, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { App } from '@/app/App';
import { modules } from '@/app/modules';
import { lastShown, nav, navigationRef } from '@/base/nav/nav';
import { registerModules, tabScreens } from '@/base/nav/registry';
import type { RouteName, Routes, ScreenOf } from '@/base/nav/routes';
import { setStorage } from '@/base/storage/store';
import { backend } from './backend';
import { listHeight } from './setup/lists';
import { forgetToasts, see } from './toasts';

export { see };

/** A small language in which tests act as the user does. */

registerModules(modules);
const home = tabScreens.get('Home')!;
const empty = async () => ({ default: () => null });

/** Adds screens of a test by their route names. */
export const addScreens = (screens: Record<string, ScreenOf<any>>) =>
  registerModules([
    {
      screens: async () => screens,
      routes: Object.fromEntries(Object.keys(screens).map((name) => [name, name])),
    },
  ]);

// On a busy machine a screen takes more than the usual second to come.
configure({
  asyncUtilTimeout: 5000,
  getElementError: (message) => {
    // Of several that match the library describes each one: the page shows them.
    if (!message) return new Error();
    const texts = [...document.querySelectorAll('body *')]
      .filter((one) => !one.children.length)
      .map((one) => one.textContent)
      // Glyphs say nothing.
      .filter((text) => text && !/^\p{Co}$/u.test(text));
    const [problem] = message.split(/\. This could|\n\nHere are|\nOn the screen/);
    return new Error(`${problem}\nOn the screen: ${texts.join(' | ')}`);
  },
});

interface Start<Name extends RouteName> {
  /** The `uid` of one of the demo's people; nobody is logged in without it. */
  as?: string;
  /** The screen to go to, with its parameters. */
  at?: Name;
  params?: Routes[Name];
  /** Whether the home lies under that screen. Without it the tab is empty and asks the backend for nothing. */
  overHome?: boolean;
}

/** Starts the whole app. */
export async function startApp<Name extends RouteName>({ as, at, params, overHome = !at }: Start<Name> = {}) {
  tabScreens.set('Home', overHome ? home : empty);
  await setStorage('agreed', '1');
  const person = backend.world.people.find(({ uid }) => uid === as);
  if (person) {
    await setStorage('token', backend.world.login(person));
    await setStorage('uid', person.uid);
    await setStorage('phone', person.phone);
  }
  render(<App />);
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
  if (at) await act(async () => nav.openModule(at, params as object));
  lookAround();
}

/** The user has seen what opened. The next tap is none of a double tap, however quick the test is. */
export const lookAround = () => void (lastShown.time = 0);

/** What the user does. */
function does(action: () => unknown) {
  forgetToasts();
  return act(async () => void action());
}

export const seeNot = (text: string | RegExp) => waitFor(() => expect(screen.queryByText(text)).toBeNull());

/** Taps the last that has the text, or another one of several. */
export const tap = async (text: string | RegExp, which = -1) => {
  const target = (await screen.findAllByText(text)).at(which)!;
  await does(() => fireEvent.click(target));
};

/** A double tap: its second half meets what lies under the finger by then, such as a dialog that has opened. */
export const tapTwice = async (text: string | RegExp, then = text) => {
  forgetToasts();
  doubleTap = performance.now();
  for (const part of [text, then]) {
    const [target] = (await screen.findAllByText(part)).slice(-1);
    await act(async () => void fireEvent.click(target!, { clientX: 100, clientY: 100 }));
  }
  doubleTap = undefined;
};

const clock = performance.now.bind(performance);
let ahead = 0;
/** The time of a double tap, which all but stands still: a busy machine would make two taps of it. */
let doubleTap: number | undefined;
performance.now = () => (doubleTap === undefined ? clock() + ahead : (doubleTap += 0.01));

/** Buttons that take no second press for a while take the next one: by their clock that while is over. */
export const freeButtons = () => void (ahead += 10_000);

/** Taps a button that takes no second press for a while after the last one. */
export const press = (text: string | RegExp, which?: number) => {
  freeButtons();
  return tap(text, which);
};

/** Taps what has a label and no text, such as a glyph: the last one, or another of several. */
export const tapLabel = async (label: string | RegExp, which = -1) => {
  const target = (await screen.findAllByLabelText(label)).at(which)!;
  await does(() => fireEvent.click(target));
};

/** Opens a menu and takes the option of this name. The page behind it may have the same words. */
export const choose = async (placeholder: string | RegExp, option: string | RegExp) => {
  await tap(placeholder);
  const [entry] = await screen.findAllByText(option, { selector: '[role=menuitem] *' });
  await does(() => entry!.click());
};

export const type = async (placeholder: string | RegExp, text: string) => {
  const [input] = (await screen.findAllByPlaceholderText(placeholder)).slice(-1);
  await does(() => fireEvent.change(input!, { target: { value: text } }));
};

/** Logs in on the screen that has come for it. */
export const logInAs = async (phone: string) => {
  await type('请输入手机号', phone);
  await type('请输入密码', '123456');
  await tap('登录即代表同意');
  await press('登录');
  await see('登录成功');
};

/** Scrolls the top list to its end, or another one of several. */
export const scrollToEnd = async (which = -1) => {
  const list = (await screen.findAllByRole('list')).at(which)!;
  const heights = [...list.querySelectorAll<HTMLElement>('[style]')].map(({ style }) =>
    parseFloat(style.height),
  );
  const scrollTop = Math.max(...heights.filter(Boolean)) - listHeight;
  await does(() => fireEvent.scroll(list, { target: { scrollTop } }));
};

export const pressBack = () => does(() => fireEvent.keyDown(window, { key: 'Escape' }));

afterEach(async () => {
  doubleTap = undefined;
  cleanup();
  freeButtons();
  await null;
  // Those that went with the app.
  forgetToasts();
});
