import type { StorageKey, StorageRecords } from '@/base/storage/keys';
import { getRecord, ownKey, setRecord } from '@/base/storage/store';
import { listOf } from './listOf';
import { Model } from './Model';

type ListKey<Item> = { [K in StorageKey]: StorageRecords[K] extends Item[] ? K : never }[StorageKey];

interface StoredListOptions<Item> {
  /** Tells the items apart. */
  idOf(item: Item): string;
  /** Where a new one goes: in front without this. */
  appends?: true;
  /** One that is used again goes to the front; else it keeps its place. */
  newestFirst?: true;
  /** How many are kept. */
  limit?: number;
  /** One list for all who use the phone. */
  shared?: true;
}

/** What the user filled in before, to be offered again. The phone keeps it, for him alone unless it is `shared`. */
export class StoredList<Item> extends Model {
  items: Item[] = [];
  /** Settles when `items` are what the phone keeps. */
  readonly ready: Promise<void>;
  private readonly place: Promise<ListKey<Item>>;

  constructor(
    key: ListKey<Item>,
    private readonly options: StoredListOptions<Item>,
  ) {
    super();
    this.place = options.shared ? Promise.resolve(key) : ownKey(key);
    this.ready = this.read();
  }

  async remember(item: Item) {
    await this.ready;
    const { idOf, appends, newestFirst, limit } = this.options;
    const isSame = (other: Item) => idOf(other) === idOf(item);
    if (!newestFirst && this.items.some(isSame)) {
      return this.store(this.items.map((other) => (isSame(other) ? item : other)));
    }
    const others = this.items.filter((other) => !isSame(other));
    return this.store((appends ? [...others, item] : [item, ...others]).slice(0, limit));
  }

  async forget(item: Item) {
    await this.ready;
    const { idOf } = this.options;
    await this.store(this.items.filter((other) => idOf(other) !== idOf(item)));
  }

  private async read() {
    const stored: unknown = await getRecord(await this.place);
    this.take(listOf<Item>(stored));
  }

  private async store(items: Item[]) {
    this.take(items);
    await setRecord(await this.place, items as never);
  }

  private take(items: Item[]) {
    this.items = items;
    this.changed();
  }
}
