import { ScrollView, StyleSheet, Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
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
    // Whoever is not shown would be taken out by the next choice.
    { isEmpty: () => false, forgets: true },
  );

  private reload = () => void this.busy.during(this.people.reload(), '加载中');

  private choose = () => {
    const { urls = {}, pjId } = this.params;
    this.push('staffRolePicker', {
      urls,
      pjId,
      defauSelGh: listOf(this.people.data).map(({ gonghao }) => String(gonghao)),
      reBack: this.reload,
    });
  };

  protected override renderContent() {
    return this.renderLoadable(this.people, () => {
      const people = listOf(this.people.data);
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
            <CusBottomButton text="选择人员" onPress={this.choose} />
          )}
        </>
      );
    });
  }
}

const styles = StyleSheet.create({ caption: { ...text.heading, padding: 10 } });
