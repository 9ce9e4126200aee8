import { emitEvent } from '@/base/events';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { LeafletParams } from '../kit/records';
import { audienceRows } from './audienceRows';
import { Departments, type AudienceValues } from './Departments';
import type { AppointHistoryEntry, LeafletGroupRecord } from './records';

interface GroupParams extends LeafletParams {
  /** A group to change, or an assignment to make one of. */
  rowData?: LeafletGroupRecord | AppointHistoryEntry;
}

interface Group extends AudienceValues {
  groupName: string;
}

/** Makes a group of people to whom leaflets are assigned together, or changes one. */
export class MicroLeafletAppointGroup extends RowFormScreen<GroupParams> {
  private readonly stored =
    this.params.rowData && 'id' in this.params.rowData ? this.params.rowData : undefined;
  override title = this.stored ? '编辑分组' : '新建分组';
  protected override backend = 'microLeaflet' as const;
  protected override entry = this.loads(() => Departments.load(this.api));

  override form = this.rowForm<Group>({ groupName: '', departments: [], people: [] }, (chosen) => [
    { kind: 'text', title: '分组', field: 'groupName', hint: '请输入分组名称', missing: '请输入分组名称！' },
    ...audienceRows({
      chosen,
      urls: this.endpoints,
      all: this.entry.data!,
      missing: '请选择分组中的员工！',
      tell: this.tell,
    }),
  ]);

  protected override opened() {
    const { rowData } = this.params;
    if (!rowData) return;
    this.form.restore({ groupName: this.stored?.groupName, ...this.entry.data!.chosenBy(rowData) });
  }

  private bodyOf({ groupName, departments, people }: Group) {
    const all = this.entry.data!;
    return {
      id: this.stored?.id,
      groupName,
      deptId: all.idsOf(departments).join(','),
      person: people.map((person) => all.withTop(person, departments)),
    };
  }

  private submit = this.sends(this.form, {
    wait: '提交中',
    send: (group) =>
      this.stored
        ? this.api.post('updateLeafletGroup', this.bodyOf(group), { header: { method: 'put' } })
        : this.api.post('addLeafletGroup', this.bodyOf(group)),
    done: this.stored ? '修改成功' : '添加成功',
    failed: (reason) => reason || '提交失败!',
    then: () => {
      emitEvent('microLeafletGroupChange');
      if (this.stored) return this.back();
      this.form.reset();
      this.scrollToTop();
    },
  });

  protected override renderFooter() {
    return <CusBottomButton text="提交" onClick={this.submit} />;
  }
}
