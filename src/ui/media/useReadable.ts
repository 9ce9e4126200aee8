import { useEffect, useState } from 'react';
import { disk } from '@/base/files/disk';

const isLocalPath = (address: string) => /^(file:\/)?\//.test(address);

/**
 * The address at which pictures and players find a file: local paths are looked up on the disk, other addresses stay
 * as they are. Undefined until it is known.
 */
export function useReadable(address: string) {
  const [found, setFound] = useState<{ address: string; readable: string }>();
  const local = isLocalPath(address);
  useEffect(() => {
    if (!local) return;
    let left = false;
    // A file that can't be read fails where it is shown.
    const take = (readable: string) => !left && setFound({ address, readable });
    disk.address(address).then(take, () => take(address));
    return () => void (left = true);
  }, [address, local]);
  if (!local) return address;
  return found?.address === address ? found.readable : undefined;
}
