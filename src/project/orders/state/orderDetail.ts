import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';
import type { NavBarButton } from '@/ui/NavBarButton';
import type { LineQuantities } from '../charts/quantities';
import type { ProjectContractLine, ProjectOrderHead, ProjectOrderLine } from '../records';

/** A line of an order that was placed. */
export interface PlacedLine extends ProjectOrderLine, LineQuantities {
  amount?: number | string;
  oeb03: number | string;
  orderstatus?: string;
  state_code?: number | string;
  /** Why it did not pass its review. */
  qxremarks?: string;
  /** The work order. */
  oeb_lot?: string;
  jiecunnum?: number | string;
  jiaolian?: string;
  kaixiang?: string;
  /** The volume. */
  unitcube?: number | string;
}

export interface ProjectOrderDetail {
  oea_info?: ProjectOrderHead | null;
  list?: PlacedLine[] | null;
  /** What may still be ordered of its prefab order, and where that stands in the contract. */
  num?: number | string;
  contractid?: number | string;
  contract_type?: string;
  guige?: string;
  yzordercode?: string;
  createorder_way?: string;
}

/** What a change begins with: the line as it is, and what the order knows beside it. */
export const lineToEdit = (
  { oea_info, num }: ProjectOrderDetail,
  line: PlacedLine,
  progect_id: ProjectOrderLine['progect_id'],
): PlacedLine => ({
  door_type: oea_info?.door_type,
  doortype_name: oea_info?.door_type_name,
  base: oea_info?.base,
  oea01: oea_info?.oea01,
  maxProductNum: num,
  progect_id,
  ...line,
});

export const contractOf = (detail: ProjectOrderDetail): ProjectContractLine => ({
  id: detail.contractid,
  num: detail.num,
  contractType: detail.contract_type,
  guige: detail.guige,
  yzordercode: detail.yzordercode ?? '',
});

/** What the server lets the user do with an order. */
export function orderButtons(
  { oea01, delete_flag, modify_flag }: ProjectOrderHead,
  urls: Urls | undefined,
  on: { remove(): void; edit(): void },
): NavBarButton[] {
  const may = (flag: unknown, endpoint: string) =>
    isDataValid(oea01) && Number(flag) === 1 && isDataValid(urls?.[endpoint]);
  return [
    ...(may(delete_flag, 'delorder') ? [{ buttonTitle: '删除', onButtonPress: on.remove }] : []),
    ...(may(modify_flag, 'modifyurl') ? [{ buttonTitle: '编辑', onButtonPress: on.edit }] : []),
  ];
}
