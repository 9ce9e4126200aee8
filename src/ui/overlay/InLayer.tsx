import { useContext, useEffect, useId, useLayoutEffect, type ReactNode } from 'react';
import { LayerContext } from './LayerHost';

/** Draws its children over everything in the layer that it stands in. `close` is for the back key. */
export function InLayer({ close, children }: { close?(): void; children: ReactNode }) {
  const layer = useContext(LayerContext);
  const key = useId();
  useLayoutEffect(() => layer?.draw(key, { content: children, close }));
  useEffect(() => () => layer?.remove(key), [layer, key]);
  return null;
}
