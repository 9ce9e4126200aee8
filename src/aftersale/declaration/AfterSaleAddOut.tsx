import { cheackNonInteger } from '@/base/tools/checks';
import { listOf } from '@/kit/listOf';
import { loadInTurn } from '@/kit/loadInTurn';
import { wholeNumber } from '@/kit/money';
import type { Row } from '@/ui/form/rows';
import type { SporadicCaseRow } from '../cases/records';
import { evidenceOf, noEvidence, type Evidence } from '../evidence/evidence';
import { formatDefaultTypes } from '../problems/problemPath';
import { problemRows, type Problems } from '../problems/problemRows';
import type { FloorNode } from '@/ui/pickers/FloorMenuPicker';
import { DeclarationForm } from './DeclarationForm';
import { storedText } from './batchDeclaration';

interface Reviewer {
  userName?: string;
}

interface ExternalDeclaration extends Evidence, Problems {
  applyUser?: string;
  projectAddressProvince?: string;
  projectAddressCity?: string;
  projectAddressCounty?: string;
  projectAddressDetail?: string;
  productType?: string;
  footnote: string;
  applyCount: string;
  orderAmount: string;
  handleRemark: string;
  nextCheckUser?: Reviewer;
}

interface Options {
  tree: FloorNode[];
  reviewers?: Reviewer[];
}

const empty: ExternalDeclaration = {
  ...noEvidence,
  problems: [{}],
  footnote: '',
  applyCount: '',
  orderAmount: '',
  handleRemark: '',
};

/** An external user declares a faulty door, corrects what he declared, or says that a repair solved nothing. */
export class AfterSaleAddOut extends DeclarationForm<SporadicCaseRow> {
  private readonly options = this.loads<Options>(() =>
    loadInTurn<Options>({
      tree: () => this.api.get('classInfoDropDownOut'),
      ...(!this.secondFlag && { reviewers: () => this.api.get('handlerDropDownOut') }),
    }),
  );
  protected override entry = this.options;

  private readonly evidence = this.evidenceSection(evidenceOf.declaration, () => this.params.urls.upload);

  form = this.rowForm<ExternalDeclaration>(this.startValues(), ({ applyCount, orderAmount }) => {
    const shown = !this.secondFlag;
    return [
      { kind: 'text', title: '申报人', field: 'applyUser', shown },
      {
        kind: 'region',
        title: '项目地址',
        field: ['projectAddressProvince', 'projectAddressCity', 'projectAddressCounty'],
        hint: '请选择省、市、区/县',
        shown,
      },
      {
        kind: 'text',
        title: '项目详细地址',
        field: 'projectAddressDetail',
        shown,
      },
      this.problemRows(),
      {
        kind: 'text',
        title: '质量问题描述',
        field: 'footnote',
        multiline: true,
      },
      {
        kind: 'number',
        title: '申报数量(樘)',
        field: 'applyCount',
        hint: '请输入申报数量',
        wrong: !cheackNonInteger(Number(applyCount)) && '输入的申报数量不符合规范！',
        maxLength: 8,
      },
      {
        kind: 'number',
        title: '订单总量',
        field: 'orderAmount',
        wrong: !cheackNonInteger(Number(orderAmount)) && '输入的订单总数不符合规范！',
        maxLength: 8,
      },
      { kind: 'text', title: '期望解决办法', field: 'handleRemark' },
      ...this.evidence.rows(),
      {
        kind: 'choice',
        title: '业务审核',
        field: 'nextCheckUser',
        options: this.options.data?.reviewers,
        label: 'userName',
        hint: '请选择审核人',
        shown,
      },
    ];
  });

  private problemRows(): Row<Problems> {
    return problemRows({
      title: '质量问题（可多选）',
      form: () => this.form,
      tree: () => this.options.data?.tree,
      childKey: 'subItem',
      picker: () => this.picker.current,
    });
  }

  /** A second feedback begins with nothing but what its form does not ask for. */
  private startValues(): ExternalDeclaration {
    const { rowData, isEdit } = this.params;
    if (!rowData) return empty;
    const kept = {
      applyUser: rowData.applyUser,
      projectAddressProvince: rowData.projectAddressProvince,
      projectAddressCity: rowData.projectAddressCity,
      projectAddressCounty: rowData.projectAddressCounty,
      projectAddressDetail: rowData.projectAddressDetail,
      productType: rowData.productType,
      nextCheckUser: rowData.nextCheckUser ?? undefined,
    };
    if (!isEdit) return { ...empty, ...kept };
    const last = this.secondFlag ? rowData.second?.at(-1) : undefined;
    return {
      ...kept,
      problems: formatDefaultTypes(rowData.classInfo, 'subItem'),
      footnote: rowData.footnote ?? '',
      applyCount: storedText(last ? last.second_apply_count : rowData.applyCount),
      orderAmount: storedText(rowData.orderAmount),
      handleRemark: rowData.handleRemark ?? '',
      zl_image: listOf(last ? last.second_images : rowData.images),
      videoUri: (last ? last.second_videos : rowData.videos) ?? '',
    };
  }

  protected override goOtherPage() {
    const { rowData } = this.params;
    this.push('AfterSaleDetailExternal', { rowData });
  }

  protected override doSumbit = () => {
    const { applyCount, orderAmount } = this.form.values;
    const exceeds = wholeNumber(applyCount) > wholeNumber(orderAmount);
    return !this.form.problem && exceeds
      ? this.inform({ text: '申报数量不能大于订单数量', ok: '关闭' })
      : this.submit();
  };

  private submit = this.sends(this.form, {
    wait: '正在提交…',
    upload: this.evidence.postVideo,
    send: () => {
      this.busy.show('正在提交…');
      return this.api.post(this.isEdit ? 'updateUrl' : 'addOut', this.body());
    },
    done: () => (this.isEdit ? '修改成功!' : '申报成功!'),
    then: () => (this.params.rowData ? this.saved() : this.goProgressQuery()),
  });

  private body() {
    const { problems, zl_image, videoUri, nextCheckUser = {}, ...declaration } = this.form.values;
    return {
      applyType: this.params.doortype,
      applyUser: declaration.applyUser,
      projectAddressProvince: declaration.projectAddressProvince,
      projectAddressCity: declaration.projectAddressCity,
      projectAddressCounty: declaration.projectAddressCounty,
      projectAddressDetail: declaration.projectAddressDetail,
      productType: declaration.productType,
      applyCount: declaration.applyCount,
      orderAmount: declaration.orderAmount,
      classInfo: problems.flatMap(({ selText }) => selText || []),
      handleRemark: declaration.handleRemark,
      handleRemarkOther: '',
      images: zl_image,
      videos: videoUri,
      footnote: declaration.footnote,
      nextCheckUser,
      applyId: this.params.rowData?.applyId,
    };
  }

  /** The form is empty for the next declaration of the same person. */
  private goProgressQuery() {
    const { doortype } = this.params;
    this.form.reset({ applyUser: this.form.values.applyUser });
    this.scrollToTop();
    this.push('ProgressQuery', { doortype });
  }
}
