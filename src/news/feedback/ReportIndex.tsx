import { settings } from '@/base/settings';
import { FeedbackIndex, type FeedbackType } from './FeedbackIndex';

/** The service knows no types of reports: the reason stands in the text. */
const reasons: FeedbackType[] = [
  '违法违禁',
  '低俗',
  '赌博诈骗',
  '人身攻击',
  '青少年不良信息',
  '其他问题',
].map((classname) => ({ classtype: 'product', classname }));

/** Tells the maker of something that another user has written. */
export class ReportIndex extends FeedbackIndex {
  override title = this.params.pageTitle || '举报';
  protected override readonly typesTitle = '举报内容有什么问题?';
  protected override readonly hint = '请描述举报内容的详细信息';
  protected override readonly done = '举报成功';

  protected override get typesUrl() {
    return `${settings.platformUrl}/ucenter.php/Api/Suggestion/get_type_question/`;
  }

  protected override typesIn = () => reasons;
  protected override textOf = ({ type = reasons[0]!, content }: { type?: FeedbackType; content: string }) =>
    `【${type.classname}】${content}`;
  protected override sent = () => this.back();

  protected override navBar() {
    return {};
  }
}
