import { today } from '@/base/tools/days';
import { StoredList } from '@/kit/StoredList';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { InputSelectRow } from '@/ui/form/InputSelectRow';
import { orRetry } from '@/ui/form/orRetry';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import { vehicleFields, type OwnRows, type VehicleKind } from './vehicleFields';
import type { VehicleRecord, VehicleTypes } from './vehicleRecords';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user. */
    InputSelectHistoryvehicleSource: string[];
  }
}

export interface CarRegistAddParams {
  pageLabel: VehicleKind;
  navTitle: string;
  pageUrls: { saveUrl?: string };
  /** To change it, or only to look at it; a new one without it. */
  rowData?: VehicleRecord;
  isDetail?: boolean;
  /** The outlet of a new record that names none. */
  office_id?: string | number;
  /** Gets the record as it was saved. */
  refreshCallback?(record: VehicleRecord): void;
}

/** Adds a record to the vehicle register, changes or shows one. */
export class CenterStorageCarRegistAdd extends RowFormScreen<CarRegistAddParams> {
  override title = `${this.params.navTitle}${this.params.isDetail ? '详情' : ''}`;
  protected override backend = 'stores' as const;
  protected override readOnly = Boolean(this.params.isDetail);

  private readonly types = this.loads<VehicleTypes | null>(() => this.api.get('getvehicledropdown'), {
    later: true,
  });
  private readonly sources = this.uses(
    new StoredList<string>('InputSelectHistoryvehicleSource', { idOf: (source) => source, limit: 11 }),
  );

  form = this.rowForm<VehicleRecord>(
    {
      ...this.params.rowData,
      lastUpdateDate: this.params.rowData?.lastUpdateDate || today(),
    },
    (record) => vehicleFields[`${this.params.pageLabel}Views`](record, this.ownRows),
  );

  protected override opened() {
    void this.loadTypes();
  }

  private loadTypes = async () => {
    await this.busy.during(this.types.reload(), '');
    if (this.params.pageLabel === 'carInfo') this.tell(this.types.errorText);
  };

  private get ownRows(): OwnRows {
    return {
      vehicleType: orRetry<VehicleRecord>(
        this.types,
        {
          kind: 'choice',
          title: '车辆类型',
          field: 'vehicleType',
          options: this.types.data?.vehicleTypeList,
          label: 'value',
          keeps: 'value',
          chips: true,
          first: true,
          missing: '车辆类型不能为空！',
        },
        this.loadTypes,
      ),
      vehicleSource: this.readOnly
        ? { kind: 'text', title: '车辆来源', field: 'vehicleSource' }
        : { kind: 'own', field: 'vehicleSource', render: this.renderSource },
    };
  }

  private renderSource = () => (
    <InputSelectRow
      title="车辆来源"
      required={false}
      value={this.form.values.vehicleSource}
      onChangeValue={(vehicleSource) => this.form.set({ vehicleSource })}
      history={this.sources}
    />
  );

  private saveCarSource({ vehicleSource }: VehicleRecord) {
    if (vehicleSource) void this.sources.remember(vehicleSource);
  }

  /** The record as it is saved, with its outlet. */
  private complete(record: VehicleRecord): VehicleRecord {
    const { rowData, office_id } = this.params;
    return {
      deptId: rowData?.id ? rowData.deptId : office_id,
      ...record,
      vehicleSource: record.vehicleSource?.trim(),
    };
  }

  private doSubmit = this.sends(this.form, {
    wait: '提交中',
    send: (record) => this.api.post(this.params.pageUrls.saveUrl ?? '', { data: this.complete(record) }),
    done: '提交成功',
    then: (_, values) => {
      const record = this.complete(values);
      this.saveCarSource(record);
      this.params.refreshCallback?.(record);
      this.back();
    },
  });

  protected override renderFooter() {
    return !this.readOnly && <CusBottomButton text="提交" onClick={this.doSubmit} />;
  }
}
