import type { ComponentPropsWithRef, ComponentType } from 'react';
import { lazyPart } from './lazyPart';
import type * as lateParts from './lateParts';

type Parts = typeof lateParts;

let load: () => Promise<Parts>;
export const loadLateParts = (loader: typeof load) => void (load = loader);

/** A component that a start doesn't draw: it comes to the browser behind it, with the screens of all modules. */
export const latePart = <Name extends keyof Parts>(name: Name) =>
  lazyPart(async () => ({
    default: (await load())[name] as ComponentType<ComponentPropsWithRef<Parts[Name]>>,
  }));
