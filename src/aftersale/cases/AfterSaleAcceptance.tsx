import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { MultiLineInputBox } from '@/ui/rows/MultiLineInputBox';
import { FormScreen } from '@/ui/screen/FormScreen';
import { text } from '@/ui/text';
import { missingRating, Ratings, unrated, type RatingValues } from '../Ratings';
import { doors, type DoorUrls } from '../service';
import { verdicts, type Verdict } from './sporadicStatus';

export interface AcceptanceParams {
  urls: DoorUrls;
  applyId: string;
  callback?(): void;
}

interface Acceptance extends RatingValues {
  result?: Verdict;
  remark: string;
}

const answers = [
  { result: '已解决', glyph: 'manyi' },
  { result: '未解决', glyph: 'bumanyi' },
] as const;

/** Who declared a case says whether the repair solved it, and rates the service. */
export class AfterSaleAcceptance extends FormScreen<AcceptanceParams> {
  override title = '验收';
  protected override backend = doors;

  form = this.fields<Acceptance>({ ...unrated, remark: '' });

  private submit = this.sends(this.form, {
    check: (acceptance) => {
      if (!acceptance.result) return '请选择验收意见！';
      return missingRating(acceptance);
    },
    wait: '提交中',
    // Scores count to 10.
    send: ({ result, service, quality, speed, remark }) =>
      this.api.post('evaluateOut', {
        applyId: this.params.applyId,
        checkBeforeAcceptance: result === '已解决' ? 1 : 0,
        evaluateAttitude: 2 * service,
        evaluateQuality: 2 * quality,
        evaluateSpeed: 2 * speed,
        evaluateOtherText: remark,
      }),
    done: '操作成功',
    then: () => {
      this.params.callback?.();
      this.back();
    },
  });

  private renderAnswers() {
    return (
      <View style={styles.answers}>
        {answers.map(({ result, glyph }) => {
          const isChosen = this.form.values.result === result;
          const { color, backgroundColor } = isChosen
            ? verdicts[result]
            : { color: colours.faint, backgroundColor: colours.tint };
          return (
            <Touch
              key={result}
              role="radio"
              aria-checked={isChosen}
              onPress={() => this.form.set({ result })}
              style={[styles.answer, { backgroundColor }]}
            >
              <IconFont name={glyph} size={20} color={color} />
              <Text style={[text.body, { color }]}>{result}</Text>
            </Touch>
          );
        })}
      </View>
    );
  }

  protected override renderFields() {
    return (
      <>
        <View style={styles.block}>
          <View style={styles.head}>
            <Text style={text.heading}>申请人验收</Text>
            <Text style={text.note}>已经解决了吗？</Text>
          </View>
          {this.renderAnswers()}
        </View>
        <View style={styles.block}>
          <Text style={[text.heading, styles.ratings]}>评价</Text>
          <Ratings values={this.form.values} change={(rated) => this.form.set(rated)} />
        </View>
        <MultiLineInputBox
          title="其他"
          placeholder="选填 ( 留言 ) .."
          maxLength={200}
          {...this.form.text('remark')}
        />
      </>
    );
  }

  protected override renderFooter() {
    return <CusBottomButton text="提交" onClick={this.submit} />;
  }
}

const styles = StyleSheet.create({
  block: { marginBottom: 10, padding: 12, backgroundColor: colours.white },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  answers: { flexDirection: 'row', gap: 12, marginTop: 12 },
  answer: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 44,
    borderRadius: 5,
  },
  ratings: { marginBottom: 6 },
});
