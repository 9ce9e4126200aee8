import { StyleSheet, Text, View } from 'react-native';
import { tokenInPath } from '@/kit/Api';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import { OptionText } from '@/ui/popups/MenuOption';
import { text } from '@/ui/text';
import {
  buildingRows,
  customerRow,
  demandRows,
  isSameCompany,
  narrowMarks,
  postedCommon,
  progressRow,
  sameCompany,
  telling,
  type CommonValues,
} from './commonRows';
import {
  contentOf,
  filingService,
  joinContent,
  type ProjectReportRecord,
  type ReportMenu,
  type ReportParams,
  type ReportProductChoice,
} from './filing';
import { missingAnswer, ReportChoiceRow, sentAnswer } from './ReportChoiceRow';

export interface ReportFormParams extends ReportParams {
  /** The filing to change; missing for a new one. */
  rowData?: ProjectReportRecord;
}

interface Filing extends CommonValues {
  project_name: string;
  province: string;
  city: string;
  country: string;
  project_address: string;
  project_content: string[];
  building_range: string;
  jiafang: string;
  main_contractors: string;
  manager: string;
  reporter_level?: ProjectReportRecord['reporter_level'];
  business_type?: ProjectReportRecord['business_type'];
  developType?: ProjectReportRecord['developType'];
  supporting_product: ReportProductChoice[];
  research_product: ReportProductChoice[];
}

interface Manager {
  managerName: string;
  employeeId?: string | number;
  phoneManager?: string;
}

/** The service saves only what the user has agreed to once more. */
const wantsConfirm = -3;

const sections = {
  supporting_product: { name: '配套产品', hint: '请选择是否开发配套产品' },
  research_product: { name: '调研产品', hint: '请选择是否有需求调研产品' },
};

const emptyFiling = {
  project_name: '',
  province: '',
  city: '',
  country: '',
  project_address: '',
  building_range: '',
  jiafang: '',
  main_contractors: '',
  manager: '',
};

/** The type without its class. */
function typeOf({ build_class, build_type }: Partial<ProjectReportRecord>) {
  const [ofClass, type] = [`${build_class}-`, build_type ?? ''];
  return type.startsWith(ofClass) ? type.slice(ofClass.length) : type;
}

const hasOneCompany = ({ jiafang, main_contractors }: Filing) => isSameCompany(jiafang, main_contractors);

type Menus = Pick<Filing, 'reporter_level' | 'business_type' | 'developType'>;

/** Without anything to choose from, what a filing says already still stands, and goes out with it. */
const menuRow = (title: string, field: keyof Menus, menu: ReportMenu, filing: Menus) => {
  const options = Array.isArray(menu) ? menu : [];
  const shown = options.length > 0 || Boolean(filing[field]?.name);
  return { kind: 'choice', title, field, label: 'name', options, shown };
};

/** Files a project, or changes a filing. */
export class ProjectReportForm extends RowFormScreen<ReportFormParams> {
  private readonly isEdit = Boolean(this.params.rowData);
  override title = this.isEdit ? '编辑项目报备' : '新增项目报备';
  protected override backend = filingService;

  protected override form = this.rowForm<Filing>(this.start(), (filing) => [
    ...this.fieldRows(filing),
    ...this.questionRows(filing, 'supporting_product'),
    ...this.questionRows(filing, 'research_product'),
  ]);

  private start(): Filing {
    const { rowData = {} as Partial<ProjectReportRecord>, supportingProduct, researchProduct } = this.params;
    const { supporting_product, research_product } = rowData;
    return {
      ...emptyFiling,
      ...rowData,
      build_type: typeOf(rowData),
      project_content: contentOf(rowData),
      supporting_product: supporting_product?.length ? supporting_product : supportingProduct,
      research_product: research_product?.length ? research_product : researchProduct,
    };
  }

  private fieldRows(filing: Filing): Row<Filing>[] {
    const { params } = this;
    const typed = { kind: 'text', typed: narrowMarks } as const;
    const rows = [
      { ...typed, title: '工程名称', field: 'project_name' },
      {
        kind: 'region',
        title: '工程地址',
        field: ['province', 'city', 'country'],
        missing: '请选择工程地址的省市县！',
      },
      { ...typed, title: '详细地址', field: 'project_address' },
      ...buildingRows(filing, params),
      customerRow(params),
      progressRow(params),
      ...demandRows(filing, params),
      {
        kind: 'choices',
        title: '项目内容',
        field: 'project_content',
        chips: true,
        options: params.projectProductData.map(({ title }) => title),
      },
      { ...typed, title: '承接楼栋范围', field: 'building_range' },
      { ...typed, title: '建设单位', field: 'jiafang' },
      {
        ...typed,
        title: '总包单位',
        field: 'main_contractors',
        wrong: hasOneCompany(filing) && sameCompany,
      },
      {
        kind: 'choice',
        title: '项目负责人',
        field: 'manager',
        label: 'managerName',
        keeps: 'managerName',
        draw: drawManager,
        from: { url: 'managerUrl', searchKey: 'name' },
      },
      menuRow('报备人级别', 'reporter_level', params.reportLevelMenu, filing),
      menuRow('业务类型', 'business_type', params.businessTypeMenu, filing),
      menuRow('开发类型', 'developType', params.developType, filing),
    ] as Row<Filing>[];
    return telling(rows, ({ title, missing }) => missing ?? `${title}不能为空!`);
  }

  private questionRows(filing: Filing, field: keyof typeof sections): Row<Filing>[] {
    const questions = filing[field];
    if (!questions.length) return [];
    const { name, hint } = sections[field];
    const answer = (position: number, change: Partial<ReportProductChoice>) =>
      this.form.set({
        [field]: this.form.values[field].map((one, index) =>
          index === position ? { ...one, ...change } : one,
        ),
      });
    return [
      { kind: 'own', render: () => <SectionTitle name={name} hint={hint} /> },
      ...questions.map((question, position) => ({
        kind: 'own' as const,
        // Two companies of one name are told first.
        missing: !hasOneCompany(filing) && missingAnswer(name, question),
        render: () => (
          <ReportChoiceRow
            question={question}
            position={position}
            count={questions.length}
            onChange={(change) => answer(position, change)}
          />
        ),
      })),
    ];
  }

  /** What the service has to say about a filing; then the user decides whether it counts. */
  private confirm = '';

  private post = (filing: Filing, isConfirmed: boolean) =>
    this.api.post(
      'editReportUrl',
      {
        ...filing,
        ...postedCommon(filing),
        project_content: joinContent(filing.project_content),
        supporting_product: filing.supporting_product.map(sentAnswer),
        research_product: filing.research_product.map(sentAnswer),
        is_confirm: isConfirmed ? 0 : 1,
      },
      tokenInPath,
    );

  private readonly steps = {
    wait: this.isEdit ? '更新中…' : '提交中…',
    done: (_: unknown, message: string) => message || (this.isEdit ? '修改成功' : '提交成功'),
    then: () => {
      this.params.callback();
      this.back();
    },
  };

  private doSubmit = this.sends(this.form, {
    ...this.steps,
    send: (filing) => this.post(filing, false),
    failed: (text, code) => {
      this.confirm = text;
      return code === wantsConfirm ? '' : text;
    },
    otherwise: (code, filing) =>
      code === wantsConfirm &&
      this.run(
        {
          ...this.steps,
          ask: { title: '提示', text: this.confirm, ok: '确定提交' },
          send: () => this.post(filing, true),
        },
        filing,
      ),
  });

  protected override renderFooter() {
    return <CusBottomButton text="提交" onClick={this.doSubmit} />;
  }
}

const SectionTitle = ({ name, hint }: { name: string; hint: string }) => (
  <View style={styles.section}>
    <Text style={text.heading}>{name}</Text>
    <Text style={text.note}>{hint}</Text>
  </View>
);

/** People of one name are told apart by their number and their phone. */
const drawManager = ({ managerName, employeeId, phoneManager }: Manager, isCurrent: boolean) => (
  <View>
    <OptionText text={[managerName, employeeId].join('-')} isCurrent={isCurrent} />
    {phoneManager ? <Text style={text.note}>{phoneManager}</Text> : null}
  </View>
);

const styles = StyleSheet.create({
  section: { flexDirection: 'row', alignItems: 'baseline', gap: 8, padding: 10 },
});
