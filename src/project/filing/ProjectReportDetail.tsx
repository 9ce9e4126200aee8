import { StyleSheet, Text, View } from 'react-native';
import { tokenInPath } from '@/kit/Api';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { Fields } from '@/ui/Fields';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import { StateTag } from '@/ui/marks/StateTag';
import { text } from '@/ui/text';
import {
  buildingRows,
  customerRow,
  demandRows,
  isSameCompany,
  otherClass,
  postedCommon,
  progressRow,
  sameCompany,
  telling,
  type CommonValues,
} from './commonRows';
import { copiedOr } from './CopiedText';
import { contentOf, filingService, optionWith, type ProjectReportRecord, type ReportParams } from './filing';
import { ReportAuditProgress } from './ReportAuditProgress';
import { ReportChoiceTable } from './ReportChoiceTable';
import { stateColour } from './states';

export interface ReportDetailParams extends Partial<ReportParams> {
  /** The filing, or else its address and its id. */
  rowData?: ProjectReportRecord;
  url?: string;
  id?: ProjectReportRecord['report_id'];
  /** To file the same project once more. */
  reportAgain?: boolean;
}

interface RepeatedFiling extends CommonValues {
  building_range?: string;
  main_contractors?: string;
}

const missingTexts = {
  project_progress: '请选择工程进度！',
  invoicing_demand: '请选择开票需求！',
  build_class: '请选择建筑分类！',
  customer_type: '请选择客户类别！',
};

/** A filing with its audits. Who files it again says anew how the project stands. */
export class ProjectReportDetail extends RowFormScreen<ReportDetailParams> {
  protected override backend = filingService;
  private readonly isGiven = 'rowData' in this.params;
  private readonly isRepeated = this.isGiven && Boolean(this.params.reportAgain);
  protected override backTitle = this.isRepeated ? '再次提交' : undefined;
  protected override entry = this.isGiven
    ? undefined
    : this.loads<ProjectReportRecord>(
        () => this.api.get(this.params.url ?? '', { id: this.params.id }, tokenInPath),
        { later: true },
      );

  protected override get sentFrom() {
    return this.isRepeated ? `filing ${this.record.report_id}` : super.sentFrom;
  }

  private get record(): Partial<ProjectReportRecord> {
    return this.params.rowData ?? this.entry?.data ?? {};
  }

  protected override navBar() {
    return { title: this.record.project_name || '工程项目报备详情' };
  }

  protected override form = this.rowForm<RepeatedFiling>({}, (values) =>
    this.isRepeated ? this.rows(values) : [],
  );

  private rows(values: RepeatedFiling): Row<RepeatedFiling>[] {
    const { params, record } = this;
    const type = `请${values.build_class === otherClass ? '输入' : '选择'}具体的建筑分类！`;
    const told: Record<string, string> = { ...missingTexts, build_type: type };
    const asked = [
      progressRow(params),
      ...demandRows(values, params),
      ...buildingRows(values, params),
      customerRow(params),
    ] as Row<RepeatedFiling>[];
    return [
      ...telling(asked, ({ field, missing }) => told[String(field)] ?? missing),
      {
        kind: 'text',
        title: '承接楼栋范围',
        field: 'building_range',
        shown: !record.building_range,
        missing: '请输入承接楼栋范围！',
      },
      {
        kind: 'text',
        title: '总包单位',
        field: 'main_contractors',
        shown: !record.main_contractors,
        missing: '请输入总包单位！',
        wrong: isSameCompany(values.main_contractors, record.jiafang) && sameCompany,
      },
    ] as Row<RepeatedFiling>[];
  }

  private doReportAgain = this.sends(this.form, {
    ask: '请确认是否再次报备？',
    wait: '提交中…',
    send: (filing) =>
      this.api.post(
        'editReportUrl',
        { ...this.record, ...filing, ...postedCommon(filing), again_report: '1', report_id: null },
        tokenInPath,
      ),
    done: '提交成功',
    then: () => {
      this.params.callback?.();
      this.back();
    },
  });

  protected override renderFields() {
    const { record, params } = this;
    return (
      <>
        <View style={styles.block}>
          <View style={basestyle.horizontal}>
            <StateTag text={record.report_state || '无'} color={stateColour(record.report_state)} />
            <Text style={basestyle.statusTitle}>{record.project_name || '无'}</Text>
          </View>
          <Fields
            labelWidth={7 * 13}
            fields={[
              ['项目序号', copiedOr(record.project_code)],
              ['项目编号', copiedOr(record.project_number)],
              ['报备人员', record.report_personnel],
              ['报备人级别', record.reporter_level?.name],
              ['项目负责人', record.manager],
              ['创建时间', record.creat_time],
              ['报备次数', record.report_nums || '0'],
              ['到期日期', record.end_date],
              ['工程地址', [record.province, record.city, record.country].join('')],
              ['详细地址', record.project_address],
              ['工程进度', optionWith(params.progressData, record.project_progress)?.name],
              ['开票需求', optionWith(params.invoicingDemandData, record.invoicing_demand)?.name],
              ['开票原因', record.invoicing_remark],
              ['业务类型', record.business_type?.name],
              ['开发类型', record.developType?.name],
              ['建筑分类', record.build_type || record.build_class],
              ['客户类别', record.customer_type],
              ['项目内容', contentOf(record).join('；')],
              ['楼栋范围', record.building_range],
              ['建设单位', record.jiafang],
              ['总包单位', record.main_contractors],
            ]}
          />
        </View>
        {this.isRepeated && <Text style={styles.heading}>再次报备</Text>}
        {super.renderFields()}
        <ReportChoiceTable title="配套产品" data={record.supporting_product} />
        <ReportChoiceTable title="调研产品" data={record.research_product} />
        {record.report_id !== undefined && <ReportAuditProgress urls={params.urls} id={record.report_id} />}
      </>
    );
  }

  protected override renderFooter() {
    return this.isRepeated && <CusBottomButton text="再次报备" onClick={this.doReportAgain} />;
  }
}

const styles = StyleSheet.create({
  block: { gap: 10, padding: 12, backgroundColor: colours.white },
  heading: { ...text.heading, padding: 10 },
});
