import { StyleSheet, Text, View } from 'react-native';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { Fields } from '@/ui/Fields';
import { IconFont } from '@/ui/IconFont';
import { text } from '@/ui/text';
import type { ProjectMenuParams } from '../kit/menu';
import { CodeLookup } from './codes/CodeLookup';

interface BarcodeLookupResult {
  barcode?: string;
  project_name?: string;
  /** The business manager in charge. */
  ywcharge?: string;
  building?: string;
  productXh?: string;
  productName?: string;
  process?: LookupStep[] | null;
}

interface LookupStep {
  processname?: string;
  /** Who entered it. */
  create_byname?: string;
  /** "1" = it is done. */
  checked?: string | number;
}

/** Which door of the project a barcode stands for, and how far that is. */
export class BarcodeQuery extends CodeLookup<BarcodeLookupResult, ProjectMenuParams> {
  override title = this.params.title || '条码反查';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;
  protected words = { placeholder: '手动输入条码/扫码', nothing: '请录入条码', wait: '查询中' };

  protected lookUp(barcode: string) {
    const place = { projectid: this.params.pjId, barcode };
    return this.api.get<BarcodeLookupResult | null>('searchCodeUrl', place);
  }

  private renderStep = ({ processname, create_byname, checked }: LookupStep, index: number) => {
    const isDone = String(checked) === '1';
    return (
      <View key={index} style={styles.step}>
        <Text style={[text.value, styles.name, !isDone && styles.open]}>{processname}</Text>
        <Text style={[text.label, styles.person]}>{create_byname}</Text>
        <IconFont name="xuanzhong" size={18} color={isDone ? '#3382EE' : '#DEEBFD'} />
      </View>
    );
  };

  protected renderFound(found: BarcodeLookupResult) {
    return (
      <>
        <Text style={styles.caption}>扫码结果</Text>
        <Fields
          labelWidth={90}
          fields={[
            ['产品条码', found.barcode],
            ['项目名称', found.project_name],
            ['业务负责人', found.ywcharge],
            ['楼栋号', found.building],
            ['产品序号', found.productXh],
            ['产品名称', found.productName],
          ]}
          style={styles.fields}
        />
        <View style={styles.head}>
          <Text style={[text.heading, styles.name]}>工序进度</Text>
          <Text style={[text.heading, styles.person]}>安装人员</Text>
        </View>
        {listOf(found.process).map(this.renderStep)}
      </>
    );
  }
}

const row = { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 } as const;

const styles = StyleSheet.create({
  caption: { ...text.heading, padding: 10 },
  fields: { padding: 12, backgroundColor: colours.white },
  head: { ...row, paddingHorizontal: 10 },
  step: { ...row, marginBottom: 1, paddingHorizontal: 12, backgroundColor: colours.white },
  name: { flex: 3 },
  open: { color: '#999' },
  person: { flex: 2 },
});
