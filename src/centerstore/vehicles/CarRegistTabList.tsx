import { StyleSheet, View } from 'react-native';
import { AppColor } from '@/base/theme';
import { basestyle } from '@/ui/basestyle';
import { ListScreen } from '@/ui/screen/ListScreen';
import { CusAddButton } from '@/workflow/parts';
import type { CarRegistAddParams } from './CenterStorageCarRegistAdd';
import { RecordCard } from './RecordCard';
import type { VehicleKind } from './vehicleFields';
import type { VehicleRecord } from './vehicleRecords';

interface CarRegistTabListParams extends Pick<CarRegistAddParams, 'navTitle' | 'office_id'> {
  kind: VehicleKind;
}

const endpoints = {
  carInfo: { list: 'getvehiclearchive', save: 'savevehiclearchive', remove: 'deletevehiclearchive' },
  carKMs: { list: 'getvehiclemileagelist', save: 'savevehiclemileage', remove: 'deletevehiclemileage' },
  carFee: {
    list: 'getoutsourcedvehiclecost',
    save: 'saveoutsourcedvehiclecost',
    remove: 'deleteoutsourcedvehiclecost',
  },
};

/** The records of one kind. */
export class CarRegistTabList extends ListScreen<VehicleRecord, CarRegistTabListParams> {
  protected override backend = 'stores' as const;
  protected override searchBox = { placeholder: '请输入关键字搜索' };
  protected override searchWait = '搜索中...';
  private readonly names = endpoints[this.params.kind];

  list = this.paged<{ searchKey: string }>({
    size: 20,
    query: { searchKey: '' },
    load: ({ page, pagesize, searchKey }) =>
      this.api.post(this.names.list, { page, pageSize: pagesize, keyword: searchKey || null }),
    // The end of the list says itself when a later page is missing.
    onFailure: (text, page) => page === 1 && this.tell(text),
  });

  private openForm = (rowData?: VehicleRecord, isDetail = false) => {
    const { kind, navTitle, office_id } = this.params;
    this.push('CenterStorageCarRegistAdd', {
      pageLabel: kind,
      navTitle,
      office_id,
      rowData,
      isDetail,
      pageUrls: { saveUrl: this.endpoints?.[this.names.save] },
      refreshCallback: this.refreshData,
    });
  };

  private remove = ({ id }: VehicleRecord) =>
    this.run({
      ask: '是否确定删除?',
      wait: '操作中...',
      send: () => this.api.post(this.names.remove, { data: { ids: [id] } }),
      done: '操作成功',
      failed: (text) => `操作失败${text}`,
      then: () => this.list.search(),
    });

  protected override renderHeader() {
    return <View style={{ backgroundColor: AppColor }}>{super.renderHeader()}</View>;
  }

  protected override listLook = () => ({ style: styles.list, footerStyle: basestyle.underFloating });

  override renderRow = (record: VehicleRecord) => (
    <RecordCard
      kind={this.params.kind}
      record={record}
      onPress={() => this.openForm(record, true)}
      onEdit={() => this.openForm(record)}
      onDelete={() => void this.remove(record)}
    />
  );

  protected override renderFooter() {
    return (
      <View style={styles.floating}>
        <CusAddButton colors={['#FBC02D', '#FBC02D']} onClick={() => this.openForm()} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  list: { paddingTop: 10 },
  floating: { position: 'absolute', bottom: 30, alignSelf: 'center' },
});
