import type { ActionSteps } from '@/kit/Actions';
import type { Api } from '@/kit/Api';
import type { VisitRatings, VisitRecord } from './visit';

const missingIn = ({ starLevel, feedbackCustomer }: VisitRecord) =>
  (!Number(starLevel) && '请选择客户满意度') || (!String(feedbackCustomer ?? '').trim() && '请填写意见/建议');

/** Sends rated visits, all of them or none; `then` brings what the service makes of them. */
export const sendRatings = (
  api: Api,
  ratings: VisitRatings,
  then: () => unknown,
): ActionSteps<VisitRecord[], unknown> => ({
  check: (visits) => visits.map(missingIn).find(Boolean),
  send: (visits) =>
    api.post(
      'addSuggest',
      visits.map(({ userInfo, ...visit }) => visit),
    ),
  done: '提交成功',
  failed: (text) => `提交失败:${text}`,
  then: (_, visits) => {
    ratings.markSent(visits);
    return then();
  },
});
