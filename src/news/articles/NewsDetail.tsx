import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { emitEvent } from '@/base/events';
import { PluginList } from '@/base/native/PluginList';
import { failure, pending, success } from '@/base/outcome';
import { formatNewsTime } from '@/base/tools/dateTexts';
import { escape2Html } from '@/base/tools/webHtml';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { pagesOf } from '@/ui/list/pagesOf';
import { LoadingViews } from '@/ui/LoadingViews';
import { MyFlatList } from '@/ui/MyFlatList';
import type { NavBarProps } from '@/ui/NavBar';
import { PagedScreen } from '@/ui/screen/PagedScreen';
import { text } from '@/ui/text';
import { Article } from '@/ui/web/Article';
import { mendPictures } from './mendPictures';
import type { NewsItem } from './news';
import { NewsSharePanel } from './NewsSharePanel';

interface NewsDetailParams {
  url: string;
  /** The row that led here; -1 for what stands above the rows. */
  index?: number;
}

interface NewsArticle extends NewsItem {
  id?: string | number;
  /** Escaped markup. */
  text?: string;
  new_iscollect?: unknown;
}

interface CommentPage {
  subitem?: object[];
  counts?: number | string;
}

/** One piece of news. Its comments are only counted: the foot tells when there are no more. */
export class NewsDetail extends PagedScreen<object, NewsDetailParams> {
  override title = '资讯详情';
  private readonly sharePanel = createRef<NewsSharePanel>();

  protected override readonly entry = this.loads<NewsArticle>(() => this.loadArticle());

  list = this.paged<{}, CommentPage>({
    size: 20,
    load: (page) => {
      const address = listOf(this.entry.data?.operate).find(({ label }) => label === 'listcomment')?.url;
      return address ? this.api.get(address, page) : pending(async () => success({}));
    },
    rows: ({ subitem }) => subitem,
    total: ({ counts }) => counts,
    onFailure: this.tell,
  });

  protected override opened() {
    // Another user has collected other things.
    this.listen('refreshHomeLogin', () => void this.entry.reload());
  }

  private loadArticle() {
    return pending(async () => {
      const { url = '' } = this.params;
      const reply = await this.api.get<{ subitem?: NewsArticle[] } | null>(url, { appver: 'v3' });
      if (!reply.ok) return reply;
      const [article] = listOf(reply.data?.subitem);
      if (!article) return failure('暂无资讯内容');
      PluginList.eventCountWithAttributes('news_name', { name: article.title ?? '' });
      return success(article);
    });
  }

  private refresh = async (isDone: boolean) => {
    if (isDone) this.entry.set({ ...this.entry.data, new_iscollect: true });
    else await this.entry.reload();
    const isCollected = Boolean(this.entry.data?.new_iscollect);
    emitEvent('newsCollected', { url: this.params.url, isCollected });
  };

  private share = () => {
    const { operate } = this.entry.data ?? {};
    const { current: panel } = this.sharePanel;
    if (operate && panel) void this.busy.during(panel.showShare('', listOf(operate)), '');
  };

  protected override navBar(): NavBarProps {
    return {
      titleColor: '#444',
      backgroundColor: colours.white,
      style: styles.bar,
      rightIconName: 'gengduo',
      onRightButtonPress: this.share,
    };
  }

  private renderArticle = () => {
    const { title, createtime, text: markup } = this.entry.data ?? {};
    return (
      <>
        <View style={styles.head}>
          <Text style={text.title}>{title}</Text>
          <Text style={text.note}>{formatNewsTime(createtime)}</Text>
        </View>
        <Article content={mendPictures(escape2Html(markup))} />
      </>
    );
  };

  protected override renderList() {
    const { list } = this;
    const { id, new_iscollect, operate } = this.entry.data ?? {};
    // The article must not move to another list once its comments are there.
    if (list.phase === 'loading') return LoadingViews.loadingContent();
    return (
      <>
        <MyFlatList
          data={list.rows}
          {...pagesOf(list)}
          renderRow={() => null}
          renderHeader={this.renderArticle}
          hideToast={!list.count}
          onRefresh={() => void list.reload()}
          moreToastTextStyle={styles.end}
          style={styles.page}
        />
        <NewsSharePanel
          ref={this.sharePanel}
          mark="news"
          collectingId={id}
          iscollecting={new_iscollect}
          operate={operate}
          reFresh={this.refresh}
        />
      </>
    );
  }
}

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1, borderColor: colours.rule },
  page: { backgroundColor: colours.white },
  head: { gap: 6, paddingHorizontal: 15, paddingTop: 15, backgroundColor: colours.white },
  end: { color: '#BBC7D3' },
});
