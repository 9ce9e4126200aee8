import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { loadInTurn } from '@/kit/loadInTurn';
import { needed } from '@/kit/needed';
import type { FloorNode } from '@/ui/pickers/FloorMenuPicker';
import { colours } from '@/ui/colours';
import type { OptionSource, Row } from '@/ui/form/rows';
import { QualityProblemPicker } from '@/ui/pickers/QualityProblemPicker';
import { text } from '@/ui/text';
import { optionalRows } from '../AfterSaleForm';
import { evidenceOf } from '../evidence/evidence';
import type { HandlingParams } from '../params';
import type { ProblemOptions } from '../problems/ProblemDetails';
import { quantityProblem, repairedQuantities } from '../problems/quantityRules';
import { missingRating, Ratings } from '../Ratings';
import { HandlingForm, type BlockRows, type LoadedStep } from './HandlingForm';
import { copySlots, type Handling } from './handling';
import { RepairDetails, sentRepairs } from './RepairDetails';
import { blockTitles, stepStates } from './steps';

type Loaded = LoadedStep & Partial<ProblemOptions>;

const { closing, repair, entrustedRepair, assignment, supervision, costs } = stepStates;

/** Records what was done at a step, and passes the case on. */
export class AfterSaleOperaNew extends HandlingForm<HandlingParams> {
  protected override readonly nothing = null;
  private readonly picker = createRef<QualityProblemPicker>();

  protected override readonly entry = this.loads<Loaded>(() => loadInTurn<Loaded>(this.getData()));

  private readonly details: RepairDetails = new RepairDetails({
    urls: this.params.urls,
    form: () => this.form,
    options: () => this.entry.data as ProblemOptions,
    picker: () => this.picker.current,
    businessType: () => this.row.business_type,
    customer: () => this.row.customer,
    withCosts: this.step?.state === costs,
    asksNothing: () => this.isRefused,
  });

  private readonly receipt = this.evidenceSection(evidenceOf.receipt, () => this.params.urls.upload);

  private getData() {
    const { apply_id: applyid, step_id: stepid } = this.row;
    const step = () => needed<LoadedStep['step']>(this.api.get('dropDown', { applyid, stepid }));
    if (!this.step?.blocks.includes('detailsOfQualityProblems')) return { step };
    const applyType = this.params.doortype;
    return {
      step,
      questionTypeList: () => this.api.get<FloorNode[] | null>('qualityClass', { applyType }),
      productTypeList: () => this.api.get<string[] | null>('productType', { applyType }),
      keyProductTypeList: () => this.api.get<FloorNode[] | null>('keyProductType', { applyType }),
    };
  }

  protected override navBar() {
    return {
      rightButtonTitle: '详情',
      onRightButtonPress: () => this.push('AfterSaleDetail', { rowData: this.row }),
    };
  }

  protected override get submitText() {
    return this.step?.state === closing && this.form.values.result === '同意' ? '结束流程' : '提交';
  }

  /** The repaired doors have to fit the problems, whatever the result is. */
  private get countsRepairs() {
    return [repair, entrustedRepair].some((state) => state === this.step?.state);
  }

  /** Who does not agree has only to say why. For a single problem the quantities don't fit without a total. */
  protected override requiring(rows: Row<Handling>[]) {
    if (!this.isRefused) return rows;
    const needsTotal = this.countsRepairs && this.form.values.faultTypes.length === 1;
    return optionalRows(rows, 'remark').map((row) =>
      needsTotal && 'field' in row && row.field === 'actual_fix_num'
        ? { ...row, required: true, filled: true }
        : row,
    ) as Row<Handling>[];
  }

  protected override blockRows(handling: Handling): BlockRows {
    return {
      ...super.blockRows(handling),
      detailsOfQualityProblems: [this.details.row()],
      responsibilityLinkDept: [
        {
          kind: 'choices',
          title: blockTitles.responsibilityLinkDept,
          field: 'responsibilityLinkDept',
          options: this.responsibilityLinkDepts,
          chips: true,
          required: false,
        },
      ],
      zl_image: this.receipt.rows(),
      evaluation: this.evaluationRows(handling),
      cc_user: this.copyRows(handling),
    };
  }

  /** Those who made the doors, and the office that sold them. */
  private get responsibilityLinkDepts() {
    const { faultTypes } = this.form.values;
    const workOrders = faultTypes
      .flatMap(({ selectOrderList }) => selectOrderList)
      .flatMap(({ gdh_detail }) => listOf(gdh_detail));
    const depts = [...workOrders.map(({ oebGysName }) => oebGysName), this.reply.apply_user_dept];
    return [...new Set(depts.filter(isDataValid))];
  }

  private evaluationRows(handling: Handling): Row<Handling>[] {
    return [
      {
        kind: 'own',
        missing: missingRating(handling),
        render: () => (
          <View style={styles.block}>
            <Text style={[text.heading, styles.ratings]}>{blockTitles.evaluation}</Text>
            <Ratings values={handling} change={(rated) => this.form.set(rated)} />
          </View>
        ),
      },
      ...this.receipt.rows(),
      {
        kind: 'text',
        title: '其他意见',
        field: 'otherRemark',
        multiline: true,
        hint: '(选填) 输入其他意见..',
        required: false,
      },
    ];
  }

  /** The next slot comes with those before. */
  private copyRows(handling: Handling): Row<Handling>[] {
    const { receiveBase } = handling;
    return copySlots.map((field, index): Row<Handling> => {
      const row = {
        kind: 'choice',
        title: `${blockTitles.cc_user}${index + 1}`,
        note: ' (选填)',
        field,
        label: 'username',
        required: false,
        shown: copySlots.slice(0, index).every((slot) => handling[slot]),
      } as const;
      if (this.step?.state !== assignment) return { ...row, options: this.reply.cc_user_2 } as Row<Handling>;
      const params = { applyId: this.row.apply_id, receiveBaseId: receiveBase?.baseid };
      // They come all at once.
      const from: OptionSource = { url: 'ccUserList', params, load: (api) => api.get('ccUserList', params) };
      return { ...row, from, locked: !receiveBase && '请先选择受理基地' };
    });
  }

  protected override blockValues(handling: Handling) {
    const { receiveBase, service, quality, speed, otherRemark = '', zl_image } = handling;
    const copied = copySlots.map((slot) => handling[slot]).filter((user) => user?.username);
    return {
      ...super.blockValues(handling),
      baseid: { baseid: receiveBase?.baseid ?? '', basename: receiveBase?.basename ?? '' },
      next_check_user: { next_check_user: handling.next_check_user ?? {} },
      detailsOfQualityProblems: { detailsOfQualityProblems: sentRepairs(handling.faultTypes) },
      evaluation: {
        evaluation: {
          service: String(2 * service),
          quality: String(2 * quality),
          speed: String(2 * speed),
          otherRemark,
          receiptImage: zl_image,
        },
      },
      cc_user: { [this.step?.state === supervision ? 'cc_user' : 'cc_user_2']: copied },
    };
  }

  protected override postStep(body: object) {
    return this.api.post('check', body);
  }

  protected override doSumbit = () => {
    const { actual_fix_num, faultTypes } = this.form.values;
    const tip =
      this.countsRepairs &&
      !this.form.problem &&
      quantityProblem(actual_fix_num, faultTypes, this.row.business_type, repairedQuantities);
    return tip ? this.inform({ text: tip, ok: '关闭' }) : this.submit();
  };

  protected override renderFooter() {
    return (
      <>
        {super.renderFooter()}
        <QualityProblemPicker ref={this.picker} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  block: { marginBottom: 1, padding: 10, backgroundColor: colours.white },
  ratings: { marginBottom: 6 },
});
