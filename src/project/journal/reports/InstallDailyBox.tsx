import { screenWidth } from '@/base/constStr';
import { cheackInteger } from '@/base/tools/checks';
import { tokenInQuery } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { needed } from '@/kit/needed';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import { InstallerMenuTriggerView } from './InstallerMenuTriggerView';
import { MyMeasurement } from './MyMeasurement';
import {
  areFloors,
  floorsIn,
  isDays,
  isPaidByTime,
  shareOf,
  specProblems,
  units,
  type InstallDailyRow,
  type InstallSpec,
  type ReportParams,
  type WorkStep,
} from './report';

export interface InstallDailyBoxParams extends ReportParams {
  /** To change its report. */
  rowData?: InstallDailyRow;
  /** Called after it was sent. */
  callback?(): void;
}

interface InstallDailyRecord {
  building: string;
  installation_date: string;
  group: string;
  base_name: string;
  dealer: string[];
  product_cate: string;
  cost_cate: string;
  processname: string;
  measurement_unit: string;
  unit_price: string | number;
  measurement_value?: string;
  install_number: string;
  expense_category: string;
  expense_base?: string;
  specList?: InstallSpec[];
  remark: string;
}

interface ReportForm extends InstallDailyRecord {
  startFloor?: string;
  endFloor?: string;
}

const emptySpec: InstallSpec = { guige: '', num: '' };
const afterSales = '售后费用';
const notMeasured = '距离单位/起止楼层/小时/天不符合规范!';
const incomplete = (name: string) => `请将${name}补充完整！`;
const choice = { kind: 'choice', label: 'name', keeps: 'name' } as const;
/** Most are whole, but "1.5" must stay to be refused: without its point it would be 15. */
const figure = { kind: 'number', decimals: 4 } as const;
const measured = { ...figure, field: 'measurement_value', hint: '请输入数值' } as const;

/** Reports what the installers of a project did on a day, or changes that. */
export class InstallDailyBox extends RowFormScreen<InstallDailyBoxParams> {
  private readonly batch = this.params.rowData?.batch;
  override title = this.params.rowData ? '修改' : '添加安装日报';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;

  private readonly detail = this.loads<Partial<InstallDailyRecord>>(
    () =>
      needed(
        this.api.get('daylogdetail', { project_id: this.params.pjId, batch: this.batch }, tokenInQuery),
        '该日报不存在',
      ),
    { later: true },
  );
  protected override entry = this.params.rowData ? this.detail : undefined;

  form = this.rowForm<ReportForm>(this.start(), (report) => [
    { kind: 'show', title: '流水号', text: this.batch, shown: Boolean(this.batch) },
    this.buildingRow(),
    { kind: 'show', title: '区域类型', text: this.params.selectInfo.area_type },
    {
      kind: 'date',
      title: '安装日期',
      field: 'installation_date',
      latest: new Date(),
      missing: incomplete('安装日期'),
    },
    { kind: 'show', title: '安装队伍', text: report.group },
    { kind: 'show', title: '所属基地', text: report.base_name },
    {
      kind: 'own',
      field: 'dealer',
      missing: !report.dealer.length && '至少选择一个安装姓名',
      render: () => (
        <InstallerMenuTriggerView
          data={this.params.selectInfo.dealerList}
          selectedArr={report.dealer}
          callback={(dealer) => this.form.set({ dealer })}
          ContextMenuStyle={{ width: screenWidth }}
        />
      ),
    },
    ...this.workRows(report),
    { kind: 'text', title: '安装序号', field: 'install_number', missing: incomplete('安装序号') },
    ...this.expenseRows(report),
    ...this.measurementRows(report),
    {
      kind: 'lines',
      title: '规格',
      field: 'specList',
      line: emptySpec,
      shown: !isPaidByTime(report.measurement_unit),
      rows: (spec, index) => this.specRows(spec, index + 1),
      notYet: this.specs
        .map((spec, index) => specProblems(spec, index + 1))
        .map(({ size, quantity }) => size || quantity)
        .find(Boolean),
    },
    { kind: 'text', title: '备注', field: 'remark', hint: '选填', required: false },
  ]);

  private start(): ReportForm {
    const { team = '', base_name = '' } = this.params.selectInfo;
    return {
      building: '',
      installation_date: '',
      group: team,
      base_name,
      dealer: [],
      product_cate: '',
      cost_cate: '',
      processname: '',
      measurement_unit: '',
      unit_price: '',
      measurement_value: '',
      install_number: '',
      expense_category: '',
      expense_base: '',
      specList: [emptySpec],
      remark: '',
    };
  }

  /** A report that is changed has arrived by now. */
  protected override opened() {
    const { data } = this.detail;
    if (!data) return;
    const told = Object.entries(data).filter(([name, value]) => name in this.form.values && value !== null);
    const specs = listOf(data.specList).map((spec) => ({
      ...spec,
      guige: spec.guige ?? '',
      num: `${spec.num ?? ''}`,
    }));
    this.form.fill({
      ...Object.fromEntries(told),
      ...(data.measurement_unit === units.floors && floorsIn(data.measurement_value)),
      specList: specs.length ? specs : [emptySpec],
    });
  }

  private buildingRow(): Row<ReportForm> {
    const { floorList } = this.params.selectInfo;
    const title = '楼栋-单元-楼层';
    const building = {
      title,
      field: 'building',
      hint: title,
      missing: incomplete('楼栋/单元/楼层'),
    } as const;
    if (!floorList?.length) return { ...building, kind: 'text' };
    return { ...building, kind: 'choice', options: floorList, label: 'building', keeps: 'building' };
  }

  private workRows({ product_cate, cost_cate }: ReportForm): Row<ReportForm>[] {
    const { productCategoryList: products } = this.params.selectInfo;
    const kinds = listOf(products).find(({ name }) => name === product_cate)?.costCategoryList;
    const steps = listOf(kinds).find(({ name }) => name === cost_cate)?.processNameList;
    const noStep = { processname: '', measurement_unit: '', unit_price: '', measurement_value: '' };
    return [
      {
        ...choice,
        title: '产品类别',
        field: 'product_cate',
        options: products,
        missing: incomplete('产品类别'),
        follows: () => ({ cost_cate: '', ...noStep }),
      },
      {
        ...choice,
        title: '工序名称',
        field: 'cost_cate',
        options: kinds,
        locked: !product_cate && '请先选择产品类别',
        missing: incomplete('工序名称'),
        follows: () => noStep,
      },
      {
        ...choice,
        title: '工序细分',
        field: 'processname',
        options: steps,
        locked: !cost_cate && '请先选择工序名称',
        missing: incomplete('工序细分'),
        follows: (_: string, { measurement_unit = '', unit_price = '' }: WorkStep) => ({
          measurement_unit,
          unit_price,
          measurement_value: '',
        }),
      },
    ];
  }

  private expenseRows({ expense_category }: ReportForm): Row<ReportForm>[] {
    const { expenseCategory, expenseBase } = this.params.selectInfo;
    const chips = { kind: 'choice', label: 'label', keeps: 'label', chips: true } as const;
    return [
      {
        ...chips,
        title: '费用类别',
        field: 'expense_category',
        options: expenseCategory,
        missing: incomplete('费用类别'),
        follows: () => ({ expense_base: '', measurement_value: '' }),
      },
      {
        ...chips,
        title: '费用承担基地',
        field: 'expense_base',
        options: expenseBase,
        shown: expense_category === afterSales,
        missing: '请选择售后费用承担基地！',
        follows: () => ({ measurement_value: '' }),
      },
    ];
  }

  /** How the work is measured depends on how it is paid. */
  private measurementRows(report: ReportForm): Row<ReportForm>[] {
    const { measurement_unit: unit, measurement_value: value = '', startFloor, endFloor } = report;
    const isWhole = cheackInteger(value);
    const row = { ...measured, missing: notMeasured };
    return [
      {
        kind: 'own',
        shown: unit === units.floors,
        missing: !areFloors(startFloor, endFloor) && notMeasured,
        render: () => (
          <MyMeasurement
            startFloor={startFloor}
            endFloor={endFloor}
            onChangeStartFloor={(floor) => this.form.set({ startFloor: floor })}
            onChangeEndFloor={(floor) => this.form.set({ endFloor: floor })}
          />
        ),
      },
      { ...row, title: '搬运距离 (m)', shown: unit === units.distance, filled: isWhole },
      { ...row, title: '小时', shown: unit === units.hours, filled: isWhole },
      { ...row, title: '天数', shown: unit === units.days, filled: isDays(value) },
    ];
  }

  private get specs(): InstallSpec[] {
    return this.form.values.specList ?? [emptySpec];
  }

  private specRows(spec: InstallSpec, number: number): Row<InstallSpec>[] {
    const { dealer, measurement_unit } = this.form.values;
    const mustName = this.params.selectInfo.measurement_unit?.includes(measurement_unit);
    const { size, quantity } = specProblems(spec, number);
    return [
      {
        kind: 'text',
        title: '规格（高*宽mm）',
        field: 'guige',
        hint: '请输入规格',
        required: mustName || this.specs.length > 1,
        filled: !size,
        missing: size,
      },
      {
        ...figure,
        title: '安装数量',
        field: 'num',
        hint: '请输入 (正整数) 安装数量',
        filled: !quantity,
        missing: quantity,
      },
      { kind: 'show', title: '平分数量', text: shareOf(spec.num, dealer.length) || '0' },
    ];
  }

  private submit = this.sends(this.form, {
    wait: '提交中…',
    send: ({ startFloor, endFloor, specList, ...report }) => {
      const { pjId: project_id } = this.params;
      const { measurement_unit: unit, dealer } = report;
      const data = {
        ...report,
        batch: this.batch,
        project_id,
        measurement_value:
          unit === units.floors ? `${startFloor}-${endFloor}` : this.form.values.measurement_value,
        expense_base: report.expense_base ?? '',
        specList: specList?.map((spec) => ({ ...spec, avg_num: shareOf(spec.num, dealer.length) })),
      };
      return this.api.post(this.params.rowData ? 'daylogupdate' : 'daylogadd', { data }, tokenInQuery);
    },
    done: '提交成功',
    then: () => {
      this.params.callback?.();
      this.back();
    },
  });

  protected override renderFooter() {
    return <CusBottomButton text="确定" onClick={this.submit} />;
  }
}
