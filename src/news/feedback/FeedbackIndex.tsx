import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { needed } from '@/kit/needed';
import { requireLogin } from '@/kit/requireLogin';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { NavBarProps } from '@/ui/NavBar';

export interface FeedbackType {
  classtype: string;
  classname: string;
}

interface FeedbackTypeReply {
  /** By the kind of app. */
  subitem?: { apptype: string; follow?: FeedbackType[] }[] | null;
  /** Takes what the user writes. */
  url?: string;
  /** Lists what he has written. */
  newurl?: string;
}

interface Feedback {
  type?: FeedbackType;
  content: string;
}

const ownKind = 'vkq';

const usualTypes: FeedbackType[] = [
  { classtype: 'product', classname: '产品质量问题' },
  { classtype: 'install', classname: '安装问题' },
];

/** What the user thinks of the maker's doors and of the app. */
export class FeedbackIndex extends RowFormScreen {
  override title = this.params.pageTitle || '反馈意见';
  protected readonly typesTitle: string = '问题类型:';
  protected readonly hint: string = '感谢支持，请描述您渠道的问题或您的宝贵意见，我们将尽快为您解决！';
  protected readonly done: string = '提交成功';

  private readonly types = this.loads<FeedbackTypeReply>(() => needed(this.api.get(this.typesUrl)), {
    later: true,
  });
  /** They say where the feedback goes. */
  protected override readonly entry = this.types;

  protected get typesUrl() {
    return this.params.url ?? '';
  }

  protected typesIn({ subitem }: FeedbackTypeReply) {
    return subitem ? listOf(subitem).find(({ apptype }) => apptype === ownKind)?.follow : usualTypes;
  }

  protected textOf = ({ content }: Feedback) => content;
  protected sent = () => this.form.reset({ type: this.form.values.type });

  form = this.rowForm<Feedback>({ content: '' }, () => [
    {
      kind: 'choice',
      title: this.typesTitle,
      field: 'type',
      options: this.typesIn(this.types.data!),
      label: 'classname',
      chips: true,
      first: true,
      required: false,
    },
    {
      kind: 'text',
      field: 'content',
      hint: this.hint,
      missing: '内容不能为空',
      multiline: true,
    },
  ]);

  private send = this.sends(this.form, {
    wait: '正在提交...',
    send: (feedback) =>
      this.api.postBase64(
        this.types.data?.url ?? '',
        {
          content: encodeURIComponent(this.textOf(feedback)),
          title: encodeURIComponent('反馈建议'),
          classtype: feedback.type?.classtype ?? '',
        },
        { path: { apptype: ownKind } },
      ),
    done: () => this.done,
    then: () => this.sent(),
  });

  private submit = async () =>
    (!isDataValid(this.form.values.content) || (await requireLogin())) && this.send();

  private openMine = () => this.push('myfankui', { url: this.types.data?.newurl ?? '' });

  protected override navBar(): NavBarProps {
    if (this.types.phase !== 'ready') return {};
    return { rightButtonTitle: '我的反馈', onRightButtonPress: this.openMine };
  }

  protected override renderFooter() {
    return <CusBottomButton text="提交" onClick={this.submit} />;
  }
}
