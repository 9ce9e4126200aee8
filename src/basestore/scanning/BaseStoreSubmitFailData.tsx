import { StyleSheet, Text, View } from 'react-native';
import type { Urls } from '@/base/records';
import {
  RefusedBarcodes,
  type RefusedBarcodesParams,
  type RefusedCode,
  type RefusedGroup,
} from '@/stock/parts';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import type { NavBarProps } from '@/ui/NavBar';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';
import { attributeText, failGroups, type BaseStoreSubmitReply, type FailGroup } from './submitReply';

export interface BaseStoreSubmitFailDataParams extends RefusedBarcodesParams {
  data: BaseStoreSubmitReply;
  urls?: Urls;
  /** Gets what is to be entered again: 1 with one group, -1 with all that are left. */
  callback(kind: 1 | -1, groups: FailGroup | FailGroup[]): Promise<void>;
}

interface Group extends FailGroup, RefusedGroup {}

/** What came of a submission to the base general store. */
export class BaseStoreSubmitFailData extends RefusedBarcodes<Group, BaseStoreSubmitFailDataParams> {
  override title = '提交结果';
  protected override question = '返回后错误数据将被清除，您可以点击重新录入保留错误数据，方便重新提交!';
  protected override groups = failGroups(this.params.data).map((group) => ({ ...group, codes: group.data }));
  private readonly count = this.groups.length;

  protected override titleOf = ({ title }: Group) => `${title}/${this.count}`;

  protected override enter(groups: Group[]) {
    const [first, ...others] = groups.map(({ title, data }) => ({ title, data }));
    return others.length ? this.params.callback(-1, [first!, ...others]) : this.params.callback(1, first!);
  }

  private track = (code: string) => this.visit('trackscan', { code, searchUrls: this.params.urls });

  protected override navBar(): NavBarProps {
    return { backgroundColor: colours.white };
  }

  protected override renderSummary() {
    const { okNum, errNum } = this.params.data;
    const number = (value: number | string) => <Text style={{ color: colours.link }}>{value}</Text>;
    return (
      <View style={styles.summary}>
        <Text style={text.heading}>
          已提交成功{number(okNum ?? 0)}条，错误{number(errNum ?? 0)}条
        </Text>
        {this.count > 0 && <Text style={text.label}>以下为错误条码</Text>}
      </View>
    );
  }

  protected override renderCode(
    { barcode, attribute }: RefusedCode & FailGroup['data'][number],
    index: number,
  ) {
    const product = attributeText(attribute);
    return (
      <View
        key={barcode}
        style={[basestyle.horizontal, styles.code, index % 2 === 0 && { backgroundColor: colours.lightBlue }]}
      >
        <View style={styles.words}>
          {product !== '' && <Text style={text.note}>{product}</Text>}
          <Text selectable style={text.value}>
            {barcode}
          </Text>
        </View>
        <RowButton text="追踪" onPress={() => this.track(barcode)} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  summary: { gap: 4, marginBottom: 10, padding: 12, backgroundColor: colours.white },
  code: { gap: 8, minHeight: 44, paddingVertical: 6, paddingHorizontal: 12 },
  words: { flex: 1 },
});
