import { pending, success, type Pending } from '@/base/outcome';
import { Api } from '@/kit/Api';
import { Content } from '@/kit/Content';
import { listOf } from '@/kit/listOf';
import type { DoorTypeEntry, OrderRouteTable } from './records';

/** Each user who gets in has an endpoint table of his own, and so his own door types. */
const kept = new WeakMap<OrderRouteTable, Pending<DoorTypeEntry[] | null>>();

/** The door types of the order system, asked for once, however many screens want them. */
export const loadDoorTypes = (urls: OrderRouteTable): Pending<DoorTypeEntry[]> =>
  pending(async () => {
    const asked =
      kept.get(urls) ?? new Api('order', () => urls).get<DoorTypeEntry[] | null>('product_getDoorType');
    kept.set(urls, asked);
    const outcome = await asked;
    if (!outcome.ok) kept.delete(urls);
    return outcome.ok ? success(listOf(outcome.data)) : outcome;
  });

/** Which door type and base a screen with door type tabs shows first. */
export interface DoorTypeStart {
  door_type?: string;
  base?: string;
}

/** The door types as the tabs of a screen, each at one of its production bases. */
export class DoorTypeTabs extends Content<DoorTypeEntry[]> {
  index = 0;
  private readonly bases = new Map<string, string>();

  constructor(
    urls: OrderRouteTable,
    private readonly start: DoorTypeStart = {},
  ) {
    super(() => loadDoorTypes(urls));
    if (start.door_type && start.base) this.bases.set(start.door_type, start.base);
  }

  get current() {
    return this.data?.[this.index];
  }

  /** The base that was chosen, else the first one. */
  baseOf = ({ door_type, companys }: DoorTypeEntry) =>
    this.bases.get(door_type) ?? companys?.[0]?.basecompany ?? '无';

  override set(types: DoorTypeEntry[]) {
    this.index = Math.max(
      types.findIndex(({ door_type }) => door_type === this.start.door_type),
      0,
    );
    super.set(types);
  }

  show = (index: number) => {
    this.index = index;
    this.changed();
  };

  /** False when it is the base already chosen. */
  chooseBase(type: DoorTypeEntry, base: string) {
    if (base === this.baseOf(type)) return false;
    this.bases.set(type.door_type, base);
    this.changed();
    return true;
  }
}
