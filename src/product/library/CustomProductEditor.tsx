import { screenHeight, screenWidth } from '@/base/constStr';
import { storeFile, type Uploadable } from '@/base/tools/uploads';
import { listOf } from '@/kit/listOf';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { MediaItem } from '@/ui/media/mediaItem';
import { loadOwnProduct, ownProducts, type OwnProductAttribute, type OwnProductRow } from './ownProducts';

interface EditorParams {
  /** The product to change; without it the user adds one. */
  rowData?: OwnProductRow;
  /** It was saved. */
  callback?(): void;
}

interface OwnProduct {
  product_name: string;
  attribue: OwnProductAttribute[];
  price: string;
  cover: MediaItem[];
  accessory: MediaItem[];
  product_remark: string;
}

const noAttribute = { attribute: '', param: '' };
const asData = { enableBase64: true, minimumCompressSize: 600 };

/** Adds a product to those of the user, or changes one. */
export class CustomProductEditor extends RowFormScreen<EditorParams> {
  private readonly id = this.params.rowData?.id;
  override title = this.id === undefined ? '添加产品' : '编辑产品';
  protected override backend = ownProducts;
  private readonly product = this.loads(() => loadOwnProduct(this.api, { id: this.id }), { later: true });
  protected override readonly entry = this.id === undefined ? undefined : this.product;

  private store = (picture: Uploadable) =>
    storeFile(this.params.urls?.uploadcontent ?? '', picture, 'base64');

  form = this.rowForm<OwnProduct>(
    {
      product_name: '',
      attribue: [noAttribute],
      price: '',
      cover: [],
      accessory: [],
      product_remark: '',
    },
    () => [
      { kind: 'text', title: '产品名称', field: 'product_name', hint: '请输入产品名称', maxLength: 50 },
      {
        kind: 'lines',
        title: '产品参数',
        field: 'attribue',
        line: noAttribute,
        add: '添加产品属性',
        rows: () => [
          {
            kind: 'text',
            title: '参数名称',
            field: 'attribute',
            hint: '如：门框',
            missing: '请输入参数名称',
            maxLength: 20,
          },
          {
            kind: 'text',
            title: '参数值',
            field: 'param',
            hint: '如：平框',
            missing: '请输入参数值',
            maxLength: 50,
          },
        ],
      },
      {
        kind: 'number',
        title: '价格',
        field: 'price',
        hint: '请输入价格',
        missing: '请输入产品价格',
        decimals: 2,
        maxLength: 10,
        unit: '元',
      },
      {
        kind: 'files',
        title: '封面',
        field: 'cover',
        missing: '请选择产品封面',
        max: 1,
        store: this.store,
        picker: {
          pickOption: {
            ...asData,
            isCrop: true,
            freeStyleCropEnabled: true,
            CropW: screenWidth,
            CropH: 0.75 * screenHeight,
          },
        },
      },
      {
        kind: 'files',
        title: '图片',
        field: 'accessory',
        note: '（说明：最多选9张）',
        required: false,
        max: 9,
        store: this.store,
        picker: { pickOption: asData },
      },
      {
        kind: 'text',
        title: '产品描述',
        field: 'product_remark',
        hint: '请输入产品描述',
        required: false,
        multiline: true,
        maxLength: 500,
      },
    ],
  );

  private submit = this.sends(this.form, {
    wait: '提交中',
    send: ({ cover, accessory, ...product }) =>
      this.api.post('addOrUpdateCustomizeProduct', {
        id: this.id,
        ...product,
        piclist: [...cover, ...accessory],
      }),
    done: '提交成功',
    then: () => {
      this.params.callback?.();
      this.back();
    },
  });

  protected override opened() {
    const { product, attribue } = this.product.data ?? {};
    if (!product) return;
    const { product_name, price, product_remark, piclist } = product;
    const [cover, ...accessory] = listOf(piclist);
    this.form.restore({
      product_name,
      price: String(price ?? ''),
      product_remark,
      cover: cover ? [cover] : [],
      accessory,
      ...(attribue?.length && { attribue }),
    });
  }

  protected override renderFooter() {
    return <CusBottomButton text="提交" onClick={this.submit} />;
  }
}
