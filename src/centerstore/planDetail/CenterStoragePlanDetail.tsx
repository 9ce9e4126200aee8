import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { pending, success } from '@/base/outcome';
import { tokenInPath } from '@/kit/Api';
import { basestyle } from '@/ui/basestyle';
import { Fields } from '@/ui/Fields';
import { AttachmentPicker } from '@/ui/media/AttachmentPicker';
import type { NavBarProps } from '@/ui/NavBar';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { shownFiles } from '../plans/planFiles';
import { CenterStorageProductList } from '../products/CenterStorageProductList';
import { ProductSelection } from '../products/ProductSelection';
import type { CenterDemandPlan, PlanFile, PlanListParams } from '../records';
import { ChangeLog } from './ChangeLog';
import { PlanProgress } from './PlanProgress';

export interface PlanDetailParams extends PlanListParams {
  rowData: CenterDemandPlan;
}

interface PlanDetail {
  plan: CenterDemandPlan;
  tickets: PlanFile[];
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.card}>
    <Text style={text.heading}>{title}</Text>
    {children}
  </View>
);

/** A demand plan with its papers, how far it has come, and what was changed. */
export class CenterStoragePlanDetail extends Screen<PlanDetailParams> {
  protected override backend = 'stores' as const;
  private readonly products = this.uses(new ProductSelection().begin(this.params.rowData.product || []));

  private readonly detail = this.loads(
    () =>
      pending<PlanDetail>(async () => {
        const { rowData } = this.params;
        const plans = await this.api.get<CenterDemandPlan[] | null>(
          'getplandetail_url',
          { id: rowData.id },
          tokenInPath,
        );
        if (!plans.ok) return plans;
        const plan = { ...rowData, ...plans.data?.[0] };
        return success({ plan, tickets: await this.getTickets(plan) });
      }),
    { later: true },
  );

  protected override opened() {
    void this.busy.during(this.detail.reload());
  }

  /** What was uploaded for the plan elsewhere. Without it the plan shows as well. */
  private async getTickets({ planno }: CenterDemandPlan) {
    if (!planno) return [];
    const page = { page: 1, pageSize: 1, planno, startDate: '2000' };
    const reply = await this.api.get<{ list?: { fileList?: PlanFile[] }[] } | null>(
      'getplanattachmentslist',
      page,
    );
    if (reply.ok) return reply.data?.list?.[0]?.fileList || [];
    this.tell(reply.text);
    return [];
  }

  /** What the list knew, until the server tells more. */
  private get plan() {
    return this.detail.data?.plan ?? this.params.rowData;
  }

  protected override navBar(): NavBarProps {
    return { title: this.plan.planno || '详情', selectable: true };
  }

  private renderPlan = () => {
    const { plan } = this;
    const { tickets = [] } = this.detail.data ?? {};
    const files = shownFiles([...(plan.files || []), ...tickets], this.endpoints?.viewfile);
    return (
      <View style={styles.head}>
        <View style={styles.card}>
          <Fields
            empty=""
            fields={[
              ['计划单号', plan.planno],
              ['申请人', plan.create_byname],
              ['联系电话', plan.create_phone],
              ['发货总数', plan.total_num],
              ['发货方式', plan.delivery_mode],
              ['备注', plan.remark],
            ]}
          />
        </View>
        {files.length > 0 && (
          <Section title="单据">
            <AttachmentPicker
              disabled
              imageArray={files}
              fileNameLable="originalFilename"
              width={screenWidth - 44}
            />
          </Section>
        )}
        {plan.progress?.length ? (
          <Section title="进度">
            <PlanProgress steps={plan.progress} />
          </Section>
        ) : null}
        <Section title="修改记录">
          {this.renderLoadable(this.detail, () => (
            <ChangeLog log={plan.log || []} />
          ))}
        </Section>
      </View>
    );
  };

  protected override renderContent() {
    return (
      <CenterStorageProductList disable isDetail products={this.products} renderHeader={this.renderPlan} />
    );
  }
}

const styles = StyleSheet.create({
  head: { marginBottom: 10 },
  card: { ...basestyle.card, gap: 8, marginTop: 10, padding: 12 },
});
