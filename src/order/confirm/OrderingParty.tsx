import { Component, createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { typedMobile } from '@/ui/form/numbers';
import { IconFont } from '@/ui/IconFont';
import { Tick } from '@/ui/marks/Tick';
import { Touch } from '@/ui/press/Touch';
import { IDListRow } from '@/ui/rows/IDListRow';
import { text } from '@/ui/text';
import type { OrderRouteTable } from '../records';
import { CustomerSelectModal, type Customer } from './CustomerSelectModal';
import { keepsFocus } from './keepsFocus';

interface OrderingPartyProps {
  urls: OrderRouteTable;
  /** 0 = the office, 1 = a customer. */
  party: 0 | 1;
  phone: string;
  onParty(party: 0 | 1): void;
  onPhone(phone: string): void;
  /** The phone was left for anything but the list of customers. */
  onLeavePhone(): void;
  onSelOne(customer: Customer): void;
}

const parties = ['给办事处下单', '给客户下单'];

/** For whom the staff orders: for its office, or for a customer, who is known by his phone. */
export class OrderingParty extends Component<OrderingPartyProps, { isListShown: boolean }> {
  override state = { isListShown: false };
  private readonly customers = createRef<CustomerSelectModal>();

  private typed = (text: string) => {
    const phone = typedMobile(text, this.props.phone).trim();
    this.props.onPhone(phone);
    // After a customer was picked the list is closed, while the field may still have the focus.
    this.customers.current?.show(phone);
    this.customers.current?.filter(phone);
  };

  private searched = () => {
    const { phone } = this.props;
    if (phone) this.customers.current?.search(phone);
  };

  private picked = (customer: Customer) => {
    this.customers.current?.close();
    this.props.onSelOne(customer);
  };

  private toogleCustomer = () => {
    const { phone, onLeavePhone } = this.props;
    this.customers.current?.toggle(phone);
    if (this.state.isListShown) onLeavePhone();
  };

  private leave = () => {
    this.customers.current?.close();
    this.props.onLeavePhone();
  };

  private renderPhone() {
    const { urls, phone } = this.props;
    const { isListShown } = this.state;
    return (
      <>
        <IDListRow
          isMust
          title="客户电话"
          titleStyle={styles.label}
          showType="input"
          content={phone}
          value={phone}
          placeholder="必填"
          keyboardType="numeric"
          returnKeyType="search"
          onChangeText={this.typed}
          onFocus={() => this.customers.current?.show(phone)}
          onSubmitEditing={this.searched}
          blurOnSubmit={false}
          onBlur={this.leave}
          renderRightIcon={() => (
            <View {...keepsFocus} style={styles.icons}>
              {isListShown && (
                <Touch aria-label="查询客户" onPress={this.searched} style={styles.icon}>
                  <IconFont name="sousuo1" size={Size(18)} color={colours.blue} />
                </Touch>
              )}
              <Touch aria-label="客户列表" onPress={this.toogleCustomer} style={styles.icon}>
                <IconFont name="drop-down" size={Size(18)} color={colours.faint} />
              </Touch>
            </View>
          )}
          style={styles.phone}
        />
        <CustomerSelectModal
          ref={this.customers}
          urls={urls}
          onSelOne={this.picked}
          onToggle={(isListShown) => this.setState({ isListShown })}
        />
      </>
    );
  }

  override render() {
    const { party, onParty } = this.props;
    return (
      <View style={styles.page}>
        <View style={styles.parties}>
          {parties.map((title, index) => (
            <Touch
              key={title}
              role="radio"
              aria-checked={index === party}
              onPress={() => onParty(index as 0 | 1)}
              style={styles.party}
            >
              <Tick isOn={index === party} size={Size(18)} emptyColor="#666666" />
              <Text style={styles.title}>{title}</Text>
            </Touch>
          ))}
        </View>
        {party === 1 && this.renderPhone()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { marginTop: 10 },
  parties: { flexDirection: 'row', marginBottom: 1, backgroundColor: colours.white },
  party: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6, height: 44, paddingHorizontal: 10 },
  title: text.body,
  label: { color: colours.label },
  phone: { paddingRight: 0 },
  icons: { flexDirection: 'row' },
  icon: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
});
