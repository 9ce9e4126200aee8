import { ScrollView, StyleSheet, Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { LoadingViews } from '@/ui/LoadingViews';
import { ListRow } from '@/ui/rows/ListRow';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import type { ProjectMenuParams } from '../../kit/menu';
import type { StaffPerson } from './staff';

/** Who works on a project. */
export class Staff extends Screen<ProjectMenuParams> {
  override title = this.params.title || '人员配置';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;
  private readonly people = this.loads<StaffPerson[] | null>(
    () => this.api.get('listurl', { projectid: this.params.pjId }),
    { isEmpty: () => false },
  );

  private choose = () => {
    const { urls = {}, pjId } = this.params;
    this.push('staffRolePicker', {
      ...{ urls, pjId, defauSelGh: this.people.data?.map(({ gonghao }) => gonghao) ?? [] },
      reBack: () => void this.busy.during(this.people.reload(), '加载中'),
    });
  };

  protected override renderContent() {
    return this.renderLoadable(this.people, () => {
      const people = this.people.data ?? [];
      const { RoleUserUrl, SetUserUrl } = this.params.urls ?? {};
      return (
        <>
          {people.length ? (
            <ScrollView>
              <Text style={styles.caption}>已配置 {people.length} 人</Text>
              {people.map(({ gonghao, name }) => (
                <ListRow key={gonghao} title={name} content={gonghao} />
              ))}
            </ScrollView>
          ) : (
            LoadingViews.noDataContent('暂未配置人员')
          )}
          {isDataValid(RoleUserUrl) && isDataValid(SetUserUrl) && (
            <CusBottomButton text="选择人员" onClick={this.choose} />
          )}
        </>
      );
    });
  }
}

const styles = StyleSheet.create({ caption: { ...text.heading, padding: 10 } });
