import { StyleSheet, Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';
import { Fields, type Field } from '@/ui/Fields';
import { text } from '@/ui/text';
import { AllowedButton } from '../../kit/AllowedButton';
import { MoneyCard } from '../MoneyCard';
import { isVisa, type VisaRecord, type VisaType } from './visa';

interface VisaRowProps {
  visa: VisaRecord;
  type: VisaType;
  urls?: Urls;
  onOpen(): void;
  onEdit(): void;
  onDelete(): void;
  onCheck(kind: 1 | 2): void;
}

const colourOf = (state?: string | null) =>
  state?.includes('未审核') ? '#3382EE' : state?.includes('已通过') ? '#1ED185' : '#FF9558';

export const VisaRow = ({ visa, type, urls, onOpen, onEdit, onDelete, onCheck }: VisaRowProps) => {
  const { state, matters, money, name, category, opinion } = visa;
  const buttons = [
    { text: '编辑', endpoint: 'updateurl', allowed: visa.eidt, onPress: onEdit },
    { text: '删除', endpoint: 'delurl', allowed: visa.del, onPress: onDelete },
    { text: '风控审核', endpoint: 'fkcheckurl', allowed: visa.fk, onPress: () => onCheck(1) },
    { text: '业务审核', endpoint: 'ywcheckurl', allowed: visa.yw, onPress: () => onCheck(2) },
  ].filter(({ endpoint }) => isDataValid(urls?.[endpoint]));
  const visaMoney = (
    <Text style={styles.money}>
      ￥{money}
      {isDataValid(name) && (
        <Text style={{ color: name!.includes('正') ? '#1ED185' : '#FF5400' }}>【{name}】</Text>
      )}
    </Text>
  );
  const fields: Field[] = isVisa(type)
    ? [['签证金额', visaMoney]]
    : [
        ['金额', `￥${money ?? ''}`],
        ['原因', category],
      ];
  if (isDataValid(opinion)) fields.push(['审核意见', opinion]);
  return (
    <MoneyCard
      state={state}
      color={colourOf(state)}
      title={matters}
      buttons={buttons.map(({ text, allowed, onPress }) => (
        <AllowedButton key={text} text={text} allowed={Boolean(allowed)} onPress={onPress} />
      ))}
      onPress={onOpen}
    >
      <Fields fields={fields} />
    </MoneyCard>
  );
};

const styles = StyleSheet.create({ money: { ...text.value, flexShrink: 1 } });
