import { createRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { getAsyncStorage } from '@/base/storage/store';
import { now } from '@/base/tools/days';
import { Form } from '@/kit/Form';
import { requireLogin } from '@/kit/requireLogin';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { IconFont } from '@/ui/IconFont';
import type { MyListComponent } from '@/ui/list/MyListComponent';
import { LoadingViews } from '@/ui/LoadingViews';
import type { NavBarProps } from '@/ui/NavBar';
import { Touch } from '@/ui/press/Touch';
import { RetryView } from '@/ui/RetryView';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { posts } from '../calls';
import { CommentBox } from './CommentBox';
import { CommentRow } from './CommentRow';
import type { FeedPost, PostComment } from './post';
import { PostBody } from './PostBody';

export interface PostParams {
  /** As it was listed. */
  rowData: FeedPost;
  /** Tells the list what became of it. */
  changeCallback?(what: 'praise' | 'comment'): void;
  /** It is deleted. */
  callback?(): void;
}

interface CommentPage {
  subitem?: PostComment[];
  count?: number;
}

const checkEmoji = (comment: string) => /[\p{Extended_Pictographic}\p{Regional_Indicator}]/u.test(comment);

/** What a user has shown to the others, and what they say of it. */
export class PostDetail extends ListScreen<PostComment, PostParams, { isPraised: boolean; writes: boolean }> {
  override title = '详情';
  protected override backend = posts;
  override state = { isPraised: String(this.params.rowData.is_praise) === '1', writes: false };
  private readonly post = this.params.rowData;
  private readonly comment = this.uses(new Form({ content: '' }));
  private readonly rows = createRef<MyListComponent<PostComment>>();
  private offset = 0;
  private bodyHeight = 0;

  list = this.paged<{}, CommentPage>({
    size: 20,
    load: (page) => this.api.get(this.address, { id: this.post.id, ...page }),
    rows: ({ subitem }) => subitem,
    total: ({ count }) => count,
  });

  /** Without the pair of its id the server would read the next one in its place. */
  private get address() {
    const { mom_getcomment = '' } = this.endpoints ?? {};
    return isDataValid(this.post.id) ? mom_getcomment : `${mom_getcomment}/id/null`;
  }

  /** Nothing can be said of it before its comments are there. */
  private get isListed() {
    return this.list.phase === 'ready' || this.list.phase === 'empty';
  }

  /** Going back with a comment that was not sent asks. */
  protected override opened() {
    this.comment.isToBeSent = true;
  }

  private get count() {
    return this.list.page ? this.list.count : (this.post.comments?.count ?? 0);
  }

  private toSupport = async () => {
    if (!(await requireLogin())) return;
    await this.run({
      check: () => this.state.isPraised && '您已经点过赞了！',
      wait: '',
      send: () => this.api.post('mom_addpraise', { momid: this.post.id }),
      done: '点赞成功',
      failed: (reason) => `点赞失败：${reason}`,
      then: () => {
        this.setState({ isPraised: true });
        this.params.changeCallback?.('praise');
      },
    });
  };

  private commitComment = async () => {
    const { content } = this.comment.values;
    if (!isDataValid(content)) return this.tell('请输入评论文字！');
    if (checkEmoji(content)) return this.tell('不允许输入表情评论！');
    this.setState({ writes: false });
    if (!(await requireLogin())) return;
    await this.run(
      this.comment.tracks({
        wait: '提交中',
        send: () => this.api.post('mom_addcomment', { momid: this.post.id, content }),
        done: '评论成功',
        then: async () => {
          const phone = await getAsyncStorage('phone');
          const createtime = now();
          this.list.update((comments) => [{ content, createtime, phone }, ...comments]);
          this.comment.reset();
          this.params.changeCallback?.('comment');
        },
      }),
    );
  };

  private remove = () =>
    this.run({
      ask: { title: '温馨提示', text: '是否确定删除此条内容？' },
      wait: '删除中..',
      send: () => this.api.post('mom_del', { id: this.post.id }),
      done: '删除成功',
      then: () => {
        this.params.callback?.();
        this.back();
      },
    });

  /** Between the post and the comments on it. */
  private turn = () =>
    this.rows.current?.scrollTo({ y: this.offset >= this.bodyHeight ? 0 : this.bodyHeight, animated: true });

  protected override navBar(): NavBarProps {
    return this.post.isself === '1' ? { rightButtonTitle: '删除', onRightButtonPress: this.remove } : {};
  }

  private renderPost = () => (
    <View onLayout={({ nativeEvent }) => void (this.bodyHeight = Math.floor(nativeEvent.layout.height))}>
      <PostBody post={this.post} />
    </View>
  );

  private renderHead = () => (
    <>
      {this.renderPost()}
      <Text style={styles.count}>评论({this.count})</Text>
    </>
  );

  protected override listLook() {
    return {
      ref: this.rows,
      renderHeader: this.renderHead,
      hideToast: !this.list.dataSize,
      toastText: '',
      moreToastText: '已显示全部评论',
      onScroll: ({ nativeEvent }: { nativeEvent: { contentOffset: { y: number } } }) =>
        void (this.offset = Math.ceil(nativeEvent.contentOffset.y)),
    };
  }

  /** The post is there from the start. */
  protected override renderList() {
    const { phase, errorText } = this.list;
    if (this.isListed) return super.renderList();
    return (
      <ScrollView>
        {this.renderPost()}
        {phase === 'loading' ? (
          LoadingViews.loadingIndicator()
        ) : (
          <RetryView text={errorText} onRetry={() => this.list.reload()} />
        )}
      </ScrollView>
    );
  }

  override renderRow = (comment: PostComment) => <CommentRow comment={comment} />;

  protected override renderFooter() {
    if (!this.isListed) return null;
    if (this.state.writes) {
      return (
        <CommentBox
          {...this.comment.text('content')}
          onSend={this.commitComment}
          onClose={() => this.setState({ writes: false })}
        />
      );
    }
    return (
      <FootBar>
        <Touch holdsButtons onPress={() => this.setState({ writes: true })} style={styles.field}>
          <Text style={styles.hint}>评论...</Text>
          <Touch aria-label="看评论" hitSlop={10} onPress={this.turn} style={styles.mark}>
            <IconFont name="news" size={18} color={colours.label} />
            <Text style={text.note}>{this.count}</Text>
          </Touch>
        </Touch>
        <Touch aria-label="点赞" aria-pressed={this.state.isPraised} hitSlop={10} onPress={this.toSupport}>
          <IconFont name="zambia" size={24} color={this.state.isPraised ? '#ff4500' : colours.label} />
        </Touch>
      </FootBar>
    );
  }
}

const styles = StyleSheet.create({
  count: { ...text.label, padding: 15, backgroundColor: colours.white },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 40,
    paddingHorizontal: 12,
    borderRadius: 20,
    backgroundColor: colours.tint,
  },
  hint: { ...text.input, color: colours.label },
  mark: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
