import { createRef } from 'react';
import { Screen } from '@/ui/screen/Screen';
import { CusDefaultTabBar } from '@/ui/tabs/CusDefaultTabBar';
import { TabPages } from '@/ui/tabs/TabPages';
import { enterOrderSystem } from '../entry';
import { SpecialApplyList } from './SpecialApplyList';

/** Applications to start orders early: those that wait for the user, and all others. */
export class SpecialApply extends Screen {
  override title = '特殊开工申请';
  private readonly table = this.loads(() => {
    const { getJwtToken = '', getRoute } = this.params.urls ?? {};
    return enterOrderSystem({ tokenUrl: getJwtToken, routeUrl: getRoute });
  });
  private readonly waiting = createRef<SpecialApplyList>();

  protected override opened() {
    void this.table.reload();
  }

  private add = () =>
    this.push('specialApplyAdd', {
      urls: this.table.data!,
      callback: () => void this.waiting.current?.refreshData(),
    });

  protected override navBar() {
    if (!this.table.data?.applyUpdateUrl) return {};
    return { rightBtns: [{ iconName: 'plus-circle' as const, onButtonPress: this.add }] };
  }

  protected override renderContent() {
    const list = (status: 1 | 2) => (
      <SpecialApplyList
        ref={status === 1 ? this.waiting : undefined}
        params={{ urls: this.table.data!, status }}
        link={this.props.link}
        isPart
      />
    );
    return this.renderLoadable(this.table, () => (
      <TabPages
        pages={[
          { title: '待处理', render: () => list(1) },
          { title: '已处理', render: () => list(2) },
        ]}
        renderTabBar={(pager) => (
          <CusDefaultTabBar {...pager} inactiveTextColor="#A2B6C7" style={{ borderBottomWidth: 0 }} />
        )}
      />
    ));
  }
}
