import type { Component, ReactNode } from 'react';
import type { ScreenLink } from './link';

/**
 * Every screen of the app by its route name, with the parameters that it takes. A feature adds its own and hands
 * in their screens with its route table, see `screensOf`:
 *
 *     declare module './routes' {
 *       interface Routes { transDetail: { deliveryNumber: string } }
 *     }
 */
export interface Routes {}

export type RouteName = keyof Routes;

/** What a screen is given: the parameters it was opened with, and its place in the navigation. */
export interface ScreenProps<Params = {}> {
  params: Params;
  link: ScreenLink;
  /** It is drawn as a part of another screen, whose bar serves for both. */
  isPart?: boolean;
}

/** Whatever can be drawn with these parameters. A screen need not name those that it leaves to its base. */
export type ScreenOf<Params> =
  (new (props: ScreenProps<Params>) => Component<any, any>) | ((props: ScreenProps<Params>) => ReactNode);

/** Brings a screen when it is first opened. */
export type ScreenLoader<Params = any> = () => Promise<{ default: ScreenOf<Params> }>;

export type RouteTable = { [Name in RouteName]: ScreenLoader<Routes[Name]> };

export const tabNames = ['Home', 'Product', 'NewsList', 'Community', 'My'] as const;
export type TabName = (typeof tabNames)[number];

/** Parameters of every tab. */
export interface TabParams {
  conFrom: 'home';
  isNewYear: boolean;
  MainData: import('../records').MainConfig;
}
