import { StyleSheet, Text, View } from 'react-native';
import type { Urls } from '@/base/records';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import { BaseSelModal } from '../kit/BaseSelModal';
import type { PlanCustomer } from '../records';

interface CustomerPickersProps {
  /** Behind the title, where there are several. */
  number: number | '';
  customer: PlanCustomer;
  urls?: Urls;
  disabled: boolean;
  onCustomer(customer: PlanCustomer): void;
  onSecondCustomer(secondCustomer: string): void;
  /** The user has to wait for the second customers, one of which may choose itself. */
  onLoading(loading: boolean): void;
}

const look = (isFixed: boolean) => ({
  rightIcon: { name: 'sanjiaoxingxia' as const, style: styles.icon },
  textStyle: { fontSize: text.body.fontSize },
  ContextMenuStyle: styles.menu,
  style: [styles.field, isFixed && styles.fixed],
});

/** A customer of a plan, and for whom he orders. */
export const CustomerPickers = ({
  number,
  customer,
  urls,
  disabled,
  onCustomer,
  onSecondCustomer,
  onLoading,
}: CustomerPickersProps) => {
  const { id, customerName, secondCustomer } = customer;
  const hasId = isDataValid(id);
  return (
    <>
      <View style={styles.row}>
        <Text style={styles.title}>{`客\u2003户${number}`}</Text>
        <BaseSelModal
          url={urls?.dropdownCustome}
          retDataKey={{ list: 'list' }}
          label="customerName"
          valueLabel="id"
          currentValue={customer}
          placeholder="请选择客户"
          onSelect={onCustomer}
          disabled={disabled}
          {...look(disabled)}
        />
      </View>
      <View style={styles.row}>
        <Text style={styles.title}>次客户</Text>
        <BaseSelModal
          url={urls?.dropDownSecondCustomer}
          queryParams={[id]}
          noPageParam
          label="secondCustomer"
          currentValue={secondCustomer}
          // What the plan has already is not changed by itself.
          initFirstValue={!secondCustomer}
          placeholder="次客户(非必选)"
          disablePlaceholder={isDataValid(customerName) ? ' ' : '请先选择客户'}
          onSelect={(option: PlanCustomer) => onSecondCustomer(option.secondCustomer ?? '')}
          changeLoadingCallback={onLoading}
          disabled={disabled || !hasId}
          {...look(disabled || !hasId)}
        />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 51,
    paddingHorizontal: 10,
    borderBottomWidth: 1,
    borderBottomColor: colours.tint,
    backgroundColor: colours.white,
  },
  title: { ...text.body, minWidth: 72, color: colours.label },
  field: { flex: 1, justifyContent: 'flex-end' },
  // The values of the rows below leave room for an arrow.
  fixed: { paddingRight: 28 },
  icon: { width: 24, textAlign: 'center' },
  menu: { width: '60%' },
});
