import { useEffect, useState } from 'react';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { InLayer } from '@/ui/overlay/InLayer';
import { useBackKey } from '@/ui/overlay/useBackKey';

/**
 * Covers the whole app while a price is worked out; the back key gives up. It is no window of its own, which would
 * take the focus from the next price, and it comes late enough for the tap that ended the typing to reach its target.
 */
export function Calculating({ onCancel }: { onCancel(): void }) {
  const [isShown, setShown] = useState(false);
  useBackKey(isShown, onCancel);
  useEffect(() => {
    const timer = setTimeout(() => setShown(true), 150);
    return () => clearTimeout(timer);
  }, []);
  return (
    <InLayer close={onCancel}>
      <LoadingOverlay loading={isShown} text="计算价格中" />
    </InLayer>
  );
}
