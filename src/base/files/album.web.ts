import { disk } from './disk';
import { decoded, getFileNameByPath } from './localPath';

/** A page reaches no photo album: the browser saves the picture among the user's downloads. */
export async function saveToAlbum(path: string) {
  // A copy, because the file may be gone before the browser has read it.
  const copy = new Blob([await (await disk.read(path)).arrayBuffer()]);
  const link = document.createElement('a');
  link.href = URL.createObjectURL(copy);
  link.download = decoded(getFileNameByPath(path));
  link.click();
  return link.href;
}
