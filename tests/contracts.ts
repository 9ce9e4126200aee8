import type { RouteName } from '@/base/nav/routes';
import { routeOfType } from '@/contract/contractRoutes';
import type { ContractParams } from '@/contract/records';
import { applicationsIn } from '../backend/contract/applications';
import { fillAlbum } from './album';
import { see, startApp, tapLabel } from './app';
import { backend } from './backend';
import { enter } from './systems';

/** The application of a type that the demo begins with. */
export const storedOf = (contractTypeId: number) =>
  applicationsIn(backend.world).find(({ contructTypeId }) => contructTypeId === contractTypeId)!;

/** Opens the form of a contract type: with `quote` to make a new application out of the stored one. */
export async function openContract(contractTypeId: number, code: ContractParams['code'] = 'quote') {
  const { route, type } = routeOfType(contractTypeId)!;
  const params: ContractParams = {
    urls: await enter('sale', '/sale', 'u1'),
    code,
    type,
    contractTypeId,
    salesDepartmentId: 1,
    salesDepartment: '华东销售部',
    supplySituation: '未批量供货',
    itemData: code === 'add' ? undefined : storedOf(contractTypeId),
  };
  await startApp({ as: 'u1', at: route as RouteName, params: params as never });
  await see('申请人所属部门');
}

/** Picks a photo with the add button at this place. */
export async function addPhoto(name: string, position: number) {
  await fillAlbum(name);
  await tapLabel('添加图片', position);
}
