import { timeBefore } from '../clock.ts';
import type { Call } from '../call.ts';
import { records } from '../records.ts';
import { pageOf, refuse, type Answer } from '../service.ts';
import type { World } from '../world.ts';

type Row = Record<string, unknown>;

/** Where a record has what all of them have. */
interface Fields {
  id: string;
  applicant: string;
  appliedAt: string;
  reviewer: string;
  reviewedAt: string;
}

const stateTexts = ['待审核', '已通过', '未通过'];

/** When something happened so many days ago, to the minute. */
export const minuteOn = (daysAgo: number) => timeBefore(daysAgo * 24 * 60).slice(0, 16);

export const inState = (state: number) => ({ state, stateText: stateTexts[state] });

/** Records that one applies for, another reviews and a third gets a copy of: each has a list of his own. */
export function reviews(
  world: World,
  name: string,
  seed: () => Row[],
  fields: Fields,
  /** What the service adds to what was sent. */
  complete: (sent: any) => Row,
) {
  const rows = records<Row>(world, name, seed, { key: fields.id });

  const listOf =
    (person: string): Answer =>
    (call) =>
      pageOf(
        rows.all(call).filter((row) => row[person] === call.person?.name),
        call,
      );

  const whileWaiting =
    (change: Answer): Answer =>
    (call) =>
      rows.named(call).some(({ state }) => String(state) !== '0') ? refuse('该记录已审核') : change(call);

  const completed = ({ body }: Call) => ({ ...body.data, ...complete(body.data) });

  return {
    myList: listOf(fields.applicant),
    checkList: listOf(fields.reviewer),
    observerList: listOf('ccFinanceUser'),
    detail: rows.detail,
    add: ((call) =>
      rows.add(call, {
        ...completed(call),
        ...inState(0),
        [fields.applicant]: call.person?.name,
        [fields.appliedAt]: minuteOn(0),
      })) as Answer,
    update: whileWaiting(rows.change(completed)),
    check: whileWaiting(
      rows.change(({ body: { data } }) => {
        const remark = data.reply ?? data.standardCheckRemark;
        return {
          ...inState(data.state),
          reply: remark,
          standardCheckRemark: remark,
          [fields.reviewedAt]: minuteOn(0),
        };
      }),
    ),
  };
}
