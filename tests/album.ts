import { launchImageLibraryAsync } from 'expo-image-picker';
import { disk } from '@/base/files/disk';
import { tapLabel } from './app';

/** What the user takes when he next picks from the phone's album. The test mocks 'expo-image-picker'. */
export async function fillAlbum(...files: (string | { fileName: string; fileSize: number })[]) {
  const assets = files.map((file) => {
    const { fileName, fileSize } = typeof file === 'string' ? { fileName: file, fileSize: 10 } : file;
    return { uri: `file:///${fileName}`, fileName, fileSize, mimeType: 'image/jpeg', width: 3, height: 4 };
  });
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets });
  for (const { fileName } of assets) await disk.write(`/${fileName}`, 'picture');
}

/** Picks photos with the add button of a form. */
export async function pickPhotos(...names: string[]) {
  await fillAlbum(...names);
  await tapLabel('添加图片');
}
