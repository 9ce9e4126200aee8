import { useState } from 'react';
import { Image, type ImageProps } from 'react-native';
import { useDelayed } from '../press/useDelayed';

/** How long it waits before each further try, in milliseconds. */
const pauses = [3000, 10_000, 30_000];

/** A picture that fails in a gap of the network is loaded again. One of another address wants another `key`. */
export function PatientImage({ onError, ...image }: ImageProps) {
  const [failures, setFailures] = useState(0);
  const again = useDelayed(() => setFailures(failures + 1), pauses[failures] ?? 0);
  return (
    <Image
      {...image}
      key={failures}
      onError={(event) => {
        onError?.(event);
        if (failures < pauses.length) again.start();
      }}
    />
  );
}
