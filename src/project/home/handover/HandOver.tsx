import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import type { Urls } from '@/base/records';
import { basestyle } from '@/ui/basestyle';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import { requiredMark } from '@/ui/marks/requiredMark';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { ASListRow } from '@/ui/rows/ASListRow';
import { text } from '@/ui/text';
import type { ProjectRow } from '../ProjectCard';
import { handoverTitles, type HandoverType } from './handoverTypes';

interface Person {
  name?: string;
  phone?: string;
}

interface Department {
  dept_name?: string;
  domain_id?: number | string;
}

interface Handover {
  person: Person;
  dept: Department;
  projects: ProjectRow[];
}

export interface HandOverParams {
  type: HandoverType;
  urls: Urls;
  refresh?(): void;
}

const words = {
  isProHandover: { person: '新项目经理', dept: '项目科室', url: 'proHandoverUrl' },
  isBusinessHandover: { person: '新业务经理', dept: '业务科室', url: 'businessHandoverUrl' },
};

/** Gives projects to another manager and his department. */
export class HandOver extends RowFormScreen<HandOverParams> {
  override title = handoverTitles[this.params.type];
  protected override backend = 'project' as const;
  protected override entry = this.loads(
    () => this.api.get<Person[]>('getPersonList', { type: this.params.type }),
    { isEmpty: () => false },
  );
  private readonly words = words[this.params.type];

  protected override form = this.rowForm<Handover>({ person: {}, dept: {}, projects: [] }, ({ projects }) => {
    // Without projects there is nothing to hand over, whoever gets it.
    const nothing = projects.length ? undefined : '请至少选择一个项目';
    const { person, dept } = this.words;
    const { data: options } = this.entry;
    const from = { url: 'getDeptList', searchKey: 'searchkey' };
    return [
      { kind: 'choice', title: person, field: 'person', missing: nothing, options, label: 'name' },
      { kind: 'choice', title: dept, field: 'dept', missing: nothing, from, label: 'dept_name' },
      { kind: 'own', field: 'projects', missing: nothing, render: this.renderProjects },
    ];
  });

  private confirm = this.sends(this.form, {
    wait: '移交中…',
    send: ({ person: { name, phone }, dept: { dept_name, domain_id }, projects }) =>
      this.api.post(this.words.url, {
        data: {
          type: this.params.type,
          projects: projects.map(({ projectid }) => projectid),
          name,
          phone,
          domain_id,
          dept_name,
        },
      }),
    done: '项目移交成功',
    then: () => {
      this.back();
      this.params.refresh?.();
    },
  });

  private renderProjects = () => {
    const { projects } = this.form.values;
    return (
      <>
        <MenuTriggerView
          multiCheck
          hasCheckAll
          url="getProjectUrl"
          request={(url, { page, pagesize, searchkey }) => this.api.get(url, { searchkey, page, pagesize })}
          searchKeyName="searchkey"
          label="project_name"
          valueLabel="projectid"
          currentValue={projects}
          onSelect={(chosen: ProjectRow[]) => this.form.set({ projects: chosen })}
          placeholderSearch="搜索待移交项目"
          ContextMenuStyle={styles.menu}
        >
          <ASListRow
            isHasRightIcon
            title="待移交项目"
            subTitle={requiredMark}
            placeholder="请选择待移交项目"
            content={projects.length ? `已选择${projects.length}个项目` : ''}
          />
        </MenuTriggerView>
        <View style={styles.names}>
          {projects.map(({ projectid, project_name }) => (
            <Text key={projectid} style={text.label}>
              {project_name}
            </Text>
          ))}
        </View>
      </>
    );
  };

  protected override renderFooter() {
    return <CusBottomButton text="确认" onClick={this.confirm} />;
  }
}

const styles = StyleSheet.create({
  menu: { marginLeft: 10, width: screenWidth - 20 },
  names: { ...basestyle.containerPadding, gap: 6 },
});
