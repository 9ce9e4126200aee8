import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';
import { basestyle } from '@/ui/basestyle';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { CardLine, CardRule } from '../kit/BaseCard';
import { CustomerPage } from '../kit/CustomerPage';
import { LinkRow } from '../kit/LinkRow';
import type { CustomerRecord, Id } from '../records';

export interface NewCustomerDetailsParams {
  urls?: Urls;
  defaultData: CustomerRecord;
  customerId?: string;
  /** Goes with the sections that are saved from here. */
  auditStatus?: Id;
  /** Something of the customer was saved. */
  callback?(): void;
}

type Section = 'storeId' | 'businessId';

interface SavedSection {
  id?: string;
}

interface FigureLink {
  name: string;
  label: 'NewBalanceDetail' | 'businessTripList' | 'StockInBanlance' | 'tableCenter';
  shown: boolean;
}

/** A customer as the list has him, with the ways to his sections, figures and reports. */
export class NewCustomerDetails extends Screen<NewCustomerDetailsParams, Record<Section, string>> {
  override title = '客户详情';
  override state = {
    storeId: this.params.defaultData.storeId ?? '',
    businessId: this.params.defaultData.businessId ?? '',
  };
  /** A section may have been stored, and nobody here knows under which id. */
  private isOld = false;

  protected override opened() {
    this.listen('outdated', (reason) => (this.isOld ||= reason === 'unanswered'));
  }

  /** Filled in from here it would be stored twice. The list behind has the newest record. */
  protected override shown() {
    if (this.isOld) this.back();
  }

  private saved = (section: Section) => (reply: SavedSection | null) => {
    this.isOld = !reply?.id && !this.state[section];
    if (reply?.id) this.setState({ ...this.state, [section]: reply.id });
    this.params.callback?.();
  };

  private sectionParams(section: Section) {
    const { urls = {}, customerId, auditStatus } = this.params;
    return { urls, customerId, auditStatus, id: this.state[section], callback: this.saved(section) };
  }

  private openStore = () => {
    const params = this.sectionParams('storeId');
    if (params.id) this.push('marketInfoView', params);
    else this.push('NewMarketInfo', params);
  };

  private openBusiness = () =>
    this.push('NewBusinessInfo', {
      ...this.sectionParams('businessId'),
      customerName: this.params.defaultData.customerName,
    });

  /** Without his number or his phone these would show everybody's. */
  private get links() {
    const { customerNo, telephone, balanceAuthority } = this.params.defaultData;
    const links: FigureLink[] = [
      {
        name: '余额明细',
        label: 'NewBalanceDetail',
        shown: String(balanceAuthority) === '1' && isDataValid(telephone),
      },
      { name: '业务出差管理', label: 'businessTripList', shown: isDataValid(customerNo) },
      { name: '入库结存', label: 'StockInBanlance', shown: isDataValid(customerNo) },
      { name: '客户报表中心', label: 'tableCenter', shown: isDataValid(customerNo) },
    ];
    return links.filter(({ shown }) => shown);
  }

  private goPage(route: FigureLink['label']) {
    const { customerName, customerNo, handler, telephone } = this.params.defaultData;
    this.push(route, {
      customer: customerName,
      customerNo,
      handler,
      fromCus: true,
      phone: telephone,
    });
  }

  /** The page brings its own. */
  protected override renderNavBar() {
    return null;
  }

  protected override renderContent() {
    const customer = this.params.defaultData;
    const { province, city, county, addressDetail } = customer;
    const { storeId, businessId } = this.state;
    return (
      <CustomerPage
        title={this.title}
        goBack={this.leave}
        face={{
          name: customer.customerName,
          mark: customer.administrativeClassify,
          address: [province, city, county, addressDetail],
          kinds: [customer.natureName, customer.typeName],
          level: customer.levelName,
        }}
        contacts={{
          dept: customer.deptName,
          region: customer.economicRegion,
          handler: customer.handler,
          phones: Array.isArray(customer.telephoneList) ? customer.telephoneList : [],
        }}
        moreContacts={
          <>
            <CardRule />
            <CardLine icon="weixin">
              <Text selectable style={text.value}>
                微信号：{customer.wechatId}
              </Text>
            </CardLine>
          </>
        }
      >
        <Relations customer={customer} />
        <LinkRow title={`${storeId ? '' : '完善'}门市库房信息`} onPress={this.openStore} />
        <LinkRow title={`${businessId ? '' : '完善'}经营概况信息`} onPress={this.openBusiness} />
        {this.links.map(({ name, label }) => (
          <LinkRow key={label} title={name} onPress={() => this.goPage(label)} />
        ))}
      </CustomerPage>
    );
  }
}

/** How the customer does business with the maker. */
const Relations = ({ customer }: { customer: CustomerRecord }) => {
  const { storeNameList, storeName } = customer;
  const relations = [
    ['经营场所', customer.businessPremises],
    ['经营主体', customer.businessEntity],
    ['主营品牌', customer.storeBrand],
    ['合作建立类型', customer.cooperationType],
    ['合作建立方式', customer.cooperationMethod],
    // A record may hold a single text in place of a list.
    ['次客户信息', [storeNameList ?? []].flat().join('、') || storeName],
  ];
  return (
    <View style={styles.relations}>
      {relations.map(([title, value]) => (
        <View key={title} style={styles.relation}>
          <Text style={text.label}>{title}</Text>
          <Text style={text.body}>{value}</Text>
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  relations: { ...basestyle.card, flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, padding: 14 },
  relation: { width: '50%', gap: 4, paddingRight: 8 },
});
