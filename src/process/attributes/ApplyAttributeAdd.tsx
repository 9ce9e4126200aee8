import { isDataValid } from '@/base/isDataValid';
import {
  WorkflowApplyForm,
  type Applicant,
  type Choice,
  type FieldKey,
  type FieldValues,
  type FormItem,
  type WorkflowTemplateField,
} from '@/workflow/parts';
import { attributes, type AttributeForm, type AttributeRow } from './attributes';
import { askOptions, columnIn } from './columns';
import { ConstraintList } from './ConstraintList';

export class ApplyAttributeAdd extends WorkflowApplyForm<AttributeForm> {
  protected override process = attributes;

  private readonly constraints = new ConstraintList('lbLbConstraintList', {
    buildCell: (column, row) => askOptions(this.buildObj(column)!, column, row),
    givenHint: ({ fieldName }, { lbAttributeName }) =>
      fieldName === lbAttributeName?.text ? '无需填写,自动带出' : undefined,
    load: (row) => this.loadColumns(row),
    redraw: () => this.redraw(),
    onGive: this.markFilledIn,
  });

  private get details() {
    return (this.listBoxInfo.wfApplyDetail ?? []) as AttributeRow[];
  }

  protected override async getRowDataState() {
    await super.getRowDataState();
    for (const row of this.details) {
      if (row.lbProductType && row.lbAttributeName) void this.loadColumns(row);
    }
  }

  /** A saved name of an attribute is found by a search: there are too many to load them all. */
  protected override async getOptionsFormExternalUrl(field: WorkflowTemplateField, saved: FieldValues) {
    const { showColumn, fieldOptionalValue, fieldExternalValue } = field;
    const { lbAttributeName, lbProductType } = saved as AttributeRow;
    const isRemote = !isDataValid(fieldOptionalValue) && /^https?:/.test(fieldExternalValue ?? '');
    if (showColumn === 'lbAttributeName' && isRemote) {
      const query = {
        page: 1,
        pageSize: 10,
        searchKey: lbAttributeName?.text,
        productType: lbProductType?.id,
      };
      const found = await this.api.get<{ list?: unknown[] } | null>(fieldExternalValue!, query);
      if (found.ok) return found.data?.list;
    }
    return super.getOptionsFormExternalUrl(field, saved);
  }

  protected override getFieldHttpParams(field: WorkflowTemplateField, saved?: AttributeForm) {
    // They depend on the type of the product.
    if (field.showColumn === 'lbAttributeName') return { method: 'none' as const };
    return super.getFieldHttpParams(field, saved);
  }

  private async loadColumns(row: AttributeRow) {
    const { onChange = '' } = this.eventsOf({ fieldLabel: 'lb_product_type' });
    const query = {
      productType: row.lbProductType?.id,
      attributeClassId: row.lbAttributeName?.id ?? '1',
    };
    const place = { target: 'wfApplyDetail', subTarget: this.constraints.key };
    const list = columnIn(this.dropDownData, place.target, place.subTarget);
    const mayFail = Number(list?.mustHaveValue) !== 1 || undefined;
    await this.getDynamicFields(null, row, onChange, query, place, this.dropDownData, { mayFail });
    this.redraw();
  }

  /** Another name has other constraints. The same one brings those that are missing. */
  private nameChosen(row: AttributeRow, before: unknown) {
    if (row.lbAttributeName?.text !== before) this.constraints.clear(row);
    else if (this.constraints.columnsIn(row)) return;
    void this.loadColumns(row);
  }

  protected override buildEvent(item: FormItem<AttributeForm>, form: AttributeForm, inListBox = false) {
    super.buildEvent(item, form, inListBox);
    const { wfBase, wfProductType } = form;
    /** All rows have what the application has. */
    const follow = (key: string, value?: Choice) => {
      Object.assign(item, { data: value && [value], url: undefined, showSearchBox: false, initValue: value });
      item.disabled = !value;
      item.disabledToast = () => this.tell(`请先在上方选择${item.title}`);
      for (const row of this.details) row[key] = value;
    };
    switch (item.postLabel) {
      case 'lbProductBase':
        follow('lbProductBase', wfBase);
        break;
      case 'lbProductType':
        follow('lbProductType', wfProductType);
        item.eventBlur = (_, row) => this.nameChosen(row as AttributeRow, row.lbAttributeName?.text);
        break;
      case 'lbAttributeName':
        item.url = this.urls[item.fieldLabel ?? ''] as string | undefined;
        item.requestParams = { productType: wfProductType?.id };
        item.disabled = !wfBase?.id || !wfProductType?.id;
        item.disabledToast = () => this.tell(wfBase?.id ? '请先选择产品类型' : '请先选择生产基地');
        item.eventBlur = (_, row, __, { value }) => this.nameChosen(row as AttributeRow, value);
        break;
      case 'lbAttributeValue':
        item.onBoxChange = () => this.redraw();
        break;
      case 'lbLbConstraintList':
        this.constraints.takeOver(item, this.details);
    }
  }

  protected override selectSingle(value: unknown, key: FieldKey<AttributeForm>, item?: FormItem) {
    const { form } = this;
    if (key === 'wfGoodsCategory') {
      form.wfReceivingDept = (value as AttributeForm['wfGoodsCategory'])?.wfReceivingDept;
    }
    if (key === 'applyUser') {
      const { erpDeptName, erpDept, phone }: Applicant = value ?? {};
      form.wfApplyUserDept = erpDeptName || erpDept;
      form.wfContacts = phone;
    }
    if (key === 'wfBase' || key === 'wfProductType') {
      if ((value as Choice | undefined)?.text !== form[key]?.text) this.beginDetails();
    }
    super.selectSingle(value, key, item);
  }

  /** New rows: what is still on its way to the old ones, or failed there, has nothing to do with them. */
  private beginDetails() {
    this.listBoxInfo.wfApplyDetail = this.details.map((row) => ({
      ...row,
      lbAttributeName: undefined,
      lbAttributeValue: undefined,
      lbApplyNature: undefined,
      lbLbConstraintList: undefined,
      lbLbConstraintListfield: undefined,
    }));
  }
}
