import { StyleSheet, Text, View } from 'react-native';
import { withQuery } from '@/base/net/address';
import { failure, type Outcome } from '@/base/outcome';
import { storeFile } from '@/base/tools/uploads';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import type { Row } from '@/ui/form/rows';
import { mediaAddress, type MediaItem } from '@/ui/media/mediaItem';
import { Picture } from '@/ui/pictures/Picture';
import { text } from '@/ui/text';
import { ReviewedForm } from '../review/ReviewedForm';
import { funds, photoGroups, type BrandFundApplication, type FundFields } from './funds';

const most = 5;

/** A salesperson asks for money from a brand's fund, with photos of what it was spent on. */
export class InvestBrundApply extends ReviewedForm<BrandFundApplication> {
  override title = this.params.pageTitle || '品推基金申请';
  protected override kind = funds;
  protected override add = 'add';
  protected override list = 'InvestBrundApplyList' as const;
  protected override listButton = 'invest_myapply' as const;

  protected override form = this.rowForm<FundFields>(
    { doorheadImagesList: [], renovationImagesList: [], sampleImagesList: [], agreementImagesList: [] },
    () => [
      { kind: 'own', render: () => this.renderApplicant() },
      ...photoGroups.map(({ field, title }): Row<FundFields> => ({
        kind: 'files',
        title,
        note: `（最多上传${most}张）`,
        field,
        max: most,
        required: false,
        picker: { column: most, hideAddText: true },
        store: (photo, position) => this.storePhoto(title, photo, position),
      })),
      this.personRow({
        title: '品牌规范性审核',
        field: 'standardCheckUserObj',
        role: '品推审核',
        hint: '请选择品推审核',
        missing: '请选择品推审核人员！',
      }),
      this.financeRow(),
    ],
  );
  protected override submit = this.sendsRecord(this.form);

  private async storePhoto(group: string, photo: MediaItem, position: number): Promise<Outcome<MediaItem>> {
    this.busy.show('图片上传中');
    const url = withQuery(this.endpoints?.uploadUrl ?? '', { project_name: 'investment' });
    const stored = await storeFile(url, mediaAddress(photo));
    return stored.ok ? stored : failure(`${group}第${position + 1}张图片上传失败：${stored.text}`);
  }

  private renderApplicant() {
    const { fundRealUserName, fundDeptName } = this.params.userInfo ?? {};
    return (
      <View style={styles.applicant}>
        <View style={[basestyle.horizontal, styles.name]}>
          <Text style={text.title}>{fundRealUserName}</Text>
          <Picture name="invest_business" size={46} />
        </View>
        <Text style={text.label}>业务部门：{fundDeptName}</Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  applicant: { gap: 6, marginBottom: 10, padding: 12, backgroundColor: colours.white },
  name: { gap: 8 },
});
