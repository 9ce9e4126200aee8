import type { DocumentPickerAsset } from 'expo-document-picker';
import { namedAddress } from '@/base/files/localPath';

const addresses = new Map<string, string>();

/** The browser makes a new address for every choice; here the same file keeps its first one. */
export async function chosenFile({ uri, name, size, lastModified }: DocumentPickerAsset) {
  const file = [size, lastModified, name].join();
  const address = addresses.get(file) ?? namedAddress(uri, name);
  addresses.set(file, address);
  return address;
}
