import { isDataValid } from '@/base/isDataValid';
import type { ActionHost } from '@/kit/Actions';
import { tokenInQuery } from '@/kit/Api';
import { openOnTop } from '@/ui/overlay/openOnTop';
import type { PlanDifference, StockTypeSelection } from '../types';
import { ScanDifferenceModal } from './ScanDifferenceModal';
import { submissions } from './submissions';

const askToGoOn = (difference: PlanDifference) =>
  openOnTop<boolean>((answer) => (
    <ScanDifferenceModal
      ref={(modal) =>
        modal?.open(
          difference,
          () => answer(true),
          () => answer(false),
        )
      }
    />
  )).answer;

/**
 * Whether goods may be booked: they have no shipping plan, or are what it asks for, or the user wants them booked
 * nevertheless. `body` is what will be posted.
 */
export async function fitsPlan({ busy, ask }: ActionHost, body: StockTypeSelection, differenceUrl = '') {
  if (!isDataValid(body.planNumber) || !differenceUrl) return true;
  busy.show('提交中...');
  const reply = await submissions.post<PlanDifference | null>(differenceUrl, body, tokenInQuery);
  busy.clear();
  if (!reply.ok) return ask('该计划单差异鉴定失败，是否仍然提交数据！');
  return String(reply.data?.isDiff) !== '1' || Boolean(await askToGoOn(reply.data!));
}
