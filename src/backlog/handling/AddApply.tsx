import { FootBar } from '@/ui/FootBar';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { NavBarProps } from '@/ui/NavBar';
import { FootButton } from '@/ui/press/FootButton';
import { shareRuns } from '@/kit/shareRuns';
import { backlog } from '../calls';
import { isPriced, type Approver, type HandlingOtherInfo, type SaleMode } from './handling';
import { customerSearch, incomplete, saleModeRow } from './infoRows';
import { askToClear, clearing, leaveProducts } from './leaveProducts';
import { getData, handlingScans, noProducts, removeSent, type PsczjyCacheData } from './products';
import { takeOverProducts } from './takeOverProducts';

interface AddApplyParams {
  handler?: string;
  saleMode: SaleMode[];
  approver: Approver[];
  callback?(): void;
}

interface Application extends HandlingOtherInfo {
  products: PsczjyCacheData;
}

/** An application to handle backlog stock. Its products lie on the phone, where the scans put them. */
export class AddApply extends RowFormScreen<AddApplyParams> {
  override title = '添加申请';
  protected override backend = backlog;
  protected override entry = this.loads(() => takeOverProducts(this, this.back));
  protected override asksFirmly = true;
  /** What is lost with the form is quickly typed again: the question is about the products. */
  protected override leavesFreely = true;

  protected override readonly sendsOfPhone = true;
  protected override get sentFrom() {
    return 'handling products';
  }

  protected override form = this.rowForm<Application>(
    {
      customer: '',
      customerTel: '',
      clReason: '',
      saleMode: this.params.saleMode[0]?.id ?? '',
      hander: this.params.handler ?? '',
      remark: '',
      products: noProducts,
    },
    ({ products }) => {
      const { sweep_code, hand_input, productsNum } = products;
      return [
        {
          kind: 'pick',
          title: '客户姓名',
          field: 'customer',
          hint: '请选择客户姓名',
          missing: incomplete,
          pick: () => void this.visit('invoicingTypeSearch', customerSearch(this.endpoints, this.form)),
        },
        {
          kind: 'text',
          title: '客户电话',
          field: 'customerTel',
          hint: '请输入客户电话',
          missing: incomplete,
          keyboard: 'phone-pad',
          maxLength: 11,
        },
        {
          kind: 'text',
          title: '处理原因',
          field: 'clReason',
          hint: '请输入处理原因',
          missing: incomplete,
          maxLength: 100,
          multiline: true,
        },
        {
          kind: 'choice',
          title: '审批人',
          field: 'approver',
          options: this.params.approver,
          label: 'auditor',
          hint: '请选择审批人',
          missing: '请选择审核人',
        },
        saleModeRow(this.params.saleMode),
        {
          kind: 'text',
          title: '经手人',
          field: 'hander',
          hint: '请输入经手人',
          missing: incomplete,
          maxLength: 100,
        },
        {
          kind: 'pick',
          title: '添加产品',
          field: 'products',
          text: productsNum
            ? `已添加${sweep_code.length + hand_input.length}个产品,共计数量${productsNum}`
            : '',
          hint: '添加产品',
          filled: productsNum > 0,
          missing: '请选择产品',
          wrong: !sweep_code.every(({ sales_price }) => isPriced(sales_price)) && '请输入产品销售单价',
          pick: this.addProducts,
        },
        {
          kind: 'text',
          title: '备注',
          field: 'remark',
          hint: '输入备注信息（选填）',
          required: false,
          maxLength: 100,
        },
      ];
    },
  );

  protected override opened() {
    this.endsWith(handlingScans.cache.subscribe(() => void this.readProducts()));
  }

  protected override shown() {
    void this.readProducts();
  }

  private readProducts = shareRuns(async () => {
    const read = await getData();
    if (!read.ok) return this.tell(read.text);
    this.form.fill({ products: read.data });
    if (!read.data.productsNum) this.setDoubt(false);
  });

  protected override navBar(): NavBarProps {
    const { productsNum, ...products } = this.form.values.products;
    return {
      rightButtonTitle: `已添加 ${productsNum} >`,
      onRightButtonPress: () => productsNum > 0 && this.push('addedBox', { productsNum, products }),
    };
  }

  private addProducts = () => {
    const { products, ...otherInfo } = this.form.values;
    this.push('addProducts', {
      otherInfo,
      saleModeData: this.params.saleMode,
      inputProducts: products.hand_input,
      reBack: (_, changed) => this.form.set(changed),
    });
  };

  protected override backPressed() {
    void leaveProducts(this, this.back);
    return true;
  }

  private clear = () => this.run({ ...clearing, ask: askToClear });

  private send = this.sends(this.form, {
    wait: '提交中',
    send: ({ products: { sweep_code, hand_input }, ...info }) =>
      this.api.post('addApply', {
        customer_name: info.customer,
        customer_phone: info.customerTel,
        handling_reason: info.clReason,
        sales_mode_id: info.saleMode,
        handler: info.hander,
        remark: info.remark,
        sweep_code,
        hand_input,
        verify: info.approver,
      }),
    done: '提交成功',
    then: async (_, { products }) => {
      const removed = await removeSent(products);
      if (!removed.ok) this.tell(clearing.failed);
      this.params.callback?.();
      this.back();
    },
  });

  private submit = async () => {
    await this.readProducts();
    await this.send();
  };

  protected override renderFooter() {
    return (
      <FootBar>
        <FootButton text="清除" onPress={this.clear} />
        <FootButton filled text="提交" onPress={this.submit} />
      </FootBar>
    );
  }
}
