import type { StorageKey } from '@/base/storage/keys';
import { getRecord, ownKey, setRecord, setStorage } from '@/base/storage/store';
import { giveToUser } from './giveToUser';

const his = async (key: StorageKey) => getRecord(await ownKey(key));

test('what an earlier version kept for all goes to its user, and to nobody else', async () => {
  await setStorage('phone', '13800000001');
  const remarks = [{ remark: '急' }];
  await setRecord('remarkinfo', remarks);
  await setRecord('StockTypeData', { user: 'u1', reply: { subItem: [] } } as never);
  await setRecord('jxc_typeSelected', { classId: 0, loginPhone: '13800000002' } as never);
  await setRecord('maindata_vkq', { function: [] });
  await setStorage('homeOf' as StorageKey, 'u2');
  await giveToUser();
  expect(await getRecord('remarkinfo')).toEqual(remarks);

  await setStorage('uid', 'u1');
  await giveToUser();
  const keys = ['remarkinfo', 'StockTypeData', 'jxc_typeSelected', 'maindata_vkq'] as const;
  expect(await Promise.all(keys.map(his))).toEqual([remarks, { subItem: [] }, null, null]);
  expect(await getRecord('remarkinfo')).toBeNull();

  await setStorage('uid', 'u2');
  await giveToUser();
  expect([await his('remarkinfo'), await his('maindata_vkq')]).toEqual([null, { function: [] }]);
});
