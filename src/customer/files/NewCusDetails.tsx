import type { ReactNode } from 'react';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { CustomerPage } from '../kit/CustomerPage';
import { LinkRow } from '../kit/LinkRow';
import { BusinessOverview } from './BusinessOverview';
import { fileSections, type FileSection } from './completion';
import { FileScreen } from './FileScreen';
import type { SectionWay } from './SectionCard';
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
      phone: listOf(phoneList).join(','),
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
          phones: listOf(customer.phoneList),
        }}
      >
        {this.renderLoadable(this.details, () => this.renderFile())}
      </CustomerPage>
    );
  }

  /** What there is of a section; where it is still empty, the way to fill it in. */
  private renderSection<Data extends object>(
    section: FileSection,
    data: Data | null | undefined,
    draw: (data: Data, way: SectionWay) => ReactNode,
  ) {
    const { title } = section;
    const onEdit = () => this.openSection(section);
    if (!data || !Object.keys(data).length) return <LinkRow title={`完善${title}`} onPress={onEdit} />;
    return draw(data, { title, onEdit });
  }

  private renderFile() {
    const { market_info, business_info, relation_list } = this.details.data!;
    const { imageHeadUrl } = this.params.urls;
    return (
      <>
        {this.renderSection(market, market_info, (store, way) => (
          <StoreOverview store={store} {...way} />
        ))}
        {this.renderSection(business, business_info, (overview, way) => (
          <BusinessOverview business={overview} pictureBase={imageHeadUrl} {...way} />
        ))}
        {this.renderSection(relation, relation_list, (visits, way) => (
          <VisitTimeline visits={visits} {...way} />
        ))}
        {this.links.map(({ name, label, pageType }) => (
          <LinkRow key={name} title={name} onPress={() => this.goOtherPage(label, pageType)} />
        ))}
      </>
    );
  }
}
