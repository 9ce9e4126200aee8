import { LinearGradient } from 'expo-linear-gradient';
import { createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { success, type Outcome } from '@/base/outcome';
import { tell } from '@/base/tell';
import { notCleared } from '@/base/tellRefusal';
import { jointDoubt, screenDoubt } from '@/kit/doubts';
import { Draft } from '@/kit/Draft';
import { Form } from '@/kit/Form';
import { FootBar } from '@/ui/FootBar';
import { FootButton } from '@/ui/press/FootButton';
import type { FieldValues, FormItem, WorkflowTemplateField } from '@/workflow/parts';
import { GoodsFormView } from './GoodsFormView';
import { GoodsPage } from './GoodsPage';
import type { GoodsReturn } from './goodsReturn';

interface Goods {
  lines: FieldValues[];
}

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user: the goods of an application that he has not finished. */
    workflow_takebackgoods_cache: Goods;
  }
}

/** The fields of a line with which a new card begins. */
const newCards = ['lbProductStatus', 'lbBusinessEntity', 'lbLevel', 'lbDoorLeaf', 'lbDoorLeafOpening'];

/** The goods line by line. Those of a new application can be kept for later. */
export class TakeBackGoodsInput extends GoodsPage {
  override title = `${this.isEdit ? '编辑—' : ''}明细输入`;
  protected override readonly field = this.params.listBoxField;
  protected override readonly formView = createRef<GoodsFormView>();
  private readonly kept = new Form<Goods>({ lines: [] });
  private readonly draft = this.uses(new Draft(this.kept, 'workflow_takebackgoods_cache', { byHand: true }));

  /** Goods that are kept for later outlast their application. */
  override get doubt() {
    return this.sentFrom ? jointDoubt(screenDoubt(this.doubtKey), super.doubt) : super.doubt;
  }

  /** Each select asks for its own options when it is drawn. */
  protected override async checkFieldValue() {
    return success(null);
  }

  protected override async getRowDataState() {
    await super.getRowDataState();
    if (this.isEdit) return;
    if (await this.draft.restore()) this.listBoxInfo.lbReturnDetails = this.kept.values.lines;
    // Without kept goods nothing of an earlier application can go out again.
    else await super.doubt.write(false);
  }

  protected override buildObj(field: WorkflowTemplateField, inListBox = false) {
    return super.buildObj({ ...field, url: field.fieldExternalValue }, inListBox);
  }

  protected override buildEvent(item: FormItem<GoodsReturn>) {
    item.closeClearFilter = true;
    item.newDataBlock = newCards.includes(String(item.postLabel));
    if (item.postLabel === 'lbReturnDetails') item.title = '商品';
    if (item.fieldType !== 'selectComb') return;
    item.requestType = 'post';
    item.postContainData = true;
    item.requestParams = { attributeName: item.title };
    item.localFilter = true;
  }

  protected override reveal(_: FormItem, row?: FieldValues) {
    if (row) this.formView.current?.showLine(row);
  }

  private leaveAfter(send: () => Promise<Outcome<unknown>>) {
    void this.run({
      reads: true,
      send,
      then: () => {
        this.isFilledIn = false;
        this.back();
      },
    });
  }

  private saveCache = () => {
    this.kept.set({ lines: this.listBoxInfo.lbReturnDetails ?? [] });
    this.leaveAfter(() => this.draft.keep());
  };

  private clearCache = () =>
    this.leaveAfter(async () => {
      await this.draft.forget();
      return success(await this.doubt.write(false));
    });

  protected override async gotoApproval(form: GoodsReturn) {
    const forgotten = this.isEdit ? success(null) : await this.draft.forget();
    await super.gotoApproval(form);
    if (!forgotten.ok) tell(notCleared);
  }

  protected override navBar() {
    const clear = { rightButtonTitle: '清空全部', onRightButtonPress: this.clearCache };
    return { backgroundColor: 'transparent', ...(!this.isEdit && this.loading.phase === 'ready' && clear) };
  }

  protected override pageStyle() {
    return { backgroundColor: 'transparent' };
  }

  protected override renderBottomButton() {
    return (
      <FootBar>
        {!this.isEdit && <FootButton text="保存返回" onPress={this.saveCache} />}
        <FootButton filled text={this.buttonText} onPress={() => void this.submit()} style={styles.submit} />
      </FootBar>
    );
  }

  protected override renderForm() {
    return (
      <>
        <GoodsFormView
          ref={this.formView}
          onGive={this.markFilledIn}
          data={this.content}
          urls={this.urls}
          style={styles.page}
          listBoxBlockStyle={styles.page}
        />
        {this.renderBottomButton()}
      </>
    );
  }

  override render() {
    return (
      <View style={styles.page}>
        <LinearGradient
          colors={['#7AB3FF', '#F6F7F8']}
          locations={[0, 0.5]}
          style={StyleSheet.absoluteFill}
        />
        {super.render()}
      </View>
    );
  }
}

const styles = StyleSheet.create({ page: { flex: 1 }, submit: { flexGrow: 2 } });
