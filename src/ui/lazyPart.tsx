import { useEffect, useState, type ComponentType, type ReactNode } from 'react';
import { LoadingViews } from './LoadingViews';
import { RetryView } from './RetryView';

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

const loaded = new WeakMap<Load<any>, ComponentType<any>>();

/** A component that has a file of its own, once that is there; `retry` asks for the file again after a failure. */
export function useLoaded<Props>(load: Load<Props>) {
  const [attempt, setAttempt] = useState(0);
  const [failed, setFailed] = useState(false);
  const known = loaded.get(load) as ComponentType<Props> | undefined;
  useEffect(() => {
    if (known) return;
    let left = false;
    load().then(
      (file) => {
        loaded.set(load, file.default);
        if (!left) setAttempt((count) => count + 1);
      },
      () => !left && setFailed(true),
    );
    return () => void (left = true);
  }, [load, known, attempt]);
  const retry = () => {
    setFailed(false);
    setAttempt((count) => count + 1);
  };
  return { Loaded: known, failed, retry };
}

export interface Waits {
  /** Drawn until the file is there, in place of the usual sign, and without a word if it does not come. */
  waiting?: ReactNode;
}

/** A component whose file arrives when it is first drawn: one that stands on a large library. */
export const lazyPart = <Props extends object>(load: Load<Props>) =>
  function LazyPart({ waiting, ...props }: Props & Waits) {
    const { Loaded, failed, retry } = useLoaded(load);
    if (Loaded) return <Loaded {...(props as unknown as Props)} />;
    if (failed && !waiting) return <RetryView onRetry={retry} />;
    return waiting === undefined ? LoadingViews.loadingContent() : waiting;
  };
