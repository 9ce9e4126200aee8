import { ScrollView, Text } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import type { BatchCaseRecord } from '../cases/records';
import type { CaseDetailParams } from '../params';
import { keyProduct, type StoredProblemDetail } from '../problems/problemDetail';
import { doors } from '../service';
import { CaseCard } from './CaseCard';
import { CaseDetailScreen } from './CaseDetailScreen';
import { CaseEvidence } from './CaseEvidence';
import { CaseLog } from './CaseLog';
import type { CaseLogEntry } from './caseLog';
import { CaseOrders } from './CaseOrders';
import { getShowProblem } from './getShowProblem';

interface LoggedCase extends Omit<BatchCaseRecord, 'second_class_info'> {
  /** The older form declared mere texts. */
  second_class_info?: (StoredProblemDetail | string)[] | null;
  log?: CaseLogEntry[] | null;
}

const category = (product?: string | null) => (
  <Text
    selectable
    style={[text.value, product?.includes(keyProduct) && { color: colours.red, fontWeight: '500' }]}
  >
    {product}
  </Text>
);

const renderProblem = (problem: StoredProblemDetail, index: number) => {
  const { appearance_class, product_position, standard_name, order_info } = problem;
  return (
    <CaseCard
      key={index}
      title={`质量问题明细${index + 1}`}
      fields={[
        ['质量问题', [appearance_class, product_position, standard_name].join('-')],
        ['质量问题描述', problem.description || '无'],
        ['产品类别', category(problem.product_type)],
        ['对应问题申报数量', problem.apply_amount],
      ]}
    >
      {order_info?.length ? <CaseOrders lines={order_info} /> : null}
    </CaseCard>
  );
};

/** A batch case with the way that its handling went. */
export class BatchCaseDetailPage extends CaseDetailScreen<CaseDetailParams> {
  protected override backend = doors;
  private readonly detail = this.loads<LoggedCase>(
    () => this.api.get('getDetail', { applyid: this.params.rowData?.apply_id }, { token: { path: 'token' } }),
    { later: true },
  );

  protected override opened() {
    void this.busy.during(this.detail.reload(), '');
  }

  private renderCase(row: LoggedCase) {
    const address = [row.repair_addr_province, row.repair_addr_city, row.repair_addr_county];
    return (
      <ScrollView contentContainerStyle={basestyle.bottomPadding}>
        <CaseCard
          fields={[
            ['申报编号', row.apply_id],
            ['申报日期', row.createdate],
            ['业务性质', row.business_type],
            ['二级部门', row.dept],
            ['质量问题申请人', row.apply_user_name],
            ['申请人联系方式', row.create_link_phone],
          ]}
        />
        <CaseCard
          fields={[
            ['客户姓名', row.customer],
            ['联系方式', row.customer_link_phone],
            ['维修地址', address.join('')],
            ['维修详细地址', row.repair_addr_detail],
            ['申报总量(樘)', row.apply_count],
          ]}
        />
        {listOf(row.detailsOfQualityProblems).map(renderProblem)}
        <CaseCard>
          <CaseEvidence images={row.images} videos={row.videos} downLoadVideo={this.downLoadVideo} />
        </CaseCard>
        <CaseCard
          fields={[
            ['现场联系人', row.scene_user],
            ['现场联系方式', row.scene_phone],
            ['期望现场处理方式', row.apply_handle_method],
            ['预估损失(元)', row.estimated_loss],
            ['质量事故等级', row.accident_level],
            row.other_handle_remark && ['其它处理', row.other_handle_remark],
          ]}
        />
        {this.renderSecond(row)}
        {Boolean(row.cc_user) && (
          <CaseCard
            fields={listOf(row.cc_user).map(({ username }, index) => [`抄送人员${index + 1}`, username])}
          />
        )}
        <CaseLog log={row.log} />
      </ScrollView>
    );
  }

  private renderSecond(row: LoggedCase) {
    if (!isDataValid(row.second_apply_count)) return null;
    const problems = listOf(row.second_class_info);
    const texts = problems.filter((problem) => typeof problem === 'string');
    return (
      <>
        <CaseCard
          title="二次反馈"
          fields={[
            ['申报总量(樘)', row.second_apply_count],
            texts.length > 0 && ['质量问题', getShowProblem(texts)],
            ['补充说明', row.second_footnote],
          ]}
        >
          <CaseEvidence
            images={row.second_images}
            videos={row.second_videos}
            downLoadVideo={this.downLoadVideo}
          />
        </CaseCard>
        {problems.filter((problem) => typeof problem !== 'string').map(renderProblem)}
      </>
    );
  }

  protected override renderContent() {
    if (this.detail.phase === 'loading') return this.renderCase(this.params.rowData ?? {});
    return this.renderLoadable(this.detail, (row) => this.renderCase(row));
  }
}
