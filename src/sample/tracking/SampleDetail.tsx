import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { getOwn, setOwn } from '@/base/storage/store';
import { listOf } from '@/kit/listOf';
import { needed } from '@/kit/needed';
import { basestyle } from '@/ui/basestyle';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';
import { tracking } from '../calls';
import { optionsBelow, wholeResult, type SampleHandleInfo, type SampleOptionNode } from './handleInfo';
import { resultRows } from './resultRows';
import type { SampleRow } from './sample';
import { SampleProduct, type SampleProductInfo } from './SampleProduct';

/** A business result to be pasted into that of another sample, with what could be chosen for it. */
interface SampleCopyRecord {
  /** Of the sample that it comes from. */
  work_order_number?: string;
  dropList: SampleOptionNode[];
  usageTypeList: SampleOptionNode[];
  resultList: SampleOptionNode[];
  handleInfo: SampleHandleInfo;
}

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user. */
    sampleCopyMsg: SampleCopyRecord;
  }
}

interface SampleDetailReply {
  productInfo?: SampleProductInfo | null;
  /** What can be chosen for a result. */
  isTender?: SampleOptionNode[] | null;
  handleInfo?: SampleHandleInfo | null;
}

interface SampleDetailParams {
  rowData: SampleRow;
  /** The result was saved. */
  callback?(): void;
}

/** One sample: the product, and what became of it. */
export class SampleDetail extends RowFormScreen<SampleDetailParams> {
  override title = this.params.rowData.work_order_number ?? '';
  protected override backend = tracking;
  protected override readOnly = true;
  protected override entry = this.loads<SampleDetailReply>(() =>
    needed(this.api.get('getDetail', { id: this.params.rowData.id })),
  );
  private options: SampleOptionNode[] = [];

  form = this.rowForm<SampleHandleInfo>({}, (info) =>
    resultRows(info, {
      options: this.options,
      deliveryDate: this.product?.deliveryDate,
      isView: this.readOnly,
    }),
  );

  private get product() {
    return this.entry.data?.productInfo;
  }

  protected override opened() {
    const { isTender, handleInfo } = this.entry.data!;
    this.options = listOf(isTender);
    this.form.restore(handleInfo ?? {});
  }

  private submit = this.sends(this.form, {
    wait: '提交中…',
    send: (info) =>
      this.api.post('updateSample', {
        ...wholeResult(info),
        id: this.params.rowData.id,
        deliveryDate: this.product?.deliveryDate ?? null,
      }),
    done: '提交成功！',
    then: () => {
      this.params.callback?.();
      this.back();
    },
  });

  private edit = () => {
    this.readOnly = false;
    this.redraw();
  };

  private copy = async () => {
    const { options: dropList } = this;
    const { handleInfo } = this.entry.data!;
    if (!handleInfo) return;
    const usageTypeList = optionsBelow(dropList, handleInfo.isTender);
    await setOwn('sampleCopyMsg', {
      work_order_number: this.params.rowData.work_order_number,
      dropList,
      usageTypeList,
      resultList: optionsBelow(usageTypeList, handleInfo.usageType),
      handleInfo,
    });
    this.tell('复制成功');
  };

  private paste = async () => {
    const copied = await getOwn('sampleCopyMsg');
    if (!copied) return this.tell('没有复制的商务结果信息');
    const { work_order_number: source, dropList, handleInfo } = copied;
    if (source === this.params.rowData.work_order_number) return;
    const isWanted = await this.ask({
      title: '粘贴',
      text: `是否粘贴 ${source} 的商务结果信息？`,
      ok: '确认粘贴',
      cancel: '暂不粘贴',
    });
    if (!isWanted) return;
    this.options = dropList;
    // The doors that were ordered belong to the sample: nobody could correct them here.
    const { orderPlaced } = this.form.values;
    this.form.set({ ...wholeResult(handleInfo), orderPlaced });
    this.edit();
    this.tell('已粘贴');
  };

  protected override renderFields() {
    return (
      <>
        {this.product && <SampleProduct product={this.product} />}
        <View style={styles.head}>
          <Text style={styles.title}>商务结果信息</Text>
          {this.readOnly && (
            <>
              <RowButton text="复制" onPress={this.copy} />
              <RowButton text="粘贴" onPress={this.paste} />
              <RowButton filled text="编辑" onPress={this.edit} />
            </>
          )}
        </View>
        {super.renderFields()}
      </>
    );
  }

  protected override renderFooter() {
    return !this.readOnly && <CusBottomButton text="确定" onClick={this.submit} btnStyle={styles.submit} />;
  }
}

const styles = StyleSheet.create({
  head: { ...basestyle.horizontal, gap: 8, minHeight: 44, marginTop: 6, paddingHorizontal: 10 },
  title: { ...text.title, flex: 1 },
  submit: { width: 0.6 * screenWidth },
});
