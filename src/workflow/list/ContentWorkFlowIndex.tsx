import type { ReactNode } from 'react';
import type { StatusEntry } from '../records';
import { ContentIndexList, type ContentIndexListParams } from './ContentIndexList';
import type { IndexListParams } from './params';
import { WorkFlowIndex } from './WorkFlowIndex';

/** A list of compact cards, which name the status of each application. */
export abstract class ContentWorkFlowIndex extends WorkFlowIndex {
  protected override list: WorkFlowIndex['list'] = ContentIndexList;

  /** The names of the statuses. */
  protected get statusMap() {
    return this.arrayToMap(this.statuses);
  }

  protected arrayToMap(entries?: StatusEntry[]): Record<string, string> {
    return Object.fromEntries((entries ?? []).map(({ dictValue, dictName }) => [dictValue, dictName]));
  }

  protected override renderTab(entry: StatusEntry, params: IndexListParams) {
    return this.renderContentIndexListItem(entry, params.index, { ...params, statusMap: this.statusMap });
  }

  protected renderContentIndexListItem(
    _entry: StatusEntry,
    _index: number,
    params: ContentIndexListParams,
  ): ReactNode {
    return this.renderPart(this.list, params);
  }
}
