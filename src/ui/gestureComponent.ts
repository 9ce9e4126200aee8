import { lazy, type ComponentType } from 'react';

type Gestures = typeof import('./gestures');

/** A component of `gestures`, which arrives when it is first drawn. Give it a `Suspense` around it. */
export const gestureComponent = <Name extends keyof Gestures>(name: Name) =>
  lazy(async () => {
    const gestures = await import('./gestures');
    return { default: gestures[name] as ComponentType<any> };
  }) as unknown as Gestures[Name];
