import { now } from '@/base/tools/days';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import { isCode, type Code, type LeafletParams } from '../kit/records';
import { AppointHistory, lastAssignments } from './AppointHistory';
import { audienceRows } from './audienceRows';
import { Departments, type AudienceValues } from './Departments';
import { groupSource } from './groups';
import type { AppointHistoryEntry, LeafletAssignEntry, LeafletGroupRecord } from './records';

interface AppointParams extends LeafletParams {
  /** The leaflet. */
  id: Code;
  /** It was assigned. */
  callback?(): void;
  /** "assignList" where the list of its people opened this. */
  from?: string;
}

interface Appointment extends AudienceValues {
  group?: LeafletGroupRecord;
  sharePeriodType: Code;
  shareStartDate?: string;
  shareEndDate?: string;
}

const periods = [
  { label: '不限制', value: 1 },
  { label: '选择分享时段', value: 2 },
];

/** Assigns a leaflet to people, who are to share it. */
export class MicroLeafletAppoint extends RowFormScreen<AppointParams> {
  override title = '指派';
  protected override backend = 'microLeaflet' as const;
  protected override entry = this.loads(() => Departments.load(this.api));
  private readonly history = this.uses(lastAssignments());
  /** Rises when groups have changed. */
  private groupTurn = 0;

  override form = this.rowForm<Appointment>({ departments: [], people: [], sharePeriodType: '' }, (values) =>
    this.rowsFor(values),
  );

  private rowsFor(values: Appointment): Row<Appointment>[] {
    const { endpoints: urls, tell, history } = this;
    const all = this.entry.data!;
    return [
      {
        kind: 'choice',
        title: '分组',
        field: 'group',
        from: groupSource(this.groupTurn),
        label: 'groupName',
        hint: '选择分组',
        required: false,
        follows: (group) => (group ? all.chosenBy(group) : {}),
      },
      ...audienceRows({ chosen: values, urls, all, missing: '请选择指派员工！', tell }),
      {
        kind: 'choice',
        title: '分享时段',
        field: 'sharePeriodType',
        options: periods,
        label: 'label',
        keeps: 'value',
        chips: true,
        missing: '请选择分享时间',
      },
      {
        kind: 'period',
        title: '分享日期',
        field: ['shareStartDate', 'shareEndDate'],
        shown: isCode(values.sharePeriodType, 2),
        missing: values.shareStartDate ? '请选择分享截止时间' : '请选择分享开始时间',
      },
      {
        kind: 'own',
        shown: history.items.length > 0,
        render: () => <AppointHistory entries={history.items} onGroup={this.makeGroup} />,
      },
    ];
  }

  protected override opened() {
    this.listen('microLeafletGroupChange', () => {
      this.groupTurn += 1;
      this.redraw();
    });
  }

  private makeGroup = (rowData: AppointHistoryEntry) => this.push('MicroLeafletAppointGroup', { rowData });

  private entriesOf({ people, departments, ...period }: Appointment): LeafletAssignEntry[] {
    const { sharePeriodType, shareStartDate, shareEndDate } = period;
    return people.map((person) =>
      this.entry.data!.withTop(
        {
          ...person,
          userNo: person.jobNum,
          userPhone: person.phone,
          sharePeriodType,
          shareStartDate,
          shareEndDate,
          leafletId: this.params.id,
        },
        departments,
      ),
    );
  }

  private submit = this.sends(this.form, {
    wait: '提交中',
    send: (appointment) => this.api.post('assignLeaflet', this.entriesOf(appointment)),
    done: '提交成功',
    failed: (reason) => reason || '提交失败!',
    then: (_, appointment) => {
      if (!appointment.group) this.remember(appointment);
      const { from, callback } = this.params;
      callback?.();
      if (from === 'assignList') this.back();
      else this.replace('MicroLeafletAppointList', this.params);
    },
  });

  private remember(appointment: Appointment) {
    void this.history.remember({
      time: now(),
      person: this.entriesOf(appointment),
      deptId: this.entry.data!.idsOf(appointment.departments).join(','),
    });
  }

  protected override navBar() {
    return {
      rightIconName: 'folder-open-fill' as const,
      rightButtonTitle: '指派分组',
      onRightButtonPress: () => this.push('MicroLeafletAppointGroupList', {}),
    };
  }

  protected override renderFooter() {
    return <CusBottomButton text="提交" onClick={this.submit} />;
  }
}
