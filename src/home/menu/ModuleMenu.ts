import type { HomeMainData, MenuItem } from '@/base/records';
import { listOf } from '@/kit/listOf';
import { Model } from '@/kit/Model';
import { orderedModules } from './moduleOrder';

export interface Tag {
  /** Missing for the tag of all modules. */
  id?: number | string;
  name: string;
}

const all: Tag = { name: '全部模块' };
const recent: Tag = { id: -1, name: '常用模块' };

const isSame = (a: Tag['id'], b: Tag['id']) => String(a) === String(b);

/** The modules of a home tab: in the user's order, by the tag that he chose. */
export class ModuleMenu extends Model {
  tags: Tag[] = [];
  /** The chosen tag. */
  current: Tag['id'];
  shown: MenuItem[] = [];
  private modules: MenuItem[] = [];
  private recentNames: unknown[] = [];

  constructor(private readonly tab: string) {
    super();
  }

  /** With a `signal` nothing changes after its abort: by then somebody else may have logged in. */
  async updateSortMenu(data: HomeMainData, signal?: AbortSignal) {
    const modules = await orderedModules(this.tab, data);
    if (signal?.aborted) return;
    this.modules = modules;
    this.setMenuTag(data);
    // Another user may not have the tag, nor a strip on which to choose another one.
    const isKept = this.tags.some(({ id }) => isSame(id, this.current));
    this.onTagClick(isKept ? this.current : all.id);
  }

  onTagClick = (id: Tag['id']) => {
    this.current = id;
    this.shown = this.modules.filter((module) => this.hasTag(module, id));
    this.changed();
  };

  private setMenuTag({ cg_module_recently, cg_module_tag }: HomeMainData) {
    this.recentNames = listOf(cg_module_recently).map(({ viewmodel }) => viewmodel);
    const choices = [...(this.recentNames.length ? [recent] : []), ...listOf(cg_module_tag)];
    this.tags = choices.length ? [all, ...choices] : [];
  }

  private hasTag({ name, tags }: MenuItem, id: Tag['id']) {
    if (id === all.id) return true;
    if (id === recent.id) return this.recentNames.includes(name);
    return Boolean(listOf(tags).some((tag) => isSame(tag, id)));
  }
}
