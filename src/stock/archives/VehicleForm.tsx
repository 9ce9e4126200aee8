import { checkCarFormat } from '@/base/tools/checks';
import { tokenInQuery } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { optionText, type Option } from '@/kit/options';
import { StoredList } from '@/kit/StoredList';
import { InputSelectRow } from '@/ui/form/InputSelectRow';
import { orRetry } from '@/ui/form/orRetry';
import { ArchiveForm } from './ArchiveForm';
import type { ArchivedVehicle } from './archives';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user. */
    CarSourceArchivesInfoHistory: string[];
  }
}

const without = '无';

/** A vehicle. Where it comes from is offered again for the next one. */
export class VehicleForm extends ArchiveForm {
  private readonly types = this.loads<Option[] | null>(
    () => this.api.get('getVehicleType', {}, tokenInQuery),
    { later: true },
  );
  private readonly sources = this.uses(
    new StoredList<string>('CarSourceArchivesInfoHistory', { idOf: (source) => source, limit: 11 }),
  );

  form = this.rowForm<ArchivedVehicle>(
    { ...this.params.rowData },
    ({ vehicleInformation, vehicleSource }) => [
      orRetry<ArchivedVehicle>(
        this.types,
        {
          kind: 'choice',
          title: '车辆类型',
          field: 'vehicleType',
          options: listOf(this.types.data).map((type) => optionText(type)),
          chips: true,
          missing: '请选择车辆类型！',
        },
        this.loadTypes,
      ),
      {
        kind: 'own',
        field: 'vehicleSource',
        missing: !vehicleSource?.trim() && '请输入车辆来源！',
        render: this.renderSource,
      },
      {
        kind: 'text',
        title: '车牌信息',
        field: 'vehicleInformation',
        missing: '请输入车牌信息！',
        wrong:
          vehicleInformation !== without &&
          !checkCarFormat(vehicleInformation ?? '') &&
          '输入的车牌号格式不正确',
      },
      { kind: 'text', title: '车型', field: 'vehicleModel', missing: '请输入车型！' },
    ],
  );

  protected override opened() {
    void this.loadTypes();
  }

  private loadTypes = () => this.busy.during(this.types.reload(), '');

  private renderSource = () => (
    <InputSelectRow
      title="车辆来源"
      hint="输入车辆来源"
      value={this.form.values.vehicleSource}
      onChangeValue={(vehicleSource) => this.form.set({ vehicleSource })}
      history={this.sources}
    />
  );

  protected override submit = this.saves(this.form, {
    record: (vehicle) => ({ ...vehicle, vehicleSource: vehicle.vehicleSource?.trim() }),
    saved: ({ vehicleSource }) => this.sources.remember(vehicleSource!.trim()),
  });
}
