import { isDataValid } from '@/base/isDataValid';
import { CustomerPage } from '../kit/CustomerPage';
import { LinkRow } from '../kit/LinkRow';
import { fileSections } from './completion';
import { FileScreen, isEmptySection } from './FileScreen';
import { BusinessOverview } from './BusinessOverview';
import { StoreOverview } from './StoreOverview';
import { VisitTimeline } from './VisitTimeline';

const [market, business, relation] = fileSections;

/** A customer with his file, and the ways to his figures and reports. */
export class NewCusDetails extends FileScreen {
  override title = '客户详情';
  protected override fromPage = 'newCusDetails';

  private get customer() {
    return this.details.data?.base_info ?? {};
  }

  /** Without his number the reports would be everybody's. */
  private get links() {
    return [
      { name: '余额明细', label: 'customerBalanceDetail', pageType: '' },
      { name: '年度销售额趋势', label: 'customerTrendChart', pageType: 'salesTrend' },
      { name: '利润走势', label: 'customerTrendChart', pageType: 'profitTrend' },
      ...(isDataValid(this.customer.customerNo)
        ? [{ name: '客户报表中心', label: 'tableCenter', pageType: '' }]
        : []),
    ];
  }

  private goOtherPage(route: string, mark: string) {
    const { urls, customerId, defaultData } = this.params;
    const { customerNo, customerName, phoneList, handler } = this.customer;
    this.openModule(route, {
      urls,
      fromPage: this.fromPage,
      defaultData: { ...defaultData, id: customerId },
      customerNo,
      customer: customerName,
      phone: phoneList?.join(','),
      handler,
      mark,
    });
  }

  /** The page brings its own. */
  protected override renderNavBar() {
    return null;
  }

  protected override renderContent() {
    const { customer } = this;
    const { province, city, county, addressDetail } = customer;
    return (
      <CustomerPage
        title={this.title}
        goBack={this.leave}
        face={{
          name: customer.customerName,
          avatar: this.details.data?.pictureList?.[0],
          address: [province, city, county, addressDetail],
          kinds: [customer.customerNatureName, customer.customerTypeName],
          level: customer.customerLevelName,
        }}
        contacts={{
          dept: customer.customerDeptName,
          region: customer.economicCircle,
          handler: customer.handler,
          phones: customer.phoneList ?? [],
        }}
      >
        {this.renderLoadable(this.details, () => this.renderFile())}
      </CustomerPage>
    );
  }

  private renderFile() {
    const { market_info, business_info, relation_list } = this.details.data!;
    const [editStore, editBusiness, editVisits] = [market, business, relation].map(
      (section) => () => this.openSection(section),
    );
    return (
      <>
        {isEmptySection(market_info) ? (
          <LinkRow title={`完善${market.title}`} onPress={editStore!} />
        ) : (
          <StoreOverview store={market_info!} onEdit={editStore!} />
        )}
        {isEmptySection(business_info) ? (
          <LinkRow title={`完善${business.title}`} onPress={editBusiness!} />
        ) : (
          <BusinessOverview
            business={business_info!}
            pictureBase={this.params.urls.imageHeadUrl}
            onEdit={editBusiness!}
          />
        )}
        {relation_list?.length ? (
          <VisitTimeline visits={relation_list} onEdit={editVisits!} />
        ) : (
          <LinkRow title={`完善${relation.title}`} onPress={editVisits!} />
        )}
        {this.links.map(({ name, label, pageType }) => (
          <LinkRow key={name} title={name} onPress={() => this.goOtherPage(label, pageType)} />
        ))}
      </>
    );
  }
}
