import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';
import { splitTime } from '@/base/tools/dateTexts';
import { Fields, type Field } from '@/ui/Fields';
import { stateColours } from '@/ui/stateColours';
import { AllowedButton } from '../../kit/AllowedButton';
import { MoneyCard } from '../MoneyCard';
import { ProgressLine } from './ProgressLine';
import { isNew, isThrough, requestActions, type PaymentRequestRecord, type RequestAction } from './request';

interface RequestCardProps {
  request: PaymentRequestRecord;
  urls?: Urls;
  onAction(action: RequestAction): void;
}

const newFields = (request: PaymentRequestRecord): Field[] => [
  ['请款日期', splitTime(request.request_date)],
  ['请款人员', request.request_user],
  ['备注', request.remark],
];

const fieldsOf = (request: PaymentRequestRecord): Field[] => [
  ['资料编号', request.data_num],
  ['发放日期', splitTime(request.data_give_date)],
  ['审定金额', request.checked_price],
  ['审批日期', splitTime(request.check_date)],
  ['发票提交日期', splitTime(request.submit_date)],
  ['回款日期', splitTime(request.return_date)],
];

export const RequestCard = ({ request, urls, onAction }: RequestCardProps) => {
  const { state_name, request_name, price } = request;
  const color = stateColours[isThrough(request) ? 'passed' : 'waiting'];
  if (isNew(request)) {
    return (
      <MoneyCard state={state_name} color={color} title={request_name} price={price ?? ''}>
        <Fields columns={2} fields={newFields(request)} />
      </MoneyCard>
    );
  }
  const actions = (Object.keys(requestActions) as RequestAction[]).filter((action) =>
    isDataValid(urls?.[requestActions[action].endpoint]),
  );
  return (
    <MoneyCard
      state={state_name}
      color={color}
      title={request_name}
      buttons={actions.map((action) => (
        <AllowedButton
          key={action}
          text={requestActions[action].title}
          allowed={requestActions[action].mayRun(request)}
          onPress={() => onAction(action)}
        />
      ))}
    >
      <Fields columns={2} fields={fieldsOf(request)} />
      <ProgressLine {...request} />
    </MoneyCard>
  );
};
