import { Fragment } from 'react';
import { isDataValid } from '@/base/isDataValid';
import { failure, pending, success, type Outcome } from '@/base/outcome';
import { listOf } from '@/kit/listOf';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import { ASListRow } from '@/ui/rows/ASListRow';
import { MultiLineInputBox } from '@/ui/rows/MultiLineInputBox';
import { storePicture } from '../../kit/storePicture';
import { readDeducts } from '../scoreMode';
import { ProductKinds } from './ProductKinds';
import {
  emptyInspection,
  formOf,
  type Inspection,
  type StoredInspection,
  type WonProject,
} from './inspection';
import { ScoreItems, SectionHead } from './ScoreItems';
import { changeScore, withScores, type ScoreSection } from './scoring';

export interface InspectionFormParams {
  /** Absent for a new one. */
  id?: string | number;
  mark: 'add' | 'edit' | 'read';
  reBack?(): void;
}

interface Template {
  typeData?: { typeName: string }[];
  scoreItem?: ScoreSection[];
}

interface Setup {
  kinds: string[];
  deducts: boolean;
}

const missing = '请录入完整信息';
const titles = { add: '新增飞检', edit: '编辑飞检', read: '飞检详情' };

/** What an inspector found at a project that somebody has won, with a score for every item of the template. */
export class InspectionForm extends RowFormScreen<InspectionFormParams> {
  override title = titles[this.params.mark];
  protected override readOnly = this.params.mark === 'read';

  protected override entry = this.loads<Setup>(() => pending(() => this.prepare()));

  protected override form = this.rowForm<Inspection>(emptyInspection, (values) => this.rowsFor(values));

  private rowsFor({ project, img }: Inspection): Row<Inspection>[] {
    const adds = this.params.mark === 'add';
    return [
      {
        kind: 'choice',
        title: '项目名称',
        field: 'project',
        label: 'name',
        missing,
        locked: !adds,
        from: { url: 'getProjects', searchKey: 'searchkey', list: 'subitem' },
      },
      {
        kind: 'own',
        render: () =>
          adds &&
          project && (
            <ASListRow
              title="项目情况"
              content="查看"
              showType="onPress"
              isHasRightIcon
              onPress={this.showProject}
            />
          ),
      },
      {
        kind: 'own',
        render: () => (
          <ProductKinds
            kinds={this.entry.data!.kinds}
            typenames={project?.typenames}
            hidesOthers={this.readOnly}
          />
        ),
      },
      { kind: 'text', title: '楼栋', field: 'build', missing },
      { kind: 'text', title: '楼层', field: 'floor', missing },
      ...(adds ? [] : [{ kind: 'show', title: '检测人员', text: this.form.values.checkusername } as const]),
      { kind: 'text', title: '陪检人员', field: 'pjPerson', missing },
      { kind: 'date', title: '检测日期', field: 'jctime', missing },
      ...(this.readOnly && !img.length ? [] : [this.pictures]),
    ];
  }

  private readonly pictures: Row<Inspection> = {
    kind: 'files',
    title: '图片',
    note: '（ 选填，最多可上传9张图片 ）',
    field: 'img',
    max: 9,
    required: false,
    picker: { pickOption: { enableBase64: true } },
    store: (picture) => storePicture(this.endpoints?.uploadUrl, picture, '图片上传失败'),
  };

  private async prepare(): Promise<Outcome<Setup>> {
    const mode = await readDeducts();
    const deducts = mode.ok && mode.data;
    const template = await this.api.get<Template>('getType_Score');
    if (!template.ok) return template;
    if (!template.data) return failure('数据格式错误');
    const { typeData, scoreItem } = template.data;
    const stored = this.params.mark === 'add' ? success({ scoreItem }) : await this.fetchStored();
    if (!stored.ok) return stored;
    if (!stored.data) return failure('数据格式错误');
    const inspection = this.params.mark === 'add' ? emptyInspection : formOf(stored.data);
    this.form.reset({ ...inspection, scoreItem: withScores(listOf(stored.data.scoreItem), deducts) });
    return success({ deducts, kinds: listOf(typeData).map(({ typeName }) => typeName) });
  }

  /** Asks the inspector whether he goes on, as often as the template has changed. */
  private async fetchStored(answer?: 0 | 1): Promise<Outcome<StoredInspection>> {
    const operate = this.readOnly ? undefined : 'edit';
    const stored = await this.api.get<StoredInspection>('getFjDetail', {
      operate,
      answer,
      id: this.params.id,
      appver: 'v2',
    });
    if (!stored.ok || !stored.data?.isChanged) return stored;
    const goesOn = await this.ask({ title: '提示', text: '当前飞检的评分项发生变动,是否继续修改？' });
    if (!goesOn) {
      this.readOnly = true;
      this.title = titles.read;
    }
    return this.fetchStored(goesOn ? 1 : 0);
  }

  private showProject = () => {
    const { name, addr, bidder, projectPrice }: WonProject = this.form.values.project ?? {};
    const lines = [
      `项目名称：${name ?? ''}`,
      `项目地址：${addr ?? ''}`,
      `中  标  人：${bidder ?? ''}`,
      `项目金额：${projectPrice || '0.00'}`,
    ];
    void this.inform({ title: '项目情况', text: lines.join('\n') });
  };

  private submit = this.sends(this.form, {
    check: ({ project, scoreItem }) =>
      (![project?.projectid, project?.biduserphone, project?.name].every(isDataValid) || !scoreItem.length) &&
      missing,
    wait: '提交中',
    send: ({ project, build, floor, pjPerson, jctime, scoreItem, remark, img }) => {
      const { projectid: projectId, biduserphone, name: projectName } = project!;
      const about = { id: this.params.id, projectId, biduserphone, projectName };
      const found = { build, floor, pjPerson, jcDate: jctime, scoreItem, remark, img };
      return this.api.post('add_editFeijian', { data: { ...about, ...found } });
    },
    done: '提交成功',
    then: () => {
      this.params.reBack?.();
      this.back();
    },
  });

  private score = (section: number, position: number, score: number) =>
    this.form.set({ scoreItem: changeScore(this.form.values.scoreItem, section, position, score) });

  /** The heads of the sections. They stand behind the fields, each in front of its items. */
  protected override get stickyFields() {
    return this.form.values.scoreItem.map((_, index) => 1 + 2 * index);
  }

  protected override renderFields() {
    const { deducts } = this.entry.data!;
    return [
      <Fragment key="fields">{super.renderFields()}</Fragment>,
      ...this.form.values.scoreItem.flatMap((section, index) => [
        <SectionHead key={`head${index}`} section={section} deducts={deducts} />,
        <ScoreItems
          key={`items${index}`}
          {...{ section, deducts }}
          disabled={this.readOnly}
          onScore={(position, score) => this.score(index, position, score)}
        />,
      ]),
      <MultiLineInputBox
        key="remark"
        title="备注"
        placeholder={this.readOnly ? '无' : '请输入备注'}
        editable={!this.readOnly}
        {...this.form.text('remark')}
      />,
    ];
  }

  protected override renderFooter() {
    return !this.readOnly && <CusBottomButton text="提交" onClick={this.submit} />;
  }
}
