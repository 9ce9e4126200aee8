import { Component, createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { IconFont } from '@/ui/IconFont';
import { Tick } from '@/ui/marks/Tick';
import { Touch } from '@/ui/press/Touch';
import { IDListRow } from '@/ui/rows/IDListRow';
import type { OrderRouteTable } from '../records';
import { CustomerSelectModal, type Customer } from './CustomerSelectModal';

interface OrderingPartyProps {
  urls: OrderRouteTable;
  /** 0 = the office, 1 = a customer. */
  party: 0 | 1;
  phone: string;
  /** The phone that the options on the page are for. */
  usedPhone: string;
  onParty(party: 0 | 1): void;
  onPhone(phone: string): void;
  /** A customer was picked, or his phone typed and applied. */
  onSelOne(customer: Customer): void;
}

const parties = ['给办事处下单', '给客户下单'];

/** For whom the staff orders: for its office, or for a customer, who is known by his phone. */
export class OrderingParty extends Component<OrderingPartyProps, { isListShown: boolean }> {
  override state = { isListShown: false };
  private readonly customers = createRef<CustomerSelectModal>();

  private typed = (text: string) => {
    const phone = text.trim();
    this.props.onPhone(phone);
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
    const { phone, usedPhone, onSelOne } = this.props;
    const isTyped = this.state.isListShown && phone !== usedPhone;
    this.customers.current?.toggle(phone);
    if (isTyped) onSelOne({ mobilephone: phone });
  };

  private renderPhone() {
    const { urls, phone } = this.props;
    const { isListShown } = this.state;
    return (
      <>
        <IDListRow
          isMust
          title="客户电话"
          showType="input"
          content={phone}
          value={phone}
          placeholder="必填"
          keyboardType="numeric"
          maxLength={11}
          returnKeyType="search"
          onChangeText={this.typed}
          onFocus={() => this.customers.current?.show(phone)}
          onSubmitEditing={this.searched}
          renderRightIcon={() => (
            <View style={styles.icons}>
              {isListShown && (
                <Touch aria-label="查询客户" onPress={this.searched} style={styles.icon}>
                  <IconFont name="sousuo1" size={Size(18)} color="#58A0FF" />
                </Touch>
              )}
              <Touch aria-label="客户列表" onPress={this.toogleCustomer} style={styles.icon}>
                <IconFont name="drop-down" size={Size(18)} color="#999" />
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
      <View>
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
  parties: { flexDirection: 'row', marginBottom: 1, backgroundColor: '#fff' },
  party: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6, height: 44, paddingHorizontal: 10 },
  title: { color: '#333', fontSize: Size(14) },
  phone: { paddingRight: 0 },
  icons: { flexDirection: 'row' },
  icon: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
});
