import { ScrollView } from 'react-native';
import { NumberToChinese } from '@/base/tools/chineseNumbers';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import type { Field } from '@/ui/Fields';
import type { SporadicCaseRow } from '../cases/records';
import type { SporadicDetailParams } from '../params';
import { CaseCard } from './CaseCard';
import { CaseDetailScreen } from './CaseDetailScreen';
import { CaseEvidence } from './CaseEvidence';
import { CaseOrders } from './CaseOrders';
import { getShowProblem } from './getShowProblem';

/** Its orders stand in the first entry of a list. */
const renderOrders = (orders: SporadicCaseRow['problemAndOrder']) =>
  orders?.length ? <CaseOrders lines={listOf(orders[0]?.order_info)} /> : null;

/** 0 stands for none. */
const known = (value?: number | string) => (Number(value) === 0 ? '' : value);

/** A sporadic case as its list has it. */
export class SporadicCaseDetailPage extends CaseDetailScreen<SporadicDetailParams> {
  private readonly row: Partial<SporadicCaseRow> = this.params.rowData ?? {};

  private get declaration(): Field[] {
    const { applyId, createDate, applyUser } = this.row;
    return [
      ['编号', applyId],
      ['日期', createDate],
      ['申报人', applyUser],
    ];
  }

  private renderProblem() {
    const { row } = this;
    const address = [row.projectAddressProvince, row.projectAddressCity, row.projectAddressCounty];
    return (
      <CaseCard
        fields={[
          ['项目地址', address.join('')],
          ['详细地址', row.projectAddressDetail],
          ['申报数量(樘)', row.applyCount],
          ['订单总数(樘)', row.orderAmount],
          ['质量问题', getShowProblem(row.classInfo)],
          ['质量问题描述', row.footnote || '无'],
          ['期望解决办法', row.handleRemark],
          row.handleRemarkOther && ['其他方式', row.handleRemarkOther],
        ]}
      >
        {renderOrders(row.problemAndOrder)}
        <CaseEvidence images={row.images} videos={row.videos} downLoadVideo={this.downLoadVideo} />
      </CaseCard>
    );
  }

  private renderFeedbacks() {
    return listOf(this.row.second).map((feedback, index) => (
      <CaseCard
        key={index}
        title={`${NumberToChinese(index + 2)}次反馈`}
        fields={[...this.declaration, ['申报数量(樘)', feedback.second_apply_count]]}
      >
        <CaseEvidence
          images={feedback.second_images}
          videos={feedback.second_videos}
          downLoadVideo={this.downLoadVideo}
        />
        {renderOrders(feedback.second_order_info)}
      </CaseCard>
    ));
  }

  private renderReviews() {
    const { row } = this;
    const { evaluateAttitude, sellingExpenses, salesFinanceCheckData } = row;
    const isRated = ![0, '0', ''].includes(evaluateAttitude!);
    return (
      <>
        <CaseCard title="业务经理审核" empty="-" fields={[['处理意见', row.handleCheckResult]]} />
        <CaseCard
          title="客户验收和评价"
          empty="-"
          fields={[
            ['申请人验收', isRated ? row.checkBeforeAcceptance : ''],
            ['服务态度', known(evaluateAttitude)],
            ['维修质量', known(row.evaluateQuality)],
            ['维修速度', known(row.evaluateSpeed)],
            ['其他', row.evaluateOtherText],
          ]}
        />
        {this.params.isShowFee && (
          <>
            <CaseCard
              title="业务经理填制费用"
              empty="-"
              fields={[
                ['销售承担费用', known(sellingExpenses)],
                ['质量问题复核', getShowProblem(row.problemAndOrderReview)],
              ]}
            />
            <CaseCard
              title="销售财务审核费用"
              empty="-"
              fields={[
                ['审核意见', salesFinanceCheckData?.result],
                ['费用承担方式', salesFinanceCheckData?.costBearingMethod],
                ['备注', salesFinanceCheckData?.checkRemark],
              ]}
            />
          </>
        )}
      </>
    );
  }

  protected override renderContent() {
    return (
      <ScrollView contentContainerStyle={basestyle.bottomPadding}>
        <CaseCard title={this.row.second?.length ? '一次反馈' : undefined} fields={this.declaration} />
        {this.renderProblem()}
        {this.renderFeedbacks()}
        {this.renderReviews()}
      </ScrollView>
    );
  }
}
