import { getAsyncStorage, ownKey, setStorage } from '@/base/storage/store';
import type { Code } from '../kit/records';
import type { WatermarkPlace } from './Watermark';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user and layout. */
    [key: `microLeafletWaterX_${string}`]: string;
    [key: `microLeafletWaterY_${string}`]: string;
  }
}

/** Where the watermark stood on the user's last leaflet of this layout that was shared. */
export async function rememberedPlace(layout: Code): Promise<WatermarkPlace | undefined> {
  const x = await getAsyncStorage(await ownKey(`microLeafletWaterX_${layout}`));
  const y = await getAsyncStorage(await ownKey(`microLeafletWaterY_${layout}`));
  return x && y ? { x, y } : undefined;
}

export async function rememberPlace(layout: Code, { x, y }: WatermarkPlace) {
  await setStorage(await ownKey(`microLeafletWaterX_${layout}`), x);
  await setStorage(await ownKey(`microLeafletWaterY_${layout}`), y);
}
