import type { ReactNode } from 'react';
import type { Loadable } from '@/kit/Content';
import { LoadingViews } from './LoadingViews';
import { RetryBar, RetryView } from './RetryView';

/** Draws a thing from the server in its four phases. */
export function drawLoadable(loadable: Loadable, draw: () => ReactNode, drawEmpty = draw): ReactNode {
  const { phase, errorText, isOld } = loadable;
  if (phase === 'loading') return LoadingViews.loadingContent();
  if (phase === 'failed') return <RetryView text={errorText} onRetry={() => loadable.reload()} />;
  return (
    <>
      {isOld && errorText ? <RetryBar text={errorText} onRetry={() => loadable.retry?.()} /> : null}
      {phase === 'empty' ? drawEmpty() : draw()}
    </>
  );
}
