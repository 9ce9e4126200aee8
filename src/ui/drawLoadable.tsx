import type { ReactNode } from 'react';
import type { Loadable } from '@/kit/Content';
import { LoadingViews } from './LoadingViews';
import { RetryView } from './RetryView';

/** Draws a thing from the server in its four phases. */
export function drawLoadable(loadable: Loadable, draw: () => ReactNode, drawEmpty = draw): ReactNode {
  switch (loadable.phase) {
    case 'loading':
      return LoadingViews.loadingContent();
    case 'failed':
      return <RetryView text={loadable.errorText} onRetry={() => void loadable.reload()} />;
    case 'empty':
      return drawEmpty();
    case 'ready':
      return draw();
  }
}
