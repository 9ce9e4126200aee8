import { ScrollView, StyleSheet, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { ToastContentView } from '@/ui/LoadingViews';
import { Screen } from '@/ui/screen/Screen';
import { CusDefaultTabBar } from '@/ui/tabs/CusDefaultTabBar';
import { CusScrollableTabBar } from '@/ui/tabs/CusScrollableTabBar';
import type { Pager } from '@/ui/tabs/tabBar';
import { TabPages } from '@/ui/tabs/TabPages';
import { Article } from '@/ui/web/Article';
import { invest } from '../calls';
import { dropdown } from '../dropdown';
import type { InvestParams } from '../records';

interface IntroParams extends InvestParams {
  /** The page to begin with. */
  conyentName?: string;
}

interface IntroPage {
  name?: string;
  /** Rich text. */
  value?: string | null;
}

const renderTabBar = (pager: Pager) => {
  const look = { ...pager, backgroundColor: '#F6F7F8', inactiveTextColor: '#9FB1C4' };
  if (pager.tabs.length < 2) return null;
  return pager.tabs.length > 3 ? (
    <CusScrollableTabBar {...look} underlineCusStyle={{ width: 10 }} />
  ) : (
    <CusDefaultTabBar {...look} autoSize underlineStyle={{ width: 0 }} />
  );
};

/** The content pages that go by the title of this screen. */
export class InvestWebViewIntro extends Screen<IntroParams> {
  protected override backend = invest;

  private readonly pages = this.loads(() => dropdown<IntroPage>(this.api, this.params.pageTitle ?? ''), {
    isEmpty: () => false,
  });

  protected override renderContent() {
    return this.renderLoadable(this.pages, (pages) => {
      if (!pages.length) return <ToastContentView text="暂无数据" refresh={() => void this.pages.reload()} />;
      const wanted = pages.findIndex(({ name }) => name === this.params.conyentName);
      return (
        <TabPages
          initialPage={Math.max(wanted, 0)}
          pages={pages.map(({ name = '', value }) => ({
            title: name,
            render: () => (
              <ScrollView contentContainerStyle={[styles.page, basestyle.bottomPadding]}>
                <View style={styles.card}>
                  <Article content={value} width={screenWidth - 20} />
                </View>
              </ScrollView>
            ),
          }))}
          renderTabBar={renderTabBar}
        />
      );
    });
  }
}

const styles = StyleSheet.create({
  page: { paddingTop: 10 },
  card: { ...basestyle.card, overflow: 'hidden' },
});
