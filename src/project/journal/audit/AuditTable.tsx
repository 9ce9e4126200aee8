import { StyleSheet, View } from 'react-native';
import type { Outcome } from '@/base/outcome';
import type { Question } from '@/kit/Actions';
import { turnBack } from '@/base/platform/turnBack';
import { Choice } from '@/kit/Choice';
import { ChoiceBar } from '@/ui/ChoiceBar';
import { colours } from '@/ui/colours';
import { reviewForm } from '@/ui/form/reviewForm';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { PickedNote } from '@/ui/PickedNote';
import { FootButton } from '@/ui/press/FootButton';
import { Touch } from '@/ui/press/Touch';
import { TableScreen } from '@/ui/screen/TableScreen';
import { columnsOf, type TablePage } from '@/ui/table/PagedTable';
import type { TableRow } from '@/ui/table/columns';

export interface AuditAnswer {
  /** 1 = passed, 2 = not. */
  result: 1 | 2;
  auditRemark: string;
}

/** A page of records, with what the user may do with them. */
export interface AuditPage extends TablePage {
  auth?: { check?: string | number | null; check_name?: string | null } | null;
}

/**
 * Records of what was done on site. Who entered them changes and deletes them row by row, who audits them ticks as
 * many as he likes. What he ticked stays ticked while he looks at other days.
 */
export abstract class AuditTable<
  Row extends TableRow,
  Params extends object = {},
  State = {},
> extends TableScreen<Row, Params, State> {
  protected override backend = 'project' as const;

  /** By what the server knows a record. Several rows may belong to one. */
  protected abstract keyOf(row: Row): string;
  protected abstract readonly mayAudit: boolean;
  protected abstract readonly auditText: string;
  protected abstract mayChange(row: Row): boolean;
  protected abstract edit(row: Row): void;
  protected abstract readonly deleteQuestion: Question;
  /** Why nothing can be deleted at all. */
  protected deleteRefusal() {
    return '';
  }
  protected abstract sendDelete(row: Row): Promise<Outcome<unknown>>;
  protected abstract sendAudit(keys: string[], answer: AuditAnswer): Promise<Outcome<unknown>>;

  protected override choice = this.uses(new Choice<Row>((row) => this.keyOf(row), true));

  protected override opened() {
    this.choice.follows(this.list, this.mayPick);
    this.list.subscribe(this.dropAudited);
  }

  /** What somebody else has audited meanwhile nobody could untick. */
  private dropAudited = () => {
    const open = new Set(this.pickable.map((row) => this.keyOf(row)));
    for (const row of this.list.rows) {
      if (this.choice.has(row) && !open.has(this.keyOf(row))) this.choice.untick([row]);
    }
  };

  protected override get showsTicks() {
    return this.mayAudit;
  }

  /** The server leaves the cells of its last column to the app. */
  protected override columns() {
    return columnsOf(this.list).map((column) => (column.noText ? { ...column, field: 'marks' } : column));
  }

  protected override cells = { marks: (row: Row) => this.renderMarks(row) };

  private renderMarks(row: Row) {
    const may = this.mayChange(row);
    const edit = () => this.ifUnchanged(row, () => this.edit(row));
    const mark = (name: GlyphName, label: string, onPress: () => void) => (
      <Touch aria-label={label} disabled={!may} onPress={onPress} style={styles.mark}>
        <IconFont name={name} size={18} color={may ? colours.blue : colours.faint} />
      </Touch>
    );
    return (
      <View style={styles.marks}>
        {mark('bianji2', '修改', () => void turnBack().then(edit))}
        {mark('iconfontlajitong', '删除', () => void this.delete(row))}
      </View>
    );
  }

  /** What else shows the records is old by now. */
  protected changed() {}

  /** The first page again, as after a change. */
  protected reload = (wait = '更新中…') => {
    this.changed();
    return this.busy.during(this.list.reload(), wait);
  };

  private delete = (row: Row) =>
    this.run({
      check: () => this.deleteRefusal(),
      ask: { title: '温馨提示', cancel: '取消', ...this.deleteQuestion },
      wait: '删除中…',
      send: () => this.sendDelete(row),
      then: () => {
        this.choice.set(row, false);
        return this.reload();
      },
    });

  private audit = async () => {
    if (!this.choice.count) return this.tell('请选择待审核的记录！');
    const { rows } = this.choice;
    // What the server refuses since somebody else was quicker loses its tick while the dialog is open.
    const keys = () => rows.filter(this.choice.has).map(this.keyOf);
    const audited = await this.askForm({
      ...reviewForm({ reasonFor: 'reject', missing: '请输入审核意见！' }),
      of: keys().sort().join(),
      ok: '确认',
      cancel: '关闭',
      check: () => !keys().length && '所选记录已审核',
      wait: '提交中…',
      send: ({ result, remark }) =>
        this.sendAudit(keys(), { result: result === 'pass' ? 1 : 2, auditRemark: remark }),
    });
    if (!audited) return;
    this.choice.clear();
    await this.reload();
  };

  protected override renderFooter() {
    if (!this.mayAudit) return null;
    return (
      <ChoiceBar
        choice={this.choice}
        rows={this.pickable}
        undoText="取消全选"
        note={<PickedNote choice={this.choice} />}
      >
        <FootButton filled text={this.auditText} onPress={this.audit} />
      </ChoiceBar>
    );
  }
}

const styles = StyleSheet.create({
  marks: { flexDirection: 'row', justifyContent: 'center' },
  mark: { width: 38, height: 38, alignItems: 'center', justifyContent: 'center' },
});
