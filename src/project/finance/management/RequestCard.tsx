import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';
import { splitTime } from '@/base/tools/dateTexts';
import { basestyle } from '@/ui/basestyle';
import { Fields } from '@/ui/Fields';
import { text } from '@/ui/text';
import { AllowedButton } from '../AllowedButton';
import { ProgressLine } from './ProgressLine';
import { isNew, requestActions, type PaymentRequestRecord, type RequestAction } from './request';

interface RequestCardProps {
  request: PaymentRequestRecord;
  urls?: Urls;
  onAction(action: RequestAction): void;
}

const Head = ({ request }: Pick<RequestCardProps, 'request'>) => (
  <View style={styles.head}>
    <Text style={basestyle.dynamicText}>{request.state_name}</Text>
    <Text style={styles.name}>{request.request_name}</Text>
    {isNew(request) && <Text style={text.price}>￥{request.price}</Text>}
  </View>
);

export const RequestCard = ({ request, urls, onAction }: RequestCardProps) => {
  if (isNew(request)) {
    return (
      <View style={styles.card}>
        <Head request={request} />
        <Fields
          columns={2}
          fields={[
            ['请款日期', splitTime(request.request_date)],
            ['请款人员', request.request_user],
            ['备注', request.remark],
          ]}
        />
      </View>
    );
  }
  const actions = (Object.keys(requestActions) as RequestAction[]).filter((action) =>
    isDataValid(urls?.[requestActions[action].endpoint]),
  );
  return (
    <View style={styles.card}>
      <Head request={request} />
      <Fields
        columns={2}
        fields={[
          ['资料编号', request.data_num],
          ['发放日期', splitTime(request.data_give_date)],
          ['审定金额', request.checked_price],
          ['审批日期', splitTime(request.check_date)],
          ['发票提交日期', splitTime(request.submit_date)],
          ['回款日期', splitTime(request.return_date)],
        ]}
      />
      <ProgressLine {...request} />
      {actions.length > 0 && (
        <View style={styles.buttons}>
          {actions.map((action) => (
            <AllowedButton
              key={action}
              text={requestActions[action].title}
              allowed={requestActions[action].mayRun(request)}
              onPress={() => onAction(action)}
            />
          ))}
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 8, marginBottom: 10, padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { ...text.heading, flex: 1 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 10 },
});
