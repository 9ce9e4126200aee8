/*
 * Loads one visit by its recordId, shows it with the unsent changes laid over it, and sends the
 * rating. Stars and typing go into the VisitRatings, whose subscription redraws the screen with
 * the new values. Opened from the list, it works on the list's own ratings, so both screens show
 * the same changes. After sending, the record is loaded again and the opener is told to refresh.
 */
import { Keyboard, ScrollView, StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { ContractSubmitButton } from '@/ui/marks/ContractSubmitButton';
import { StarRating } from '@/ui/marks/StarRating';
import { Picture } from '@/ui/pictures/Picture';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { loginInQuery } from '../calls';
import type { Id } from '../records';
import { CallButton, inGroups } from '../kit/CallButton';
import { OpinionInput } from './OpinionInput';
import { sendRatings } from './sendRatings';
import { isFinished, VisitRatings, type VisitRecord } from './visit';

interface VisitDetailParams {
  recordId: Id;
  /** Of the list: what was typed there goes on here, and stays there when the user goes back. */
  ratings?: VisitRatings;
  /** The visit was sent. */
  refresh?(): unknown;
}

/** One visit, and what the customer says about it. */
export class VisitDetail extends Screen<VisitDetailParams> {
  override title = '拜访记录';
  protected override backend = loginInQuery;
  /**
   * Only ratings created here are handed to uses. Those passed in belong to the list, which has
   * registered them itself and goes on using them after this screen closes.
   */
  private readonly ratings = this.params.ratings ?? this.uses(new VisitRatings());
  private readonly record = this.loads<VisitRecord>(() =>
    this.api.get('getDetail', { recordId: this.params.recordId }),
  );

  protected override opened() {
    // The list's ratings can outlive this screen, so this subscription must end with it, or a
    // closed screen would be redrawn.
    this.endsWith(this.ratings.subscribe(() => this.redraw()));
    // Hands over the visit whenever the record changes and has data; while it is loading or has
    // failed there is nothing to compare.
    this.record.subscribe(() => this.record.data && this.ratings.compare([this.record.data]));
  }

  /**
   * Takes the visit as it was drawn, with the changes laid over it, so what is sent is what the
   * user sees.
   */
  private submit = (visit: VisitRecord) => {
    Keyboard.dismiss();
    // The record is reloaded before the opener refreshes, one after the other. Without a refresh
    // parameter the second step is skipped.
    const sends = sendRatings(this.api, this.ratings, async () => {
      await this.record.reload();
      await this.params.refresh?.();
    });
    // Without an answer it is unknown whether the rating was stored, so the record is consulted
    // instead of assuming a failure.
    return this.run({ ...sends, unanswered: () => this.checkOutcome(this.record) }, [visit]);
  };

  /**
   * Expects the edited visit, not the bare record. Taps are handled while the keyboard is up, so a
   * star or the call button responds without a first tap to close it.
   */
  private renderVisit(visit: VisitRecord) {
    // A visit without a rating has no starLevel and reads "( 0 星 )".
    const { starLevel, feedbackCustomer } = visit;
    return (
      <>
        <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
          <View style={[basestyle.card, styles.card]}>
            <View style={styles.line}>
              <Picture name="visit_head" size={50} />
              <View style={styles.grows}>
                <Text selectable style={text.heading}>
                  {visit.managerName}
                </Text>
                <Text selectable style={text.label}>
                  拜访时间：{visit.visitDate}
                </Text>
              </View>
            </View>
            <View style={[styles.line, styles.below]}>
              <Text style={text.label}>电话号码：</Text>
              <Text selectable style={[text.body, styles.grows]}>
                {inGroups(visit.phoneManager)}
              </Text>
              <CallButton phone={visit.phoneManager} />
            </View>
          </View>
          <View style={[basestyle.card, styles.card]}>
            <Text style={text.heading}>拜访目的</Text>
            <Text selectable style={text.body}>
              {visit.visitPurpose}
            </Text>
          </View>
          <View style={[basestyle.card, styles.card]}>
            <View style={styles.line}>
              <Text style={text.heading}>客户满意度</Text>
              <StarRating
                data={visit}
                starLevel={starLevel}
                selectBack={(level) => this.ratings.edit(visit, { starLevel: level })}
              />
              <Text style={text.label}>{`( ${starLevel ?? 0} 星 )`}</Text>
            </View>
            <View style={styles.below}>
              <Text style={text.heading}>客户意见/建议</Text>
              {isFinished(visit) ? (
                <Text selectable style={text.body}>
                  {feedbackCustomer}
                </Text>
              ) : (
                <OpinionInput
                  value={feedbackCustomer}
                  onChange={(opinion) => this.ratings.edit(visit, { feedbackCustomer: opinion })}
                />
              )}
            </View>
          </View>
        </ScrollView>
        {visit.finished === '未完成' && (
          <ContractSubmitButton buttonText="确认提交" onPress={() => void this.submit(visit)} />
        )}
      </>
    );
  }

  protected override renderContent() {
    // The changes are laid over the record at each drawing, so an edit shows up without loading
    // anything.
    return this.renderLoadable(this.record, (visit) => this.renderVisit(this.ratings.edited(visit)));
  }
}

const styles = StyleSheet.create({
  page: { gap: 10, paddingVertical: 10 },
  card: { gap: 8, padding: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grows: { flex: 1, gap: 4 },
  below: { gap: 6, paddingTop: 10, borderTopWidth: 1, borderColor: colours.rule },
});
