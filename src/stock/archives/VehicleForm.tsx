import { createRef } from 'react';
import { checkCarFormat } from '@/base/tools/checks';
import { tokenInQuery } from '@/kit/Api';
import { optionText, type Option } from '@/kit/options';
import { CusBottomButton } from '@/ui/CusBottomButton';
import type { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { ASListRow } from '@/ui/rows/ASListRow';
import { HistoryMenu } from '../kit/HistoryMenu';
import { StoredList } from '../kit/StoredList';
import { ArchiveForm } from './ArchiveForm';
import type { ArchivedVehicle } from './archives';

declare module '@/base/storage/keys' {
  interface StorageRecords {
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
  private readonly sourceMenu = createRef<MenuTriggerView>();

  form = this.rowForm<ArchivedVehicle>(
    { ...this.params.rowData },
    ({ vehicleInformation, vehicleSource }) => [
      this.types.phase === 'failed'
        ? {
            kind: 'pick',
            title: '车辆类型',
            field: 'vehicleType',
            hint: '加载失败，点击重试',
            pick: this.loadTypes,
          }
        : {
            kind: 'choice',
            title: '车辆类型',
            field: 'vehicleType',
            options: (this.types.data ?? []).map((type) => optionText(type)),
            chips: true,
            missing: '请选择车辆类型！',
          },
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

  /** The sources with the text that is typed. */
  private get offered() {
    const typed = (this.form.values.vehicleSource ?? '').trim().toUpperCase();
    return this.sources.items.filter((source) => source.toUpperCase().includes(typed));
  }

  private typeSource = (vehicleSource: string) => {
    this.form.set({ vehicleSource });
    this.offer();
  };

  private offer = () => {
    if (this.offered.length) this.sourceMenu.current?.openMenu();
    else this.sourceMenu.current?.close();
  };

  private renderSource = () => {
    const { vehicleSource = '' } = this.form.values;
    return (
      <HistoryMenu
        ref={this.sourceMenu}
        history={this.sources}
        items={this.offered}
        currentValue={vehicleSource}
        onSelect={(source) => this.form.set({ vehicleSource: source })}
        minHeight={0}
        ContextMenuStyle={{ marginLeft: 10, width: '60%' }}
      >
        <ASListRow
          title="车辆来源"
          showType="input"
          placeholder="输入车辆来源"
          value={vehicleSource}
          onChangeText={this.typeSource}
          onFocus={this.offer}
          isHasRightIcon
        />
      </HistoryMenu>
    );
  };

  private submit = this.saves(this.form, {
    record: (vehicle) => ({ ...vehicle, vehicleSource: vehicle.vehicleSource?.trim() }),
    saved: ({ vehicleSource }) => this.sources.remember(vehicleSource!.trim()),
  });

  protected override renderFooter() {
    return <CusBottomButton text="提交" btnStyle={{ width: '65%' }} onPressOut={() => void this.submit()} />;
  }
}
