import type { StorageKey } from '@/base/storage/keys';
import {
  getAsyncStorage,
  getRecord,
  ownKey,
  readStorage,
  saveInTurn,
  storedKeys,
} from '@/base/storage/store';

/** Who it belongs to stood inside of some. */
type Kept = { user?: string; uid?: string; loginPhone?: string; reply?: unknown };

/**
 * Earlier versions kept these once for all who use the phone. When the app starts, each goes to the user who is logged
 * in, unless it names another one. This may go when no phone has such a version any more.
 */
export async function giveToUser() {
  const uid = await getAsyncStorage('uid');
  const phone = await getAsyncStorage('phone');
  if (!uid) return;
  const homeOf = await getAsyncStorage('homeOf' as StorageKey);
  const keys: StorageKey[] = [
    'maindata_vkq',
    'myindex',
    'OrderMenus',
    'InvoicingSortMenu',
    'InvoicingMenuData',
    'BaseStoreMenuData',
    'StockTypeData',
    'jxc_typeSelected',
    'basestore_jxc_typeSelected',
    'CarSourceArchivesInfoHistory',
    'InputSelectHistoryvehicleSource',
    'openCenterStorageHistoryReceiver',
    'remarkinfo',
    `OpenCenterStorageHistorySelBase_${phone}_office`,
    `OpenCenterStorageHistorySelBase_${phone}_base`,
    'transFileNext',
    'transFileFmPlayer',
    'MicroLeafletAppointHistory',
    'microLeafletWaterX_1',
    'microLeafletWaterY_1',
    'microLeafletWaterX_2',
    'microLeafletWaterY_2',
  ];
  const give = async (key: StorageKey) => {
    const kept = (await getRecord(key)) as Kept | null;
    if (!kept) return;
    const owner = kept.user ?? kept.uid ?? ((key === 'maindata_vkq' && homeOf) || uid);
    if (owner !== uid || (kept.loginPhone ?? phone) !== phone) return;
    const place = await ownKey(key.replace(`_${phone}`, '') as StorageKey);
    const text = (await readStorage(place)) ?? JSON.stringify(kept.reply ?? kept);
    await saveInTurn([place, text], [key, null]);
  };
  // Nearly every start finds none.
  const stored = await storedKeys();
  await Promise.all(keys.filter((key) => stored.includes(key.toLowerCase())).map(give));
}
