/*
 * Shows a dialog in which the user edits a copy of one goods record, which the opener gets back
 * through a callback on "确定". open() puts the copy, the options and the lock into the state, and
 * each field merges its change into that copy. The page type and the name family decide, through
 * editorFields, which fields appear. onConfirm checks the copy, closes and then calls back, while
 * close() on its own drops the callback, so nothing is handed back. While a customer is picked on
 * another screen, the edits wait in the state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { screenHeight, screenWidth } from '@/base/constStr';
import type { Urls } from '@/base/records';
import { AppColor } from '@/base/theme';
import { colours } from '@/ui/colours';
import { Holder } from '@/ui/Holder';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { BluetoothTip } from '../bluetooth/BluetoothTip';
import type { PriceEditor } from '../types';
import { pickCounterpart } from '../counterpart/counterpart';
import type { KeyFamily } from '../product/productFields';
import { saleFields } from '../product/saleFields';
import { EditorField } from './EditorField';
import { editorFields, type PriceEditorField } from './editorFields';

interface ScanPriceEditorProps {
  /** Whose fields it shows: "scan", "scanSale", "direct"; anything else has those of an acceptance. */
  pageType: string;
  urls?: Urls;
  /** Under which names the goods hold their fields. */
  family?: KeyFamily;
  /** Where they have the opening price, if not in the usual place. */
  qcPriceLabel?: string;
  coverScreen?: boolean;
  onChangeOpened?(isOpen: boolean): void;
}

interface Opening {
  /** The goods as edited. */
  rowData: Record<string, unknown>;
  /**
   * Options by the key of their field, such as pricing_method: ['樘', '平方'].
   */
  selectData: Record<string, string[]>;
  isOpeningPriceLocked: boolean;
}

/** Edits what goods are sold for, and how. */
export class ScanPriceEditor
  extends Holder<ScanPriceEditorProps, { isOpen: boolean; opening?: Opening }>
  implements PriceEditor
{
  /**
   * close() leaves `opening` in place until the next open() replaces it, so the content keeps its
   * values when isOpen turns false.
   */
  override state: { isOpen: boolean; opening?: Opening } = { isOpen: false };
  private readonly tip = this.uses(new BluetoothTip(this.ask));
  private callback?: (edited: any) => void;

  protected override opened() {
    // A window of its own would cover the screen on which the user picks a customer.
    this.endsWith(this.link.on('blur', () => this.redraw()));
    // isFocused() is not part of the state, so without these redraws the dialog would neither hide
    // on leaving nor come back on return.
    this.endsWith(this.link.on('focus', () => this.redraw()));
  }

  /**
   * May be called while the editor is open: the new goods and callback replace the old ones, and
   * unconfirmed edits are lost.
   */
  open: PriceEditor['open'] = (rowData, selectData = {}, callback, isOpeningPriceLocked = false) => {
    this.callback = callback;
    // One tip serves all openings, so its flag has to be reset before closeBlueTooth runs below.
    this.tip.cancelCloseBlue = false;
    this.setState(
      {
        isOpen: true,
        opening: { rowData: { ...rowData } as Record<string, unknown>, selectData, isOpeningPriceLocked },
      },
      () => {
        this.closeBlueTooth();
        this.props.onChangeOpened?.(true);
      },
    );
  };

  close = () => {
    if (!this.state.isOpen) return;
    this.callback = undefined;
    this.setState({ isOpen: false }, () => this.props.onChangeOpened?.(false));
  };

  protected closeBlueTooth = () => void this.tip.closeBlueTooth();

  /**
   * Falls back to an empty record because render builds the content even before the first opening.
   */
  protected get rowData() {
    return this.state.opening?.rowData ?? {};
  }

  protected onChangeValue = (field: string, value: unknown) => this.change({ [field]: value });

  /**
   * The updater form reads the latest copy, so two changes in one batch both survive.
   */
  protected change = (values: Record<string, unknown>) =>
    this.setState(({ opening }) => ({
      opening: opening && { ...opening, rowData: { ...opening.rowData, ...values } },
    }));

  protected getViewComponents(): PriceEditorField[] {
    const { pageType, qcPriceLabel, urls } = this.props;
    return editorFields(pageType, this.family, qcPriceLabel, urls);
  }

  private get family() {
    return this.props.family ?? 'dealer';
  }

  private pickCustomer = () => {
    const [id, name] = {
      dealer: ['customer_id', 'customer_name'],
      baseStore: ['customerId', 'customerName'],
    }[this.family] as [string, string];
    return pickCounterpart({
      isSaleModes: true,
      searchUrls: this.props.urls,
      // Id and name change in one step, so that both stay those of the same customer.
      selectCallback: ({ customerId, customerName }) =>
        this.change({ [id]: customerId, [name]: customerName }),
    });
  };

  /** The goods as they are handed back. */
  protected editedRow() {
    return this.rowData;
  }

  protected onConfirm() {
    // Only the whole part counts: "100.9" gives 100 and passes, "101" is refused. A missing share
    // gives NaN, which is not above 100 and passes too.
    const share = parseInt(String(this.rowData[saleFields.半品比例[this.family]]), 10);
    // A "scan" page shows only the opening price, so a share of 150 that came with the goods must
    // not block it there.
    if (this.props.pageType !== 'scan' && share > 100) return this.tell('半品比例 不能超过100');
    // Has to be read before close(), which clears it.
    const { callback } = this;
    const rowData = this.editedRow();
    this.close();
    callback?.(rowData);
  }

  protected renderContent(): ReactNode {
    // Falls back to the same key that editorFields gives the opening price, so that the lock below
    // finds its field.
    const { pageType, qcPriceLabel = saleFields.期初价格[this.family] } = this.props;
    const { selectData = {}, isOpeningPriceLocked = false } = this.state.opening ?? {};
    return (
      <DialogBox
        title="编辑"
        buttons={[{ text: '确定', style: styles.confirm, bgstyle: { backgroundColor: AppColor } }]}
        onButton={() => this.onConfirm()}
        onCloseMark={this.close}
        style={[styles.box, pageType === 'scan' && styles.small]}
      >
        <View style={styles.fields}>
          {this.getViewComponents().map((field) => (
            <EditorField
              key={field.label}
              field={field.type === 'page' ? { onGoPage: this.pickCustomer, ...field } : field}
              value={this.rowData[field.label]}
              options={selectData[field.label]}
              isLocked={isOpeningPriceLocked && field.label === qcPriceLabel}
              onChange={(value) => this.onChangeValue(field.label, value)}
            />
          ))}
        </View>
      </DialogBox>
    );
  }

  override render() {
    return (
      <OverlayModal
        visible={this.state.isOpen && this.link.isFocused()}
        coverScreen={this.props.coverScreen}
        style={styles.layer}
      >
        {this.renderContent()}
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 0.9 * screenWidth, minHeight: 300, maxHeight: 0.8 * screenHeight },
  small: { width: 0.7 * screenWidth, minHeight: 100 },
  fields: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -12 },
  confirm: { color: colours.white },
});
