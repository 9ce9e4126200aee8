import { inLocalOrder, localNeedShow, type MyMenuEntry } from '@/account';
import { backends } from '@/base/backends';
import { Latest, type Pending } from '@/base/outcome';
import { getRecord } from '@/base/storage/store';
import { readHome } from '@/base/tools/homeModules';
import { Api } from '@/kit/Api';
import { Model } from '@/kit/Model';
import { homeTab } from '../labels';
import { filterModuleMenu } from '../menu/moduleOrder';
import type { FoundRecord } from './findings';
import type { Known } from './searchLocal';

/** Takes the main token where the workflow service takes its own. */
const userCentre = new Api({ ...backends.workflow, key: 'token' });

async function homeModules() {
  const home = await readHome(homeTab);
  return home ? filterModuleMenu(homeTab, home) : [];
}

async function myEntries() {
  const address = (await getRecord('maincfg'))?.bottom?.myfunction;
  if (!address) return [];
  const reply = await userCentre.get<{ items?: Partial<MyMenuEntry>[] } | null>(`${address}/appver/v6`);
  const items = reply.ok && reply.data?.items;
  return items ? [...inLocalOrder(items), ...localNeedShow] : [];
}

/** A text that the user types, and what the server finds for it. */
export class GlobalSearch extends Model {
  /** What stands in the box. A blank may be the beginning of a second word. */
  text = '';
  /** The last search, unless it failed. */
  found?: { key: string; records: FoundRecord[] };
  errorText = '';
  /** What the user waits for. */
  wait = '';
  known: Known = { modules: [], entries: [] };
  private readonly latest = new Latest();

  constructor(
    private readonly ask: (keyword: string) => Pending<unknown>,
    private readonly tell: (text: string) => void,
  ) {
    super();
  }

  /** Without them the search finds what the server knows. */
  async prepare() {
    const learn = (known: Partial<Known>) => {
      this.known = { ...this.known, ...known };
      this.changed();
    };
    learn({ modules: await homeModules() });
    learn({ entries: await myEntries() });
  }

  type = (text: string) => {
    this.text = text;
    void this.doSearch('搜索中');
  };

  retry = () => void this.doSearch('加载中');

  override dispose() {
    this.latest.abort();
    super.dispose();
  }

  private async doSearch(wait: string) {
    const key = this.text.trim();
    this.latest.abort();
    if (!key) this.end({ found: undefined });
    else if (key === this.found?.key) this.end({ found: this.found });
    else {
      this.wait = wait;
      this.changed();
      const reply = await this.latest.run(this.ask(key));
      // "Nothing" arrives in several forms.
      if (reply.ok) return this.end({ found: { key, records: Array.isArray(reply.data) ? reply.data : [] } });
      this.end({ errorText: reply.text });
      this.tell(reply.text);
    }
  }

  private end({ found, errorText = '' }: { found?: GlobalSearch['found']; errorText?: string }) {
    Object.assign(this, { found, errorText, wait: '' });
    this.changed();
  }
}
