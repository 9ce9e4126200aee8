import { useEffect } from 'react';
import { LoadingOverlay } from '../LoadingOverlay';
import { openOnTop } from '../overlay/openOnTop';
import { useBackKey } from '../overlay/useBackKey';

function Cover({ leave }: { leave(): void }) {
  useBackKey(true, leave);
  // The phone's own key takes it away where it lies in a dialog.
  useEffect(() => leave, [leave]);
  return <LoadingOverlay loading text="处理中" onLeave={leave} />;
}

/**
 * Covers the screen until what the user chooses is ready, so that no form goes out without it. Undefined where he doesn't
 * wait for that.
 *
 * It lies there before the album opens, since a phone copies what was chosen before it tells. It is no window of its own:
 * an iPhone can't open two at once.
 */
export async function underCover<T>(choice: Promise<T>): Promise<T | undefined> {
  let leave = () => {};
  const left = new Promise<undefined>((done) => (leave = () => done(undefined)));
  const cover = openOnTop(() => <Cover leave={leave} />);
  try {
    return await Promise.race([choice, left]);
  } finally {
    cover.close();
  }
}
