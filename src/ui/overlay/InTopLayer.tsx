import { useContext, type ReactNode } from 'react';
import { InLayer } from './InLayer';
import { LayerContext, useHighestLayer } from './LayerHost';

/** Draws its children in the layer that covers the one that it stands in; nowhere while none does. */
export function InTopLayer({ children }: { children: ReactNode }) {
  const own = useContext(LayerContext);
  const highest = useHighestLayer();
  if (!highest || highest === own) return null;
  return (
    <LayerContext value={highest}>
      <InLayer>{children}</InLayer>
    </LayerContext>
  );
}
