import type { StorageKey, StorageRecords } from '@/base/storage/keys';
import { getRecord, ownKey, setRecord } from '@/base/storage/store';
import { listOf } from './listOf';
import { Model } from './Model';

type OrderKey = { [K in StorageKey]: StorageRecords[K] extends string[] ? K : never }[StorageKey];

/** The order that the user gave to things, by their ids. The phone keeps it for him alone. */
export class OwnOrder extends Model {
  private ids?: string[];
  private readonly place: Promise<OrderKey>;

  constructor(key: OrderKey) {
    super();
    this.place = ownKey(key);
    void this.read();
  }

  /** What he has not sorted yet stands at the end. Undefined until the order is known: things would jump. */
  sort<Thing extends { id: string }>(things: Thing[]): Thing[] | undefined {
    const { ids } = this;
    if (!ids) return undefined;
    const sorted = ids.flatMap((wanted) => things.find(({ id }) => id === wanted) ?? []);
    return [...sorted, ...things.filter(({ id }) => !ids.includes(id))];
  }

  async store(ids: string[]) {
    await setRecord(await this.place, ids as never);
    this.take(ids);
  }

  private async read() {
    const stored: unknown = await getRecord(await this.place);
    this.take(listOf(stored));
  }

  private take(ids: string[]) {
    this.ids = ids;
    this.changed();
  }
}
