import { checkUser } from '@/base/nav/loginGuard';
import { nav } from '@/base/nav/nav';
import { readHome } from '@/base/tools/homeModules';
import type { Command } from './PageHost';

/** Opens a screen of the app, with what the home menu knows of the module that the page names. */
export const openScreen: Command = async ({ pageName, pageLabel, params, pageTitle }, page) => {
  const menu = (await readHome())?.function;
  const isLookedUp = Boolean(menu?.length && pageLabel);
  const module = isLookedUp ? menu!.find(({ label }) => label === pageLabel) : undefined;
  if (isLookedUp && !module && !params) return page.tell('无该模块菜单');
  const screen = { ...module, ...params, pageTitle: pageTitle || module?.name };
  // What keeps the modules of the home shut keeps them shut for pages as well.
  checkUser(() => nav.openModule(pageName, screen));
};
