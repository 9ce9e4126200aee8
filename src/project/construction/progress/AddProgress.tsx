import { pending, success } from '@/base/outcome';
import { today } from '@/base/tools/days';
import { listOf } from '@/kit/listOf';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { BuildingParams } from '../building/building';

/** A kind of door of the project. */
interface ProgressSeries {
  productXh: string;
  template_name?: string;
  doorTypeId?: string | number;
  yzorderid?: string | number;
}

interface Installer {
  id: string | number;
  name?: string;
  mobile?: string;
  /** Both together: two of them may have one name. */
  text: string;
}

interface ManualProgress {
  product?: ProgressSeries;
  installer?: Installer;
  installNum: string;
  install_time: string;
}

const missing = '请录入完整信息';
const noInstallers = '请先添加安装人员';
const start = (): ManualProgress => ({ installNum: '', install_time: today() });

/** Enters how many doors of a kind were fitted in a building, without their barcodes. */
export class AddProgress extends RowFormScreen<BuildingParams> {
  override title = '手动添加进度';
  protected override backend = 'project' as const;
  protected override backTitle = this.params.floor.building;

  protected override entry = this.loads(() =>
    pending(async () => {
      const project = { projectid: this.params.pjId };
      const products = await this.api.get<{ subitem?: ProgressSeries[] } | null>('proTypeUrl', project);
      if (!products.ok) return products;
      const people = await this.api.get<{ list?: Installer[] } | null>('listPersonnel', project);
      if (!people.ok) return people;
      return success({
        products: listOf(products.data?.subitem),
        installers: listOf(people.data?.list).map((one) => ({
          ...one,
          text: [one.name, one.mobile].filter(Boolean).join('/'),
        })),
      });
    }),
  );

  protected override form = this.rowForm<ManualProgress>(start(), ({ product }) => {
    const { products = [], installers = [] } = this.entry.data ?? {};
    const first = { first: true, missing };
    return [
      {
        kind: 'choice',
        title: '产品序号',
        field: 'product',
        ...first,
        options: products,
        label: 'productXh',
      },
      { kind: 'show', title: '模板名称', text: product?.template_name },
      {
        kind: 'choice',
        title: '安装人员',
        field: 'installer',
        ...first,
        options: installers,
        label: 'text',
        ...(!installers.length && { hint: noInstallers, missing: noInstallers, locked: noInstallers }),
      },
      {
        kind: 'number',
        title: '安装数量',
        field: 'installNum',
        decimals: 2,
        hint: '输入安装数量',
        missing,
      },
      { kind: 'date', title: '安装时间', field: 'install_time', missing },
    ];
  });

  private submit = this.sends(this.form, {
    wait: '提交中',
    send: ({ product, installer, installNum, install_time }) =>
      this.api.post(
        'addProgress',
        {
          data: {
            doortypeid: product?.doorTypeId,
            installer: installer?.name,
            installId: installer?.id,
            installNum,
            install_time,
            projectid: this.params.pjId,
            buildId: this.params.floor.id,
            yzorderid: product?.yzorderid,
            projectXh: product?.productXh,
          },
        },
        { path: { projectid: this.params.pjId } },
      ),
    done: '提交成功',
    then: () => this.form.reset(start()),
  });

  protected override renderFooter() {
    return <CusBottomButton text="确定" onClick={this.submit} />;
  }
}
