import { cheackInteger, cheackPositiveInteger } from '@/base/tools/checks';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { orRetry } from '@/ui/form/orRetry';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import { ConsJournalSpecPicker } from './ConsJournalSpecPicker';
import {
  areaOf,
  classesOf,
  hasSpecialCharacter,
  isSize,
  isWithoutProduct,
  needsRemark,
  needsSize,
  type ConsJournalRecord,
  type JournalOptions,
  type JournalParams,
} from './record';

export interface ConsJournalAddParams extends JournalParams {
  /** To change it. */
  rowData?: ConsJournalRecord;
  /** Called after it was saved. */
  callback?(): void;
}

interface ProjectInfo {
  contract_totalnum?: number | string;
  project_code?: string;
  project_dept_name?: string;
  project_name?: string;
}

/** What belongs to a project, and goes with it. */
const ofProject = { project_code: '', keshi: '', project_name: '', contract_totalnum: '' };
const ofProducts = { product_dalei: '', product_fenlei: '', process: '', guige: '', shigong_area: '' };

const empty: ConsJournalRecord = {
  project_xh: '',
  amend_project_xh: '',
  ...ofProject,
  ...ofProducts,
  shigong_type: '',
  shigong_num: '',
  abnormal_remark: '',
  createman: '',
};

const withoutGaps = (record: Partial<ConsJournalRecord> = {}): Partial<ConsJournalRecord> =>
  Object.fromEntries(Object.entries(record).map(([field, value]) => [field, value ?? '']));

const choice = { kind: 'choice', label: 'name', keeps: 'name' } as const;
/** Whole, but "1.5" must stay to be refused: without its point it would be 15. */
const quantity = { kind: 'number', decimals: 2, maxLength: 50 } as const;

/** Enters what was done on a site, or changes it. */
export class ConsJournalAdd extends RowFormScreen<ConsJournalAddParams> {
  private readonly isEdit = Boolean(this.params.rowData?.id);
  override title = `${this.isEdit ? '修改' : '添加'}施工日记账`;
  protected override backend = 'project' as const;
  /** What is here belongs to this one. */
  private project = '';

  private readonly options = this.loads<JournalOptions | null>(() => this.api.get('getProcess'), {
    later: true,
  });

  private categories = this.categoriesOf('');

  /** Each project has its own: what another one offers must not stand in for them. */
  private categoriesOf(project_xh: string) {
    return this.loads<Pick<JournalOptions, 'productCategory'> | null>(
      () => this.api.get('getchiocecondition', { project_xh }),
      { later: true, isEmpty: () => false },
    );
  }

  form = this.rowForm<ConsJournalRecord>({ ...empty, ...withoutGaps(this.params.rowData) }, (record) => [
    {
      kind: 'choice',
      title: '项目序号',
      field: 'project_xh',
      label: 'project_xh',
      keeps: 'project_xh',
      from: { url: 'getProjectXh', searchKey: 'searchkey', list: 'subitem', params: { pagesize: 40 } },
      follows: () => ({ ...ofProject, ...ofProducts, amend_project_xh: '' }),
    },
    {
      kind: 'text',
      title: '修正项目序号',
      field: 'amend_project_xh',
      maxLength: 50,
      shown: hasSpecialCharacter(record.project_xh),
      missing: '项目序号含有特殊符合，请输入修正项目序号',
      follows: () => ({ process: '' }),
    },
    { kind: 'show', title: '项目编码', text: record.project_code },
    { kind: 'show', title: '科室', text: record.keshi },
    { kind: 'show', title: '项目名称', text: record.project_name },
    {
      ...quantity,
      title: '合同量',
      field: 'contract_totalnum',
      wrong: !cheackPositiveInteger(Number(record.contract_totalnum)) && '合同量必须为正整数！',
    },
    ...this.productRows(record),
    {
      ...quantity,
      title: '施工量',
      field: 'shigong_num',
      negative: true,
      wrong: !cheackInteger(Number(record.shigong_num)) && '施工量必须为非0整数！',
      follows: (shigong_num: string) => this.areaWith({ shigong_num }),
    },
    {
      kind: 'show',
      title: '施工面积(㎡)',
      text: record.shigong_area,
      shown: !isWithoutProduct(record.process),
    },
    {
      kind: 'text',
      title: '异常事项备注',
      field: 'abnormal_remark',
      multiline: true,
      maxLength: 50,
      required: needsRemark(record),
      hint: `(${needsRemark(record) ? '必填' : '选填'})请输入异常事项备注`,
      missing: '请输入异常事项备注',
    },
    { kind: 'show', title: '经手人', text: record.createman },
  ]);

  private productRows(record: ConsJournalRecord): Row<ConsJournalRecord>[] {
    const { project_xh, amend_project_xh, product_dalei, product_fenlei, process, guige } = record;
    const shown = !isWithoutProduct(process);
    const isAmended = hasSpecialCharacter(project_xh);
    const number = isAmended ? amend_project_xh?.trim() : project_xh;
    const first = isAmended
      ? '请完善修正项目序号、产品大类、产品分类'
      : '请先选择项目序号、产品大类、产品分类';
    const size = '规格(高*宽)';
    return [
      orRetry<ConsJournalRecord>(this.categories, {
        ...choice,
        title: '产品大类',
        field: 'product_dalei',
        shown,
        options: this.categories.data?.productCategory,
        locked: !project_xh && '请先选择项目序号',
        follows: (name: unknown) => {
          const classes = this.classesOf(name);
          return { process: '', product_fenlei: classes.length === 1 ? classes[0]!.name : '' };
        },
      }),
      {
        ...choice,
        title: '产品分类',
        field: 'product_fenlei',
        shown,
        options: this.classesOf(product_dalei),
        locked: !product_dalei && '请先选择产品大类',
        follows: () => ({ process: '' }),
      },
      {
        kind: 'choice',
        title: '工序',
        field: 'process',
        label: 'process',
        keeps: 'process',
        from: {
          url: 'getProcessnew',
          list: 'subitem',
          noSearch: true,
          params: { project_xh: number, product_dalei, product_cate: product_fenlei, pagesize: 40 },
        },
        locked: !(number && product_dalei && product_fenlei) && first,
        follows: (chosen: string) => this.areaWith({ process: chosen }),
      },
      {
        kind: 'own',
        field: 'guige',
        shown,
        missing: needsSize(record) && ((!guige && `请选择${size}`) || (!isSize(guige) && '规格格式不对')),
        render: () => (
          <ConsJournalSpecPicker
            key={project_xh}
            urls={this.endpoints}
            title={size}
            value={guige}
            projectNumber={project_xh}
            required={needsSize(record)}
            onChange={this.setSize}
          />
        ),
      },
      orRetry<ConsJournalRecord>(
        this.options,
        {
          ...choice,
          title: '施工分类',
          field: 'shigong_type',
          shown,
          options: this.options.data?.constructionClassfy,
        },
        () => this.loadOptions(),
      ),
    ];
  }

  /** Those of a record that is opened again are here before the categories of its project. */
  private classesOf(category: unknown) {
    const { productCategory } = this.categories.data ?? this.options.data ?? {};
    return classesOf(productCategory, category);
  }

  private areaWith(changes: Partial<ConsJournalRecord>): Partial<ConsJournalRecord> {
    const { process, guige, shigong_num } = { ...this.form.values, ...changes };
    return isWithoutProduct(process) ? {} : { shigong_area: areaOf(guige, Number(shigong_num)) };
  }

  private setSize = (guige: string) =>
    this.form.set({ guige }, guige ? this.areaWith({ guige }) : { shigong_area: '' });

  protected override opened() {
    this.useProject(this.form.values.project_xh);
    void this.busy.during(this.loadFirst());
    this.form.subscribe(() => {
      const { project_xh } = this.form.values;
      if (project_xh === this.project) return;
      this.useProject(project_xh);
      void this.loadProject(project_xh);
    });
  }

  private useProject(project_xh: string) {
    this.project = project_xh;
    this.categories = this.categoriesOf(project_xh);
  }

  private async loadFirst() {
    await Promise.all([this.loadOptions(), this.project && this.categories.reload()]);
    if (this.options.phase === 'failed') this.tell(this.options.errorText);
  }

  /** Who enters the record comes with them. */
  private async loadOptions() {
    await this.options.reload();
    const { createman } = this.options.data ?? {};
    if (createman) this.form.fill({ createman });
  }

  private async loadProject(project_xh: string) {
    const request = this.api.get<ProjectInfo | null>('getProjectInfo', { project_xh });
    const info = await this.busy.during(request, '获取项目信息中...');
    if (project_xh !== this.project) return;
    if (info.ok) this.showProject(info.data ?? {});
    else this.tell(`合同量获取失败#${info.text}`);

    const { categories } = this;
    await this.busy.during(categories.reload(), '获取产品大类中...');
    if (categories.phase === 'failed') this.tell('获取产品大类失败');
  }

  private showProject({ contract_totalnum, project_dept_name, project_code, project_name }: ProjectInfo) {
    this.form.fill({
      contract_totalnum: String(contract_totalnum ?? ''),
      keshi: project_dept_name ?? '',
      project_code: project_code ?? '',
      project_name: project_name ?? '',
    });
  }

  /** What the record had no value for, and still has none. */
  private get gaps() {
    const values = Object.entries(this.form.values);
    const stored: object = this.params.rowData ?? {};
    const isGap = (field: string) => stored[field as never] === null;
    return Object.fromEntries(
      values.filter(([field, value]) => value === '' && isGap(field)).map(([field]) => [field, null]),
    );
  }

  private submit = this.sends(this.form, {
    wait: '提交中',
    // The server wants the fields that a process hides, too.
    send: () => {
      const { modify: _, ...data } = this.form.values;
      return this.api.post(this.isEdit ? 'editUrl' : 'addUrl', { data: { ...data, ...this.gaps } });
    },
    done: '提交成功',
    then: () => {
      this.params.callback?.();
      this.back();
    },
  });

  protected override renderFooter() {
    return <CusBottomButton onClick={this.submit} />;
  }
}
