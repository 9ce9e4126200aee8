import type { ComponentType } from 'react';
import { lazyPart } from './lazyPart';

type Gestures = typeof import('./gestures');

/** A component of `gestures`, which arrives when it is first drawn. */
export const gestureComponent = <Name extends keyof Gestures>(name: Name) =>
  lazyPart(async () => {
    const gestures = await import('./gestures');
    return { default: gestures[name] as ComponentType<object> };
  }) as unknown as Gestures[Name];
