import { StyleSheet, Text } from 'react-native';
import type { CommonParams } from '@/base/nav/routes';
import type { Content } from '@/kit/Content';
import type { BackendEntry } from '@/kit/enterBackend';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { NavBarProps } from '@/ui/NavBar';
import { Touch } from '@/ui/press/Touch';
import { TabPages, type TabPage } from '@/ui/tabs/TabPages';
import { text } from '@/ui/text';
import { CaseListsScreen } from '../CaseListsScreen';
import { AfterSaleListView } from '../cases/AfterSaleListView';
import { SporadicProblemList } from '../cases/SporadicProblemList';
import { AfterSaleAddOut } from '../declaration/AfterSaleAddOut';
import { doors, type AfterSaleEntryReply, type DoorType, type DoorUrls } from '../service';

export interface AfterSaleIndexParams extends CommonParams {
  /** "doorparts", or doors. */
  type?: string;
}

/** The cases of one kind of product. An external user declares his here, everybody else finds all in lists. */
export class AfterSaleIndex extends CaseListsScreen<AfterSaleIndexParams> {
  override title = this.params.pageTitle ?? '质量售后';
  protected override backend = doors;
  protected override entry: Content<BackendEntry<AfterSaleEntryReply, DoorUrls>> = this.enters<
    AfterSaleEntryReply,
    DoorUrls
  >({
    tokenUrl: this.params.urls?.quality ?? '',
    by: 'query',
    table: ({ urls }) => urls,
  });

  private readonly doortype: DoorType = this.params.type === 'doorparts' ? 2 : 1;

  private get user() {
    return this.entry.data?.reply;
  }

  private get isExternal() {
    return this.user?.customerType === 'outside';
  }

  private get isApplicant() {
    return Number(this.user?.roles?.roleid) === 1;
  }

  protected override navBar(): NavBarProps {
    if (!this.user) return {};
    const { doortype } = this;
    if (this.isExternal) {
      return {
        rightButtonTitle: '进度查询',
        onRightButtonPress: () => this.push('ProgressQuery', { doortype }),
      };
    }
    if (!this.isApplicant) return {};
    return {
      rightIconName: 'plus-square',
      onRightButtonPress: () =>
        this.push('AfterSaleAdd', {
          doortype,
          userInfo: this.entry.data!.reply,
          callback: this.doRefreshPage,
        }),
    };
  }

  private batch = (tabLabel: '批量问题' | '待审核'): TabPage => ({
    title: tabLabel,
    render: () =>
      this.renderPart(
        AfterSaleListView,
        {
          tabLabel,
          doortype: this.doortype,
          isApplicant: this.isApplicant,
          baseInfo: this.user!,
          callback: this.doRefreshPage,
        },
        this.lists.keep,
      ),
  });

  private sporadic = (tabLabel = '零星问题'): TabPage => ({
    title: tabLabel,
    render: () =>
      this.renderPart(SporadicProblemList, { tabLabel, doortype: this.doortype }, this.lists.keep),
  });

  protected override renderContent() {
    if (this.isExternal) return this.renderPart(AfterSaleAddOut, { doortype: this.doortype });
    const waiting = this.isApplicant ? [] : [this.batch('待审核')];
    return (
      <>
        <TabPages pages={[this.batch('批量问题'), ...waiting, this.sporadic()]} />
        <Touch
          delayPressOut={500}
          onPressOut={() => this.push('AfterSaleOperaProcess')}
          style={styles.process}
        >
          <IconFont name="zizhanghao1" size={18} color={colours.white} />
          <Text style={[text.tag, styles.words]}>{'操作\n流程'}</Text>
        </Touch>
      </>
    );
  }
}

const styles = StyleSheet.create({
  process: {
    position: 'absolute',
    right: 15,
    bottom: 60,
    width: 45,
    height: 70,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderRadius: 23,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  words: { textAlign: 'center' },
});
