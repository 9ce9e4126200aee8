import { StyleSheet, View } from 'react-native';
import type { Urls } from '@/base/records';
import { tokenInQuery } from '@/kit/Api';
import { basestyle } from '@/ui/basestyle';
import { FilterRow } from '@/ui/FilterRow';
import { ListScreen } from '@/ui/screen/ListScreen';
import { CusAddButton } from '@/workflow/parts';
import { ArchiveRow } from './ArchiveRow';
import { archives, type ArchiveKind, type ArchiveRecord } from './archives';

export interface ArchivesInfoListParams {
  searchUrls?: Urls;
  pageLabel: ArchiveKind;
}

/** The vehicles or the routes that the stock knows. */
export class ArchivesInfoList extends ListScreen<ArchiveRecord, ArchivesInfoListParams> {
  override title = `${this.params.pageTitle ?? ''}档案`;
  protected override searchWait = '搜索中';
  private readonly endpoint = archives[this.params.pageLabel];

  list = this.paged({
    size: 20,
    query: { searchKey: '' },
    load: ({ page, pagesize, searchKey }) =>
      this.api.get(this.endpoint.list, { page, pageSize: pagesize, keyword: searchKey }, tokenInQuery),
  });

  protected override get endpoints() {
    return this.params.searchUrls;
  }

  private remove = (record: ArchiveRecord) =>
    this.run({
      ask: { title: '删除', text: '是否确定删除该条记录？' },
      wait: '操作中',
      send: () => this.api.post(this.endpoint.remove, { data: { ids: [record.id] } }, tokenInQuery),
      done: '操作成功',
      then: this.refreshData,
    });

  private edit = (rowData?: ArchiveRecord) => {
    const { pageTitle, pageLabel } = this.params;
    this.push('ArchivesInfoAdd', {
      pageTitle,
      pageLabel,
      rowData,
      callback: this.refreshData,
    });
  };

  protected override renderHeader() {
    return <FilterRow list={this.list} />;
  }

  protected override listLook = () => ({ footerStyle: basestyle.underFloating });

  override renderRow = (record: ArchiveRecord) => (
    <ArchiveRow
      kind={this.params.pageLabel}
      record={record}
      onDelete={() => void this.remove(record)}
      onEdit={() => this.edit(record)}
    />
  );

  protected override renderFooter() {
    return (
      <View style={styles.floating}>
        <CusAddButton colors={['#FBC02D', '#FBC02D']} onClick={() => this.edit()} />
      </View>
    );
  }
}

const styles = StyleSheet.create({ floating: { position: 'absolute', bottom: 30, alignSelf: 'center' } });
