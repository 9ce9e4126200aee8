import { useState } from 'react';
import { sourceOf } from '@/base/files/sources';

/**
 * What was just sent is shown from the phone, not fetched back. Where it can't be read there any more, `lose` turns to
 * the server.
 */
export function useSource(address: string) {
  const [lost, setLost] = useState<string>();
  const own = sourceOf(address);
  if (!own || own === lost) return { source: address };
  return { source: own, lose: () => setLost(own) };
}
