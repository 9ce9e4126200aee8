import { ScrollView, Text, type TextStyle } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import type { Field } from '@/ui/Fields';
import { text } from '@/ui/text';
import { CaseCard } from '../details/CaseCard';
import { CaseDetailScreen } from '../details/CaseDetailScreen';
import { CaseEvidence } from '../details/CaseEvidence';
import { intermediates, type DoorMiddleUrls } from '../service';
import { DoorMiddleProgressView } from './DoorMiddleProgressView';
import { lossFields, totalFee } from './losses';
import {
  foundInHouse,
  tracedBack,
  type AfterSaleDoorMiddleCaseRow,
  type DoorMiddleLogEntry,
} from './records';

export interface DoorMiddleDetailParams {
  urls: DoorMiddleUrls;
  rowData?: AfterSaleDoorMiddleCaseRow;
}

type CaseField = keyof AfterSaleDoorMiddleCaseRow;

const standingOut = (value: string | undefined, style: TextStyle) => (
  <Text selectable style={[text.value, style]}>
    {value}
  </Text>
);

/** A case as its list has it, with the way that its approval went. */
export class DoorMiddleCaseDetailPage extends CaseDetailScreen<DoorMiddleDetailParams> {
  protected override backend = intermediates;
  private readonly row: Partial<AfterSaleDoorMiddleCaseRow> = this.params.rowData ?? {};
  private readonly log = this.loads<DoorMiddleLogEntry[] | null>(
    () => this.api.get('logs', { applyId: this.row.applyId }),
    { isEmpty: () => false },
  );

  private fields(...fields: [label: string, field: CaseField][]): Field[] {
    return fields.map(([label, field]) => [label, this.row[field] as string]);
  }

  private renderRepair() {
    const { complaintType, isRepaired } = this.row;
    const loss = this.fields(['预估损失', 'estimatedLoss'], ['期望处理方式', 'askHandlingMethod']);
    if (complaintType === foundInHouse)
      return <CaseCard letters={11} title="处理方式及预估损失" fields={loss} />;
    if (complaintType !== tracedBack) return null;
    const repair = this.fields(
      ['售后客户/项目名称', 'projectName'],
      ['门产品立项编号', 'doorProjectNum'],
      ['门产品投诉质量问题', 'doorComplaint'],
      ['门产品售后维修完成时间', 'doorRepairedDate'],
    );
    return (
      <>
        <CaseCard
          letters={11}
          title="维修情况"
          fields={[
            ['是否已维修处理', isRepaired],
            ...(isRepaired === '是' ? repair : []),
            ...(isRepaired === '否' ? loss : []),
          ]}
        />
        {isRepaired !== '否' && (
          <CaseCard
            letters={11}
            title="损失金额"
            fields={[
              ...this.fields(...lossFields),
              ['费用合计', standingOut(totalFee(this.row), { fontWeight: 'bold' })],
            ]}
          />
        )}
      </>
    );
  }

  private renderCopies() {
    const copies = this.fields(['抄送人员1', 'copyUser'], ['抄送人员2', 'copyUserOpt']).filter(([, name]) =>
      isDataValid(name),
    );
    return copies.length > 0 && <CaseCard letters={11} title="抄送人员" fields={copies} />;
  }

  protected override renderContent() {
    const { second, images, videos, complaintType } = this.row;
    return (
      <ScrollView contentContainerStyle={basestyle.bottomPadding}>
        <CaseCard
          letters={11}
          title={second?.length ? '一次反馈' : undefined}
          fields={[
            ...this.fields(
              ['售后编号', 'applyId'],
              ['申请日期', 'applyDate'],
              ['二级部门', 'applyDeptName'],
              ['申请人', 'applyUserName'],
              ['联系方式', 'applyUserPhone'],
              ['实际损失部门', 'afterSalesDept'],
            ),
            ['投诉类别', standingOut(complaintType, { color: colours.link })],
          ]}
        />
        <CaseCard
          letters={11}
          title="投诉产品信息"
          fields={this.fields(
            ['产品大类', 'productCategoryBig'],
            ['产品小类', 'productCategorySmall'],
            ['产品型号及规格', 'productModel'],
            ['数量', 'applyCount'],
            ['申报数量单位', 'applyUnit'],
          )}
        />
        <CaseCard
          letters={11}
          title="质量问题"
          fields={this.fields(['质量问题分类', 'qualityProblem'], ['质量问题明细描述', 'footnote'])}
        >
          <CaseEvidence
            images={images}
            videos={videos}
            downLoadVideo={this.downLoadVideo}
            titles={['举证照片', '举证视频']}
          />
        </CaseCard>
        {this.renderRepair()}
        {this.renderCopies()}
        {this.renderLoadable(this.log, () => (
          <DoorMiddleProgressView data={this.log.data} />
        ))}
      </ScrollView>
    );
  }
}
