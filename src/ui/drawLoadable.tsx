import type { ReactNode } from 'react';
import type { Loadable } from '@/kit/Content';
import { LoadingViews } from './LoadingViews';
import { RetryBar, RetryView } from './RetryView';

/** Draws a thing from the server in its four phases. Without `drawEmpty` an empty one is drawn like any other. */
export function drawLoadable<T>(loadable: Loadable<T>, draw: (data: T) => ReactNode): ReactNode;
export function drawLoadable<T>(
  loadable: Loadable<T>,
  draw: (data: NonNullable<T>) => ReactNode,
  drawEmpty: () => ReactNode,
): ReactNode;
export function drawLoadable<T>(
  loadable: Loadable<T>,
  draw: (data: NonNullable<T>) => ReactNode,
  drawEmpty?: () => ReactNode,
): ReactNode {
  const { phase, errorText, isOld } = loadable;
  if (phase === 'loading') return LoadingViews.loadingContent();
  if (phase === 'failed') return <RetryView text={errorText} onRetry={() => loadable.reload()} />;
  return (
    <>
      {isOld && errorText ? <RetryBar text={errorText} onRetry={() => loadable.retry?.()} /> : null}
      {phase === 'empty' && drawEmpty ? drawEmpty() : draw(loadable.data as NonNullable<T>)}
    </>
  );
}
