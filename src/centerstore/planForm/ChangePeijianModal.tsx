import { StyleSheet, Text, View } from 'react-native';
import { screenHeight, screenWidth, Size } from '@/base/constStr';
import type { Urls } from '@/base/records';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { ChipSelectList } from '@/ui/pickers/ChipSelectList';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { text } from '@/ui/text';
import { isDoor } from '../products/ProductSelection';
import { titleOf } from '../products/ProductRow';
import type { AccessoryChangeEntry, CenterStorageProductRow } from '../records';
import {
  changesOf,
  fittingFields,
  isReplaced,
  offeredChanges,
  onlyChanges,
  problemOfAll,
  problemOfEach,
  sharedChanges,
  withChangeType,
  withFitting,
  withSharedChanges,
  type ChangeMode,
} from './accessoryChanges';

interface ChangePeijianModalProps {
  urls?: Urls;
  /** The base from whose fittings the new ones are chosen. */
  storehouseId?: string | number;
}

interface Changes {
  mode: ChangeMode;
  products: CenterStorageProductRow[];
  /** Those of all doors, where they change in the same way. */
  shared: AccessoryChangeEntry[];
  onOk(products: CenterStorageProductRow[]): void;
}

type Fitting = Record<string, unknown> & { name: string };

/** Settles which fittings of the doors are left out or replaced before they are shipped. Only its buttons close it. */
export class ChangePeijianModal extends OpenedByRef<ChangePeijianModalProps, Changes> {
  protected override backend = 'stores' as const;
  private readonly options = Object.fromEntries(
    Object.keys(fittingFields).map((accessoryType) => [
      accessoryType,
      this.loads<Fitting[] | null>(() =>
        this.api.get('getDoorAccessory', { accessoryType, storehouseId: this.props.storehouseId }),
      ),
    ]),
  );

  show(products: CenterStorageProductRow[], mode: ChangeMode, onOk: Changes['onOk']) {
    this.open({ mode, products, shared: sharedChanges(products), onOk });
  }

  private change(changes: Partial<Changes>) {
    this.setState(({ data }) => ({ data: data && { ...data, ...changes } }));
  }

  private changeProduct(product: CenterStorageProductRow, changeData: AccessoryChangeEntry[]) {
    const { products } = this.state.data!;
    this.change({ products: products.map((one) => (one === product ? { ...one, changeData } : one)) });
  }

  private confirm = ({ mode, products, shared, onOk }: Changes) => {
    const problem = mode === 2 ? problemOfAll(shared) : problemOfEach(products);
    if (problem) return this.tell(problem);
    const settled = mode === 2 ? withSharedChanges(products, shared) : onlyChanges(products);
    this.answer({ callback: () => onOk(settled) });
  };

  private renderFittings({ type = '', name }: AccessoryChangeEntry, onSelect: (fitting: Fitting) => void) {
    const options = this.options[type];
    return (
      <MenuTriggerView
        data={options?.data}
        currentValue={name}
        onSelect={onSelect}
        // Without the options the user could not go on.
        onPress={() => options?.phase === 'failed' && void options.reload()}
        showSearchBox
        closeClearFilter
        toastText={options?.errorText || undefined}
        ContextMenuStyle={styles.menu}
        style={styles.field}
      >
        <Text numberOfLines={1} style={[text.body, styles.name, !name && styles.hint]}>
          {name || `选择新${type || '配件'}`}
        </Text>
        <IconFont name="sanjiaoxingxia" size={Size(10)} color={colours.faint} />
      </MenuTriggerView>
    );
  }

  private renderChanges(
    changes: AccessoryChangeEntry[],
    onChange: (changes: AccessoryChangeEntry[]) => void,
    product?: CenterStorageProductRow,
  ) {
    const { mode } = this.state.data!;
    return changes.map((entry, index) => {
      const { type = '', changeType } = entry;
      const set = (changed: AccessoryChangeEntry) =>
        onChange(changes.map((other, place) => (place === index ? changed : other)));
      return (
        <View key={type} style={styles.lines}>
          {product && (
            <Text style={text.body}>
              <Text style={text.label}>原配件　</Text>
              {`[${type}] ${String(product[fittingFields[type] ?? ''] ?? '')}`}
            </Text>
          )}
          <View style={styles.line}>
            <Text style={text.label}>改配类型</Text>
            <ChipSelectList
              data={offeredChanges(mode)}
              selectValue={changeType || '标配'}
              onclick={(chosen) => set(withChangeType(entry, chosen))}
              inactiveBgColor={colours.tint}
            />
          </View>
          {isReplaced(entry) && (
            <View style={styles.line}>
              <Text style={text.label}>{product ? '新配件' : `新配件【${type}】`}</Text>
              {this.renderFittings(entry, (fitting) => set(withFitting(entry, fitting)))}
            </View>
          )}
        </View>
      );
    });
  }

  private renderProduct = (product: CenterStorageProductRow) => (
    <View key={product.product_md5} style={styles.product}>
      <Text style={text.heading}>
        <Text style={text.label}>产品名　</Text>
        {titleOf(product)}
      </Text>
      {this.renderChanges(changesOf(product), (changed) => this.changeProduct(product, changed), product)}
    </View>
  );

  override render() {
    const { isVisible, data } = this.state;
    return (
      <OverlayModal visible={isVisible} style={styles.layer}>
        {data && (
          <DialogBox
            title={data.mode === 2 ? '全部改配' : '改配'}
            buttons={[
              { text: '取消', callback: this.close },
              { text: '确定修改', callback: () => this.confirm(data), style: { color: colours.link } },
            ]}
            onButton={({ callback }) => callback?.()}
            style={styles.box}
          >
            {data.mode === 2
              ? this.renderChanges(data.shared, (shared) => this.change({ shared }))
              : data.products.filter(isDoor).map(this.renderProduct)}
            <LoadingOverlay
              text=""
              loading={Object.values(this.options).some(({ phase }) => phase === 'loading')}
            />
          </DialogBox>
        )}
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 0.92 * screenWidth, maxHeight: 0.8 * screenHeight },
  product: {
    gap: 8,
    paddingVertical: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  lines: { gap: 8 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  field: {
    flexDirection: 'row',
    flexGrow: 1,
    alignItems: 'center',
    gap: 6,
    minHeight: 36,
    paddingHorizontal: 10,
    borderRadius: 4,
    backgroundColor: colours.tint,
  },
  name: { flex: 1 },
  hint: { color: colours.hint },
  menu: { width: '70%' },
});
