import type { ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields, type Field } from '@/ui/Fields';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { CustomerFile } from '../records';
import { fileSections, isComplete, type FileSection } from './completion';
import { FileScreen } from './FileScreen';

const baseTitles = {
  customerDeptName: '销售机构',
  handler: '经手人',
  economicRegion: '经济圈',
  customerNatureName: '客户性质',
  customerTypeName: '客户类型',
  customerLevelName: '客户级别',
  customerName: '客户姓名',
  phoneList: '联系电话',
  fullAddress: '客户地址',
};

/** By the section's name. */
const sectionTitles: Record<FileSection['name'], Record<string, string>> = {
  Market: {
    storageTypeName: '库房信息',
    storageArea: '库房面积(㎡)',
    storeTypeName: '门市信息',
    storeArea: '门市面积(㎡)',
    storeBrand: '主要品牌',
    productType: '产品类型',
    storeNum: '数量',
  },
  Business: {
    businessNature: '营业执照性质',
    businessName: '营业执照名称',
    businessProductList: '在售产品',
    attachUrl: '营业执照图片',
    businessCar: '送货车辆车型',
    businessCarNum: '送货车辆数量',
    accountbBankPerson: '银行账户户名',
    businessPersonNum: '经营人员数量',
    businessBrandName: '在售品牌',
    businessRatio: '我司销售占比(金额)',
  },
  Relation: { visitTime: '拜访时间', visitUser: '拜访人员', visitWayName: '目的', remark: '备注' },
};

interface Product {
  productName?: string;
}

const Licence = ({ uri }: { uri: string }) => (
  <View style={styles.frame}>
    <Image source={{ uri }} resizeMode="contain" style={styles.licence} />
  </View>
);

function shownValue(key: string, value: unknown, pictureBase?: string): ReactNode {
  if (key === 'attachUrl' && value && pictureBase) return <Licence uri={`${pictureBase}/${String(value)}`} />;
  if (!Array.isArray(value)) return value as ReactNode;
  if (key === 'businessProductList') {
    return value.map(({ productName }: Product) => productName).join(',');
  }
  return value.join(key === 'businessBrandName' ? ',' : '\n');
}

interface BlockProps {
  record?: object | null;
  titles: Record<string, string>;
  /** Its pictures lie below this address. */
  pictureBase?: string;
}

/** What the server sends of a section, in its order. */
const Block = ({ record, titles, pictureBase }: BlockProps) => {
  const fields = Object.entries(record ?? {})
    .filter(([key]) => key in titles)
    .map(([key, value]): Field => [titles[key]!, shownValue(key, value, pictureBase)]);
  if (!fields.length) return null;
  return <Fields fields={fields} empty="" labelWidth={screenWidth / 3} selectable style={styles.block} />;
};

const SectionHead = ({ title, children }: { title: string; children?: ReactNode }) => (
  <View style={styles.head}>
    <Text style={text.heading}>{title}</Text>
    {children}
  </View>
);

/** Whether a section is filled in. A tap leads to it in either case. */
const CompletionMark = ({ isFilled, onPress }: { isFilled?: boolean; onPress(): void }) => (
  <Touch hitSlop={8} onPress={onPress} style={[styles.mark, !isFilled && styles.open]}>
    {isFilled && <IconFont name="check-circle" size={Size(13)} color={colours.green} />}
    <Text style={[text.note, { color: isFilled ? colours.green : colours.white }]}>
      {isFilled ? '已完善' : '去完善'}
    </Text>
  </Touch>
);

/** All that the file of a customer holds, below each other. */
export class CustomerDetails extends FileScreen {
  protected override fromPage = 'customerDetails';

  private get customer(): CustomerFile & { customer_name?: string } {
    return this.params.defaultData ?? {};
  }

  override title = this.customer.customer_name || this.customer.customerName || '客户详情';

  protected override renderContent() {
    return this.renderLoadable(this.details, ({ base_info, market_info, business_info, relation_list }) => {
      const records = { Market: [market_info], Business: [business_info], Relation: listOf(relation_list) };
      return (
        <ScrollView contentContainerStyle={basestyle.bottomPadding}>
          <SectionHead title="客户基础信息" />
          <Block record={base_info} titles={baseTitles} />
          {fileSections.map((section) => (
            <View key={section.name}>
              <SectionHead title={section.title}>
                <CompletionMark
                  isFilled={isComplete(base_info ?? {}, section)}
                  onPress={() => this.openSection(section)}
                />
              </SectionHead>
              {records[section.name].map((record, index) => (
                <Block
                  key={index}
                  record={record}
                  titles={sectionTitles[section.name]}
                  pictureBase={this.params.urls.imageHeadUrl}
                />
              ))}
            </View>
          ))}
        </ScrollView>
      );
    });
  }
}

const styles = StyleSheet.create({
  head: { ...basestyle.item_space_between_row, minHeight: 48, paddingHorizontal: 12 },
  block: { gap: 8, marginBottom: 1, padding: 12, backgroundColor: colours.white },
  frame: { padding: 4, borderWidth: 1, borderStyle: 'dashed', borderColor: colours.outline },
  licence: { width: 62, height: 62 },
  mark: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 28 },
  open: { paddingHorizontal: 10, borderRadius: 14, backgroundColor: colours.blue },
});
