import { Keyboard } from 'react-native';
import type { RowForm } from '@/ui/form/RowForm';
import type { FilledRow, Row } from '@/ui/form/rows';
import { colours } from '@/ui/colours';
import type { FloorChoice, FloorNode } from '@/ui/pickers/FloorMenuPicker';
import type { QualityProblemPicker } from '@/ui/pickers/QualityProblemPicker';
import { OrderBlock } from '../orders/OrderBlock';
import type { DoorUrls } from '../service';
import {
  checkFaultTypes,
  declarationChecks,
  isRetail,
  type DetailCheck,
  type FoundProblem,
} from './detailChecks';
import { emptyDetail, keyProduct, type QualityProblemDetail } from './problemDetail';
import { getFaultTypesText } from './problemPath';

export interface FaultTypes {
  faultTypes: QualityProblemDetail[];
}

/** What the problems are chosen from. */
export interface ProblemOptions {
  questionTypeList: FloorNode[];
  keyProductTypeList: FloorNode[];
  productTypeList: string[];
}

/** What the problems need of the form that they stand in. */
export interface DetailsHost {
  urls: DoorUrls;
  form(): Pick<RowForm<FaultTypes>, 'values' | 'set' | 'told'>;
  options(): ProblemOptions;
  picker(): QualityProblemPicker | null;
  businessType(): string | undefined;
  /** Whose orders the user chooses from at first. */
  customer?(): string | undefined;
  /** Orders neither come nor go. */
  keepsOrders?: boolean;
}

type DetailRow = Row<QualityProblemDetail>;

/**
 * The quality problems of a form, as one of its rows: `this.details.row()`. A form that asks for something else about
 * each problem extends this with checks and rows of its own.
 */
export class ProblemDetails {
  protected readonly title: string = '质量问题明细';
  private found?: FoundProblem;

  constructor(protected readonly host: DetailsHost) {}

  protected checks(): DetailCheck[] {
    return declarationChecks(this.host.businessType());
  }

  /** Whether a problem needs no orders. */
  protected get hasFreeOrders() {
    return isRetail(this.host.businessType());
  }

  /** The rows of one problem, from top to bottom. */
  protected rowsOf(detail: QualityProblemDetail, position: number): DetailRow[] {
    return [
      this.problemRow(detail, position),
      {
        kind: 'text',
        title: '质量问题描述',
        hint: '请输入质量问题描述',
        field: 'description',
        multiline: true,
        required: false,
      },
      this.orderRow(detail, position),
      this.categoryRow(position, detail.product_type === keyProduct),
      this.keyProductRow(detail, position),
      { kind: 'number', ...this.at('对应问题申报数量', position), field: 'apply_amount', maxLength: 8 },
    ];
  }

  row(): Row<FaultTypes> {
    const { faultTypes } = this.host.form().values;
    this.found = checkFaultTypes(faultTypes, this.checks());
    return {
      kind: 'lines',
      title: this.title,
      field: 'faultTypes',
      line: emptyDetail,
      notYet: this.found?.text,
      rows: (detail, position) => this.rowsOf(detail, position),
    };
  }

  /** A row that says what the checks say of it. */
  protected at(title: string, position: number) {
    const { found } = this;
    const isFound = found?.position === position && found.row === title;
    return {
      title,
      filled: !isFound,
      missing: isFound ? found.text : undefined,
      marked: isFound && !found.unmarked && this.host.form().told === found.text,
    } satisfies FilledRow;
  }

  protected problemRow({ selText, selData }: QualityProblemDetail, position: number): DetailRow {
    return {
      kind: 'pick',
      ...this.at('质量问题', position),
      field: 'selText',
      text: selText,
      pick: () =>
        this.pick(this.host.options().questionTypeList, selData, (choice) =>
          this.change(position, getFaultTypesText(choice, 'subitem')),
        ),
    };
  }

  protected orderRow({ selectOrderList }: QualityProblemDetail, position: number): DetailRow {
    const { urls, customer, keepsOrders } = this.host;
    const { missing, marked } = this.at('订单号', position);
    return {
      kind: 'own',
      field: 'selectOrderList',
      missing,
      render: () => (
        <OrderBlock
          urls={urls}
          customer={customer?.()}
          lines={selectOrderList}
          change={(lines) => this.change(position, { selectOrderList: lines })}
          isOptional={this.hasFreeOrders}
          isLocked={keepsOrders}
          isMarked={marked}
        />
      ),
    };
  }

  /** `warns`: the user must see that he chose a key product. */
  protected categoryRow(position: number, warns = false): DetailRow {
    return {
      kind: 'choice',
      ...this.at('产品类别', position),
      field: 'product_type',
      options: this.host.options().productTypeList,
      chips: true,
      colours: warns ? { activeTextColor: colours.red, activeBgColor: '#FFECEB' } : undefined,
      follows: () => ({ selKeyProductTypeText: '', selKeyProductTypeData: undefined }),
    };
  }

  protected keyProductRow(
    { product_type, selKeyProductTypeText, selKeyProductTypeData }: QualityProblemDetail,
    position: number,
  ): DetailRow {
    const take = (choice: FloorChoice) => {
      const { selText, selData } = getFaultTypesText(choice, 'subItem');
      this.change(position, { selKeyProductTypeText: selText, selKeyProductTypeData: selData });
    };
    return {
      kind: 'pick',
      ...this.at('重点产品详情', position),
      field: 'selKeyProductTypeText',
      text: selKeyProductTypeText,
      shown: product_type === keyProduct,
      pick: () =>
        this.pick(
          this.host.options().keyProductTypeList,
          selKeyProductTypeData,
          take,
          '选择重点产品',
          'subItem',
        ),
    };
  }

  private pick(...opening: Parameters<QualityProblemPicker['onShow']>) {
    Keyboard.dismiss();
    this.host.picker()?.onShow(...opening);
  }

  protected change(position: number, changes: Partial<QualityProblemDetail>) {
    const form = this.host.form();
    form.set({
      faultTypes: form.values.faultTypes.map((detail, index) =>
        index === position ? { ...detail, ...changes } : detail,
      ),
    });
  }
}
