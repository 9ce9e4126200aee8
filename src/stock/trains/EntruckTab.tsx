import type { Urls } from '@/base/records';
import { today } from '@/base/tools/days';
import { listOf } from '@/kit/listOf';
import { PicksInSight } from '@/kit/PicksInSight';
import { requireLogin } from '@/kit/requireLogin';
import { FootBar } from '@/ui/FootBar';
import { FootButton } from '@/ui/press/FootButton';
import type { TrainPlateGroup, TrainRecord } from '../types';
import type { AddTrainsParams } from './AddTrains';
import type { EntruckListParams } from './EntruckList';
import { PlateRun } from './PlateRun';
import { TrainBlock } from './TrainBlock';
import { isComplete } from './train';
import { TrainEditBar } from './TrainEditBar';
import { TrainRuns, type TrainFlag } from './TrainRuns';

interface EntruckTabParams {
  urls?: Urls;
  flag: TrainFlag;
  /** What the screen around was opened with. */
  opener: EntruckListParams;
  changeTrains(changed: TrainRecord[], changes: TrainRecord): void;
  refreshAll(): Promise<unknown>;
}

/** The trains in one state of their loading. */
export class EntruckTab extends TrainRuns<EntruckTabParams> {
  private readonly picks = this.uses(
    new PicksInSight<TrainRecord>(
      this.list,
      ({ train_number = '' }) => String(train_number),
      () => this.trains.filter((train) => !isComplete(train)),
    ),
  );
  /** What the server adds to the endpoint table. */
  private suburl?: Urls;

  protected override opened() {
    this.list.subscribe(() => (this.suburl = this.list.reply?.suburl ?? this.suburl));
  }

  protected override get source() {
    const { urls, flag } = this.params;
    return { url: urls?.get_train_url, flag };
  }

  protected override get endpoints() {
    return { ...this.params.urls, ...this.suburl };
  }

  private get trains() {
    return this.list.rows.flatMap(({ trainlist }) => listOf(trainlist));
  }

  private changeGroup = (train: TrainRecord, group_type: string) =>
    this.run({
      wait: '修改中',
      send: () => this.api.post('group_type_setting_url', { id: train.id, group_type }),
      done: '修改成功',
      then: () => this.params.changeTrains([train], { group_type }),
    });

  private complete = async () => {
    const { count } = this.picks;
    // They are sent whole, so what others have changed since has to go along.
    if (!(await requireLogin()) || !(await this.renewRows(1))) return;
    if (this.picks.count < count) return this.tell('所选车次已变更，请核对');
    const selected = this.trains.filter(this.picks.has);
    await this.run({
      wait: '提交中',
      send: () =>
        this.api.post('set_train_url', {
          opertype: 'over',
          data: selected.map((train) => ({ ...train, state: 2 })),
        }),
      done: '装车成功',
      then: () => {
        // They are complete, whether or not the lists load again.
        this.params.changeTrains(selected, { state: 2 });
        this.picks.clear();
        return this.params.refreshAll();
      },
    });
  };

  /** A train stands in several tabs: what became of it elsewhere shows in all of them. */
  private changed = () => void this.params.refreshAll();

  private openForm = async (from: Pick<AddTrainsParams, 'plate_number' | 'selectedData'>) => {
    if (!(await requireLogin())) return;
    this.push('addtrains', {
      ...from,
      typeData: this.params.opener.typeData,
      callback: this.changed,
    });
  };

  private addVehicle = () => this.openForm({ plate_number: '', selectedData: {} });

  private openDetail = (item: TrainRecord, { plate_amount }: TrainPlateGroup) =>
    this.push('entruckdetail', {
      item,
      plate_amount,
      callback: this.changed,
    });

  private scan = async (train: TrainRecord, unload: boolean) => {
    if (!(await requireLogin())) return;
    const { opener } = this.params;
    const task = {
      HQtrunkData: { ...train, unload, subUrls: this.endpoints },
      refreshCallback: this.changed,
    };
    if (this.isBaseStore) return this.visit('BaseStoreScan', { ...opener, ...task });
    const { mainData, seltypeurl = opener.url } = opener;
    this.push('invoicingindex', { ...task, mainData, seltypeurl });
  };

  private renderTrain = (train: TrainRecord, run: TrainPlateGroup) => (
    <TrainBlock key={train.id} train={train} onPress={() => this.openDetail(train, run)}>
      {this.params.flag !== 2 && (
        <TrainEditBar
          train={train}
          groups={this.params.opener.typeData?.[0]?.group_type}
          isPicked={this.picks.has(train)}
          onPick={() => this.picks.toggle(train)}
          onGroup={(group) => void this.changeGroup(train, group)}
          onEdit={() => void this.openForm({ plate_number: train.plate_number, selectedData: train })}
          onScan={(unload) => void this.scan(train, unload)}
        />
      )}
    </TrainBlock>
  );

  override renderRow = (run: TrainPlateGroup, index: number) => {
    const { plate_number, create_date, trainlist } = run;
    const isNewDay = create_date !== this.list.rows[index - 1]?.create_date;
    const isToday = create_date === today();
    return (
      <PlateRun
        run={run}
        day={isNewDay ? (isToday ? '今天' : create_date) : undefined}
        onAdd={() => void this.openForm({ plate_number, selectedData: run })}
      >
        {listOf(trainlist).map((train) => this.renderTrain(train, run))}
      </PlateRun>
    );
  };

  protected override renderFooter() {
    if (this.list.phase === 'loading') return null;
    const { count } = this.picks;
    return (
      <FootBar>
        {count > 0 && (
          <FootButton
            text={`完成装车(${count})`}
            delayPressOut={500}
            onPressOut={() => void this.complete()}
          />
        )}
        <FootButton filled text="添加车辆" onPress={() => void this.addVehicle()} />
      </FootBar>
    );
  }
}
