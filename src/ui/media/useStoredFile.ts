import { useEffect } from 'react';
import type { LocalFiles, RemoteFile } from '@/kit/LocalFiles';
import { StoredFile } from '@/kit/StoredFile';
import { useModel } from '../useModel';

/** A file on a server, which tells whether its copy lies on this phone. */
export function useStoredFile(copies: LocalFiles, file: RemoteFile) {
  const stored = useModel(() => new StoredFile(copies, file));
  useEffect(() => void stored.find(), [stored]);
  return stored;
}
