import { StyleSheet, Text } from 'react-native';
import { Format } from '@/base/constStr';
import { spendTap } from '@/base/taps';
import { notCleared, tellRefusal } from '@/base/tellRefusal';
import { jointDoubt, lastingDoubt, screenDoubt } from '@/kit/doubts';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import { text } from '@/ui/text';
import { backlog } from '../calls';
import { exemption, type JiyaFeeProduct } from './fees';
import { feeScans } from './feeScans';
import type { AddedProducts } from './JiyaProAdd';
import { PickedCard } from './PickedCard';
import { codesOf, getAllProducts, totalOf } from './products';
import { ScannedCard } from './ScannedCard';

interface NewApplication extends AddedProducts {
  title: string;
  exempt: boolean;
}

/** The last day of the third month after this one. */
const deadline = (today = new Date()) =>
  Format(new Date(today.getFullYear(), today.getMonth() + 4, 0), 'yyyy-MM-dd');

/** An application to clear aged stock. */
export class JiyaFeeAdd extends RowFormScreen<{ refreshCallback(): void }> {
  override title = '添加申请';
  protected override backend = backlog;
  private readonly deadline = deadline();

  /** Scans outlast the form, for everybody who uses the phone. */
  private readonly doubtOfScans = lastingDoubt('fee scans', true);

  /** An application without scans says nothing of those that may have gone out before. */
  override get doubt() {
    const ofForm = screenDoubt(this.doubtKey);
    return this.form.values.scanned.length ? jointDoubt(ofForm, this.doubtOfScans) : ofForm;
  }

  protected override form = this.rowForm<NewApplication>(
    { title: '', exempt: false, scanned: [], picked: [] },
    ({ scanned, picked }) => {
      const amount = totalOf([...scanned, ...picked]);
      return [
        {
          kind: 'text',
          title: '处理方案',
          field: 'title',
          hint: '请输入处理方案',
          missing: '请录入处理方案',
          multiline: true,
        },
        { kind: 'show', title: '截止时间', text: this.deadline },
        {
          kind: 'pick',
          title: '添加产品',
          field: 'scanned',
          hint: '已添加0个产品',
          text: amount ? `已添加${amount}个产品` : '',
          filled: scanned.length + picked.length > 0,
          missing: '请录入产品信息',
          pick: () => this.addProducts({ scanned, picked }),
        },
        { kind: 'switch', title: exemption, field: 'exempt' },
      ];
    },
  );

  /** Nothing is left of what was sent. */
  protected override opened() {
    void feeScans.cache.count().then((count) => void (count === 0 && this.doubtOfScans.write(false)));
  }

  private addProducts = (added: AddedProducts) =>
    this.push('JiyaProAdd', {
      ...added,
      callback: (changes) => this.form.set(changes),
    });

  private submit = this.sends(this.form, {
    wait: '提交中',
    send: ({ title, exempt, picked, scanned }) =>
      this.api.post('addApplication', {
        title,
        deadline: this.deadline,
        applytype: exempt ? '1' : '0',
        products: getAllProducts(picked, scanned),
      }),
    done: '提交成功',
    then: async (_, { picked, scanned }) => {
      await tellRefusal(feeScans.cache.remove(codesOf([...picked, ...scanned])), notCleared);
      this.params.refreshCallback();
      this.back();
    },
  });

  private changeScanned = (before: JiyaFeeProduct, after?: JiyaFeeProduct) => {
    // The next one moves under the finger.
    spendTap();
    const left = new Set(codesOf(after ? [after] : []));
    // The next "完成" would bring them back.
    void feeScans.cache.remove(codesOf([before]).filter((code) => !left.has(code)));
    this.form.set({
      scanned: this.form.values.scanned.flatMap((product) =>
        product !== before ? [product] : after ? [after] : [],
      ),
    });
  };

  protected override renderFields() {
    const { scanned, picked } = this.form.values;
    return (
      <>
        {super.renderFields()}
        {scanned.length > 0 && <Text style={styles.heading}>扫码添加({totalOf(scanned)})</Text>}
        {scanned.map((product) => (
          <ScannedCard
            key={product.product_md5}
            product={product}
            onChange={(changed) => this.changeScanned(product, changed)}
          />
        ))}
        {picked.length > 0 && <Text style={styles.heading}>库龄表添加({totalOf(picked)})</Text>}
        {picked.map((product) => (
          <PickedCard key={product.pro_age_md5} product={product} />
        ))}
      </>
    );
  }

  protected override renderFooter() {
    return <CusBottomButton text="提交" onClick={this.submit} />;
  }
}

const styles = StyleSheet.create({ heading: { ...text.heading, padding: 10, paddingTop: 16 } });
