import type { Component, ReactNode } from 'react';
import type { Urls } from '../records';

/**
 * Every screen of the app by its route name, with the parameters that it takes. A module reads them off its screens:
 *
 *     export const routes = { transDetail: 'TransDetail' } as const;
 *
 *     declare module '@/base/nav/routes' {
 *       interface Routes extends ParamsOf<typeof import('./screens'), typeof routes> {}
 *     }
 */
export interface Routes {}

export type RouteName = keyof Routes;

/** What any screen may be opened with. */
export interface CommonParams {
  /** The address that the screen begins with. */
  url?: string;
  /** The endpoint table of its module. */
  urls?: Urls;
  pageTitle?: string;
  /** The place of the screen on which the user chose what goes out from this one. */
  pickerKey?: string;
}

/** What a screen is given. */
export interface ScreenProps<Params = {}> {
  /** What it was opened with. */
  params: Params;
  /** It is drawn as a part of another screen, whose bar serves for both. */
  isPart?: boolean;
}

/** Whatever can be drawn with these parameters. A screen need not name those that it leaves to its base. */
export type ScreenOf<Params> =
  (new (props: ScreenProps<Params>) => Component<any, any>) | ((props: ScreenProps<Params>) => ReactNode);

type ParamsOfScreen<Screen> =
  Screen extends ScreenOf<infer Params> ? Params & Omit<CommonParams, keyof Params> : never;

/** The parameters of a module's routes, each of which names one of its screens. */
export type ParamsOf<Screens, Table extends Record<string, keyof Screens>> = {
  [Name in keyof Table]: ParamsOfScreen<Screens[Table[Name]]>;
};

/** Brings a screen when it is first opened. */
export type ScreenLoader<Params = any> = () => Promise<{ default: ScreenOf<Params> }>;

export const tabNames = ['Home', 'Product', 'NewsList', 'Community', 'My'] as const;
export type TabName = (typeof tabNames)[number];

/** Parameters of every tab. */
export interface TabParams {
  conFrom: 'home';
  isNewYear: boolean;
  MainData: import('../records').MainConfig;
}
