/*
 * Builds a workflow form with many field types from plain descriptions, and keeps its values in
 * one state object keyed by postLabel. At each redraw, item turns a description into a full form
 * item by adding the current value and the handlers. Most changes come back through set; fields
 * that open a picker go through press first, which opens it and stores its result. The table of
 * goods is separate: its rows live on the instance and not in the state.
 */
import { Component, createRef } from 'react';
import { demoOrigin } from '@/base/demoOrigin';
import { AddressPicker } from '@/ui/pickers/AddressPicker';
import { Toast } from '@/ui/Toast';
import { FormItemType, QualityProblemPicker, WorkFlowFormView, type FormItem } from '@/workflow/parts';
import { Press } from '../Example';

/**
 * Two fields load from this address but show different properties of the entries: waybill the
 * code, approvers the receiver.
 */
const waybills = `${demoOrigin}/demo/showcase/waybillOptions`;
const depts = `${demoOrigin}/demo/showcase/deptOptions`;
/**
 * Wraps plain strings into option objects: texts('正面', '背面') gives two objects whose text is 正面
 * and 背面.
 */
const texts = (...all: string[]) => all.map((text) => ({ text }));
const people = Array.from({ length: 25 }, (_, index) => ({ text: `经手人${index + 1}` }));
/**
 * Nested under children and labelled by text. press passes both key names to the picker, so they
 * have to change together.
 */
const problems = [
  { text: '门扇', children: [{ text: '变形' }, { text: '色差', children: texts('正面', '背面') }] },
  { text: '锁具', children: texts('无法开启') },
  { text: '其他' },
];
/**
 * Adds ids from 1 to 4, since texts alone gives entries without one.
 */
const checks = texts('外观是否完好', '门锁开关是否顺畅', '密封条是否齐全', '合页有无异响').map(
  (entry, index) => ({
    ...entry,
    id: index + 1,
  }),
);

/**
 * Everything may be left to the defaults in item except postLabel, which is the key of the value
 * in the state.
 */
type Field = Partial<FormItem> & { postLabel: string };

/**
 * Columns of the goods table; their postLabels are the keys of each row. The price gives its
 * maxLength as the string 10.2, while the money field below gives it as a number, so both forms
 * are shown.
 */
const goods: Field[] = [
  {
    postLabel: 'product',
    title: '产品名称',
    type: FormItemType.select,
    data: texts('防盗门', '防火门', '木门'),
  },
  { postLabel: 'amount', title: '数量', edit: true, keyboardType: 'numeric', maxLength: 5, initValue: '1' },
  { postLabel: 'date', title: '交货日期', notRequired: true },
  { postLabel: 'price', title: '单价', edit: true, keyboardType: 'numeric', maxLength: '10.2' },
  {
    postLabel: 'packing',
    title: '包装',
    type: FormItemType.chips,
    data: ['纸箱', '木架'],
    notRequired: true,
  },
];

/** One field of every type, and what is special about its settings. */
const blocks: Field[][] = [
  [
    { postLabel: 'customer', title: '客户名称', edit: true, blockTitle: '基本信息' },
    { postLabel: 'money', title: '金额', edit: true, keyboardType: 'numeric', maxLength: 10.2 },
    { postLabel: 'account', title: '银行账号', edit: true, keyboardType: 'numeric', isBankAccount: true },
    { postLabel: 'problem', title: '质量问题' },
    { postLabel: 'waybill', title: '运单', type: FormItemType.select, url: waybills, labelName: 'code' },
    { postLabel: 'handler', title: '经手人', type: FormItemType.select, data: people },
    { postLabel: 'payer', title: '付款方', type: FormItemType.inputSelect, data: texts('总公司', '分公司') },
    { postLabel: 'dept', title: '经营部', type: FormItemType.tree, url: depts, labelName: 'name' },
    {
      postLabel: 'listRow',
      title: '楼层',
      type: FormItemType.listRow,
      showType: 'input',
      placeholder: '请输入楼层',
    },
  ],
  [
    {
      postLabel: 'result',
      title: '审核意见',
      type: FormItemType.chips,
      data: ['同意', '不同意'],
      blockTitle: '选择',
      subTitle: '单选',
    },
    {
      postLabel: 'handling',
      title: '处理方式',
      type: FormItemType.chips,
      fieldType: 'radioComb',
      data: [...texts('换货', '退款'), { text: '其他', extra: { value: '' } }],
    },
    {
      postLabel: 'regions',
      title: '销售区域',
      type: FormItemType.multiChips,
      data: texts('华东', '华南', '华北', '西南'),
      maxSelected: 2,
      subTitle: '最多2项',
    },
    { postLabel: 'copies', title: '抄送人', type: FormItemType.multiSelect, data: people },
    {
      postLabel: 'approvers',
      title: '候选审核人',
      type: FormItemType.searchMultiSelect,
      url: waybills,
      // Builds a new object at every call, so nobody can alter the parameters of a later request.
      getParam: () => ({ page: 1, pagesize: 4 }),
      labelName: 'receiver',
    },
    { postLabel: 'urgent', title: '是否加急', type: FormItemType.switch, subTitle: '加急另收费' },
  ],
  [
    { postLabel: 'address', title: '收货地址', type: FormItemType.address, showType: 'onPress' },
    { postLabel: 'period', title: '合同期限', type: FormItemType.dateRange },
    { postLabel: 'remark', title: '备注说明', type: FormItemType.textArea, notRequired: true },
    { postLabel: 'files', title: '附件', type: FormItemType.files, maxLength: 5 },
    { postLabel: 'checks', title: '安装检查', type: FormItemType.grid, data: checks },
  ],
];

/**
 * The first row fills only product and amount and the second is empty, so the table starts with
 * missing values too.
 */
const start = {
  rows: [{ product: { text: '防盗门' }, amount: '12' }, {}],
  files: [
    { fileId: 'door', originalFilename: '防盗门样品.jpg', fileSize: 81598 },
    { fileId: 'report', originalFilename: '产品检测报告.pdf', fileSize: 81598 },
  ],
};

interface State {
  /**
   * The shape depends on the field: a string for typed text, an object for a chosen option, an
   * array for files.
   */
  values: Record<string, any>;
  disabled: boolean;
}

/**
 * A form with every type of field, to fill in and read-only. It builds its items anew at every redraw, as the forms
 * of processes do.
 */
export default class FormFieldsSection extends Component<{}, State> {
  override state: State = { values: { files: start.files }, disabled: false };
  /**
   * Copies each row, so that replacing a value in a row does not reach the module-level start and
   * the next mount begins afresh. The copy is shallow: the product object itself is still shared.
   */
  private readonly rows = start.rows.map((row) => ({ ...row }));
  private readonly problems = createRef<QualityProblemPicker>();
  private readonly addresses = createRef<AddressPicker>();

  /**
   * Takes the previous values from the updater and not from this.state, so two fields set in the
   * same batch do not overwrite each other. Other keys are carried over.
   */
  private set = (key: string, value: unknown) =>
    this.setState(({ values }) => ({ values: { ...values, [key]: value } }));

  /**
   * The checks are independent and not a chain. A press on any other field does nothing unless its
   * value is an array.
   */
  private press(key: string, value: any) {
    const { problem } = this.state.values;
    if (key === 'problem') {
      // The picker hands over an object; only its selData is stored, and it goes back in as the
      // current choice at the next opening.
      const keep = ({ selData }: { selData: object }) => this.set(key, selData);
      this.problems.current?.onShow(problems, problem, keep, '选择质量问题', 'children', 'text');
    }
    if (key === 'address') {
      // The value that came with the press is stored as detail beside the three regions, so
      // choosing a region does not drop it.
      this.addresses.current?.show((province, city, county) =>
        this.set(key, { province, city, county, detail: value }),
      );
    }
    // Covers fields that report a whole new list through onPress; such a list replaces the stored
    // one.
    if (Array.isArray(value)) this.set(key, value);
  }

  /**
   * An arrow property, because render passes it to map without its object. The order of the
   * spreads matters: defaults first, then the field, which may replace any of them, and last edit:
   * false when the form is disabled, which has to beat an edit: true of the field.
   */
  private item = (field: Field): FormItem => {
    const { postLabel: key, labelName = 'text' } = field;
    // Undefined until the field is set, hence the optional access for value. With labelName code,
    // a stored object { code: 'A1' } is shown as A1, while content keeps the whole object.
    const content = this.state.values[key];
    const keep = (value: unknown) => this.set(key, value);
    return {
      type: FormItemType.line,
      showOrHide: 0,
      disabled: this.state.disabled,
      content,
      value: content?.[labelName],
      onChangeText: keep,
      onclick: keep,
      onSelect: keep,
      onPress: (value) => this.press(key, value),
      ...field,
      ...(this.state.disabled && { edit: false }),
    };
  };

  override render() {
    // Goes through item like the others, but its own content replaces the lookup in the state, so
    // the form gets the same rows array at every redraw.
    const listBox = this.item({
      postLabel: 'goods',
      type: FormItemType.listBox,
      fieldType: 'listBox',
      blockTitle: '产品明细',
      content: this.rows,
      listFiled: goods.map((field) => ({
        ...this.item(field),
        onPressListBox: (_, row) => Toast.show(JSON.stringify(row)),
      })),
    });
    // The goods table follows the three blocks as a fourth. Toggling disabled changes the state,
    // and the redraw rebuilds every item with the new setting.
    return (
      <>
        <Press text="disabled" onPress={() => this.setState(({ disabled }) => ({ disabled: !disabled }))} />
        <WorkFlowFormView data={[...blocks.map((block) => block.map(this.item)), [listBox]]} />
        <QualityProblemPicker ref={this.problems} />
        <AddressPicker ref={this.addresses} />
      </>
    );
  }
}
