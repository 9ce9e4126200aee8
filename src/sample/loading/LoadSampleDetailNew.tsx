import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { StateTag } from '@/ui/marks/StateTag';
import { Picture } from '@/ui/pictures/Picture';
import type { PictureName } from '@/ui/pictures/pictures';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import {
  CusBottomButton,
  DetailItemView,
  getVlaue,
  type WorkflowInstanceRow,
  type WorkflowParams,
} from '@/workflow/parts';
import { dateTitle, type LoadSample } from './loading';
import { PhotoTabs } from './PhotoTabs';

export interface LoadSampleCardParams extends WorkflowParams {
  rowData?: WorkflowInstanceRow<LoadSample>;
}

/** An application at a glance, with its photos. */
export class LoadSampleDetailNew extends Screen<LoadSampleCardParams> {
  override title = '详情';

  private get row() {
    return this.params.rowData ?? {};
  }

  private get form(): LoadSample {
    return this.row.form ?? {};
  }

  /** It shows the row of the list, which may be an old one where a change was refused, or nobody answered it. */
  protected override opened() {
    this.listen('outdated', () => !this.link.isFocused() && this.link.close());
  }

  private toEdit = () => this.push('LoadSampleAdd', { ...this.params, curkey: this.link.key });

  private renderHead() {
    const { wfSigningColour, isForOther, createTime, wfBusinessOperator, wfSigningDate } = this.form;
    const fact = (icon: PictureName, value: string, caption: string) => (
      <View style={styles.fact}>
        <Picture name={icon} size={36} />
        <View style={styles.words}>
          <Text style={text.heading}>{value}</Text>
          <Text style={text.note}>{caption}</Text>
        </View>
      </View>
    );
    return (
      <>
        <View style={styles.head}>
          <View style={styles.about}>
            <View style={basestyle.horizontal}>
              <Text style={[text.title, styles.title]}>{wfSigningColour}</Text>
              {isForOther?.text === '是' && <StateTag text="代写" color={colours.link} outlined />}
            </View>
            <Text style={text.note}>填写日期：{createTime}</Text>
          </View>
          <Picture name="sample_detail" size={88} style={styles.doors} />
        </View>
        <View style={[basestyle.card, styles.facts]}>
          {fact('sample_operator', getVlaue(wfBusinessOperator), '业务经办人')}
          <View style={styles.divider} />
          {fact('sample_date', getVlaue(wfSigningDate), dateTitle(this.form))}
        </View>
      </>
    );
  }

  protected override renderContent() {
    const { form, params } = this;
    const rows: [string, unknown][] = [
      ['巡店', form.wfPatrolShop],
      ['产品类别', form.wfProductCategory],
      ['二级部门名称', form.wfDeptSecond],
      ['经营部名称', form.wfBusinessDept],
      ['客户姓名', form.wfCustomer],
    ];
    const canEdit = this.row.operateList?.includes('edit');
    return (
      <>
        <ScrollView contentContainerStyle={[styles.page, !canEdit && basestyle.bottomPadding]}>
          {this.renderHead()}
          <View style={[basestyle.card, styles.rows]}>
            {rows.map(([title, value]) => (
              <DetailItemView key={title} title={title} value={getVlaue(value)} />
            ))}
          </View>
          <PhotoTabs
            groups={[
              { title: '协议照片', photos: listOf(form.wfAgreementImages) },
              { title: '上样照片', photos: listOf(form.wfSampleImages) },
              { title: '巡店照片', photos: listOf(form.wfShopImages) },
            ]}
            address={params.urls?.workflow?.imgdownload ?? ''}
          />
        </ScrollView>
        {canEdit && <CusBottomButton text="修改" onClick={this.toEdit} />}
      </>
    );
  }

  protected override navBar() {
    return {
      backgroundColor: 'transparent',
      titleColor: colours.ink,
      leftButtonTitleColor: colours.ink,
    };
  }

  protected override pageStyle() {
    return { backgroundColor: 'transparent' };
  }

  override render() {
    return (
      <View style={basestyle.container}>
        <LinearGradient colors={['#FFD9A8', '#FFD9A800']} style={styles.ground} />
        <Picture name="sample_detail_top" width={screenWidth} style={styles.art} />
        {super.render()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, right: 0, height: '50%' },
  art: { position: 'absolute', top: 0, right: 0 },
  page: { gap: 10, paddingBottom: 10 },
  head: { flexDirection: 'row', alignItems: 'flex-end', paddingHorizontal: 16 },
  about: { flex: 1, minWidth: 0, gap: 6, paddingVertical: 10 },
  // They stand on the card below.
  doors: { marginLeft: 10, marginBottom: -10 },
  title: { flexShrink: 1, marginRight: 8 },
  facts: { flexDirection: 'row', alignItems: 'center', padding: 12 },
  fact: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  divider: { width: 1, height: 28, marginHorizontal: 10, backgroundColor: colours.rule },
  rows: { paddingVertical: 8, paddingHorizontal: 12 },
});
