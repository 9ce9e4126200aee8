import { createRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { Fields, type Field } from '@/ui/Fields';
import { FoldCard } from '@/ui/FoldCard';
import { AutoSizeImage } from '@/ui/marks/AutoSizeImage';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import type { DiaoboToCheckParams } from './DiaoboToCheck';
import { accepted, mayAccept, type TransferParams } from './transfer';

export interface DiaoboDetailParams extends TransferParams {
  batch: string;
  refresh?: DiaoboToCheckParams['refresh'];
}

interface TransferBatchDetail {
  check_state?: number;
  /** The photos of the shipping list. */
  check_image_src?: string[] | null;
  [field: string]: unknown;
}

type Caption = [field: string, title: string];

const arrival: Caption[] = [
  ['create_date', '调入日期'],
  ['product_name', '品名'],
  ['mes_guige', '规格'],
];
const product: Caption[] = [
  ['loading_date', '装车日期'],
  ['woker_order_num', '工单号'],
  ['manufacture_department', '制造部门'],
  ['contacts_body', '往来主体'],
  ['product_cate', '大类'],
  ['banhou', '板厚'],
  ['order_guige', '规格'],
  ['surface_mode', '表面方式'],
  ['door_frame', '门框'],
  ['huase', '花色'],
  ['lock_body', '锁具'],
  ['open_direction', '开向'],
  ['floor_num', '楼栋号'],
  ['door_cate', '非标'],
  ['other_info', '其他'],
];
const price: Caption[] = [
  ['consigner_applicant', '发货申请人'],
  ['number', '数量'],
  ['price', '单价'],
  ['amount', '金额'],
];

/** A batch of transferred goods. */
export class DiaoboDetail extends Screen<DiaoboDetailParams> {
  override title = this.params.batch;
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;
  private readonly viewer = createRef<ImageViewer>();
  private readonly detail = this.loads<{ subltem?: TransferBatchDetail | null } | null>(
    () => this.api.get('detailUrl', { batch: this.params.batch }),
    { isEmpty: (reply) => !reply?.subltem },
  );

  protected override opened() {
    this.listen('outdated', () => void this.checkOutcome(this.detail));
  }

  private goCheckPage = () => {
    const { batch, refresh } = this.params;
    this.push('diaoboToCheck', { batches: () => [batch], refresh });
  };

  private renderPhotos({ check_state, check_image_src }: TransferBatchDetail) {
    if (!check_image_src?.length || check_state === 1) return null;
    const photos = check_image_src.map((uri, index) => (
      <Touch key={index} onPress={() => this.viewer.current?.open(check_image_src, index)}>
        <AutoSizeImage source={{ uri }} width={screenWidth - 105} />
      </Touch>
    ));
    return (
      <View style={styles.card}>
        <Fields fields={[['发货清单', <View style={styles.photos}>{photos}</View>]]} />
      </View>
    );
  }

  protected override renderContent() {
    return this.renderLoadable(
      this.detail,
      ({ subltem }) => {
        const detail = subltem!;
        const fieldsOf = (captions: Caption[]): Field[] =>
          captions.map(([field, title]) => [title, isDataValid(detail[field]) ? String(detail[field]) : '']);
        return (
          <>
            <ScrollView contentContainerStyle={[styles.page, basestyle.bottomPadding]}>
              <FoldCard more="显示全部">
                {(isOpen) => (
                  <Fields empty="" fields={fieldsOf(isOpen ? [...arrival, ...product] : arrival)} />
                )}
              </FoldCard>
              <View style={styles.card}>
                <Fields empty="" fields={fieldsOf(price)} />
              </View>
              {this.renderPhotos(detail)}
            </ScrollView>
            {mayAccept(this.params) && (
              <CusBottomButton
                text="验收"
                disabled={detail.check_state === accepted}
                onPress={this.goCheckPage}
              />
            )}
            <ImageViewer ref={this.viewer} coverScreen />
          </>
        );
      },
      '暂无详情数据',
    );
  }
}

const styles = StyleSheet.create({
  page: { paddingTop: 10 },
  card: { ...basestyle.card, marginBottom: 10, padding: 12 },
  photos: { gap: 8 },
});
