import {
  FormItemType,
  WorkflowApprovalForm,
  type FieldValues,
  type FormItem,
  type WorkflowTemplateField,
} from '@/workflow/parts';
import { attributes, type AttributeForm, type AttributeRow } from './attributes';
import { askOptions, columnIn } from './columns';
import { ConstraintList } from './ConstraintList';

/** Steps of a colour board. */
const steps = { code: 4403, board: 4406, surface: 4407 };

const good = '满足';
const bad = '不满足';

interface Question {
  title: string;
  /** Keeps the answer. */
  field: 'nfCheckSurfaceCode4403' | 'nfColorPaletteConfirm4406';
  /** The opinion that each answer stands for. */
  opinions: Record<string, string>;
}

/** Steps that ask for something else than an opinion. A code that is good needs no board: that is the way "back". */
const questions: Record<number, Question | undefined> = {
  [steps.code]: {
    title: '推荐代码是否符合要求',
    field: 'nfCheckSurfaceCode4403',
    opinions: { [good]: '不同意', [bad]: '同意' },
  },
  [steps.board]: {
    title: '色板确认',
    field: 'nfColorPaletteConfirm4406',
    opinions: { [good]: '同意', [bad]: '不同意' },
  },
};

const locked = { disabled: true, notRequired: true };

const box = 'nfSurfaceCodeConf4406';
const requirement = '表面要求';

export class ApplyAttributeApproval extends WorkflowApprovalForm<AttributeForm> {
  protected override process = attributes;
  private readonly step = Number(this.nodeId);
  /** Whether the surface codes are only there to be read. */
  private readonly isSettled = this.step === steps.board || this.step === steps.surface;
  /** What was answered to the question of the step. */
  private returnGood?: string;

  private listOf = (key: ConstraintList['key']) =>
    new ConstraintList(key, {
      buildCell: (column, row) => this.buildCell(column, row),
      givenHint: ({ fieldName }) =>
        fieldName === requirement && questions[this.step] ? '无需填写' : undefined,
      load: (row) => this.loadColumns(key, row),
      redraw: () => this.redraw(),
      onGive: this.markFilledIn,
    });
  private readonly codes = this.listOf('lbLbCodeConf');
  private readonly constraints = this.listOf('lbLbConstraintList');

  private get surfaces() {
    return (this.listBoxInfo[box] ?? []) as AttributeRow[];
  }

  protected override get keepsRows() {
    return this.isSettled || super.keepsRows;
  }

  protected override async getRowDataState(source: object, fields?: WorkflowTemplateField[]) {
    await super.getRowDataState(source, fields);
    for (const row of this.surfaces) {
      if (row.lbSurfaceMode) void this.loadColumns('lbLbCodeConf', row);
      if (row.lbProductType) void this.loadColumns('lbLbConstraintList', row);
    }
  }

  private async loadColumns(key: ConstraintList['key'], row: AttributeRow) {
    const { lbSurfaceMode, lbProductType } = row;
    const attributeClassName = columnIn(this.subformFields, box, 'lbSurfaceMode')?.fieldName;
    const [fieldLabel, query] =
      key === 'lbLbCodeConf'
        ? ['lb_surface_mode', { lbSurfaceMode: lbSurfaceMode?.text }]
        : ['lb_product_type', { productType: lbProductType?.id, attributeClassName }];
    const { onChange = '' } = this.eventsOf({ fieldLabel });
    const place = { target: box, subTarget: key };
    await this.getDynamicFields(null, row, onChange, query, place, this.subformFields);
    this.redraw();
  }

  private buildCell(column: WorkflowTemplateField, row: AttributeRow): FormItem {
    const item = this.buildObj(column)!;
    if (this.step === steps.surface && column.fieldName === requirement) {
      const placeholder = `请输入${requirement}`;
      return { ...item, type: FormItemType.line, edit: true, maxLength: 128, placeholder };
    }
    return { ...askOptions(item, column, row), ...(this.isSettled && locked) };
  }

  /** Another choice has other columns. The same one brings those that are missing. */
  private loadsOn(item: FormItem<AttributeForm>, list: ConstraintList) {
    item.eventBlur = (chosen, given, _, { value: before }) => {
      const row = given as AttributeRow;
      if ((chosen as FieldValues | undefined)?.text !== before) list.clear(row);
      else if (list.columnsIn(row)) return;
      void this.loadColumns(list.key, row);
    };
  }

  protected override buildEvent(item: FormItem<AttributeForm>, values: AttributeForm, inListBox = false) {
    super.buildEvent(item, values, inListBox);
    const question = questions[this.step];
    if (question && item.title === '审核意见') {
      Object.assign(item, { title: question.title, data: [good, bad], content: this.returnGood });
    }
    if (this.step === steps.code && item.title === '退回到') {
      Object.assign(item, { title: '下一步', placeholder: '请选择下一步' });
    }
    switch (item.postLabel) {
      case 'lbLbCodeConf':
        return this.codes.takeOver(item, this.surfaces);
      case 'lbLbConstraintList':
        return this.constraints.takeOver(item, this.surfaces);
      case 'nfCheckSurfaceCode4403':
      case 'nfColorPaletteConfirm4406':
        Object.assign(item, { showOrHide: 1, notRequired: true });
        break;
      case 'lbProductBase': {
        const base = this.rowData.form?.wfBase;
        Object.assign(item, { data: base && [base], url: undefined, showSearchBox: false, initValue: base });
        for (const row of this.surfaces) row.lbProductBase = base;
        break;
      }
      case 'lbProductType':
        this.loadsOn(item, this.constraints);
        break;
      case 'lbSurfaceMode':
        this.loadsOn(item, this.codes);
    }
    if (this.isSettled && (inListBox || item.postLabel === box)) {
      Object.assign(item, locked);
    }
  }

  protected override changeInput(
    value: unknown,
    key: Parameters<WorkflowApprovalForm<AttributeForm>['changeInput']>[1],
    values?: FieldValues,
    item?: FormItem,
  ) {
    const question = key === 'result' ? questions[this.step] : undefined;
    const opinion = question?.opinions[String(value)];
    if (!question || !opinion) return super.changeInput(value, key, values, item);
    this.returnGood = String(value);
    this.values[question.field] = { id: value === good ? '1' : '2', text: value };
    return super.changeInput(opinion, key);
  }
}
