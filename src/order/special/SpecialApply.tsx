import { createRef } from 'react';
import { Screen } from '@/ui/screen/Screen';
import { CusDefaultTabBar } from '@/ui/tabs/CusDefaultTabBar';
import { TabPages } from '@/ui/tabs/TabPages';
import { SpecialApplyList } from './SpecialApplyList';
import { specialStart } from './specialStart';

/** Applications to start orders early: those that wait for the user, and all others. */
export class SpecialApply extends Screen {
  override title = '特殊开工申请';
  protected override backend = specialStart;
  protected override readonly entry = this.enters({
    tokenUrl: this.params.urls?.getJwtToken ?? '',
    table: () => this.params.urls?.getRoute,
  });
  private readonly waiting = createRef<SpecialApplyList>();

  private add = () =>
    this.push('specialApplyAdd', {
      urls: this.entry.data!.urls,
      callback: () => void this.waiting.current?.refreshData(),
    });

  protected override navBar() {
    if (!this.entry.data?.urls.applyUpdateUrl) return {};
    return { rightBtns: [{ iconName: 'plus-circle' as const, onButtonPress: this.add }] };
  }

  protected override renderContent() {
    const list = (status: 1 | 2) =>
      this.renderPart(SpecialApplyList, { status }, status === 1 ? this.waiting : undefined);
    return (
      <TabPages
        pages={[
          { title: '待处理', render: () => list(1) },
          { title: '已处理', render: () => list(2) },
        ]}
        renderTabBar={(pager) => (
          <CusDefaultTabBar {...pager} inactiveTextColor="#A2B6C7" style={{ borderBottomWidth: 0 }} />
        )}
      />
    );
  }
}
