import { Platform } from 'react-native';
import { listOf } from '@/kit/listOf';
import { mediaAddress, mediaName, type MediaItem, type MediaRecord } from '@/ui/media/mediaItem';

/** Where the entries of attachment fields hold their address and their name. */
export const fileKeys = { label: 'downloadUrl', fileNameLable: 'originalFilename' };

/** The entries as the components show them. What lies on the file service is read from there. */
export const shownFiles = (content: unknown): MediaItem[] =>
  listOf<MediaRecord>(content).map((file) => {
    const { fileId, originalFilename } = file ?? {};
    return fileId ? { ...file, downloadUrl: mediaAddress({ fileId, originalFilename }, fileKeys) } : file;
  });

/** What stands in place of files: the text that the service sends for those that it keeps to itself, if any. */
export const noFiles = (content: unknown) => (typeof content === 'string' && content) || '没有文件';

/** A local address as each phone wants it. */
function uriOf(address: string) {
  if (Platform.OS === 'ios') return address.replaceAll('file://', '');
  return Platform.OS === 'android' && address.startsWith('/') ? `file://${address}` : address;
}

/** An entry as the form keeps it: with its address and its name, however it was picked. */
export function keptFile(file: MediaItem): MediaRecord {
  if (typeof file === 'string') return { downloadUrl: file, originalFilename: mediaName(file) };
  if (!file.uri) return file;
  const uri = uriOf(file.uri);
  return { downloadUrl: uri, originalFilename: mediaName({ ...file, uri }), ...file, uri };
}
