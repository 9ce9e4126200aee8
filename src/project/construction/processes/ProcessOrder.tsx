import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { gestureComponent } from '@/ui/gestureComponent';
import { IconFont } from '@/ui/IconFont';
import { ListRow } from '@/ui/rows/ListRow';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import type { ProcessRecord } from '../building/building';
import type { ProjectMenuParams } from '../../kit/menu';

const SortableTiles = gestureComponent('SortableTiles');

/** A kind of door, with the template of its steps. */
export interface ProgressProduct {
  productXh: string;
  templateid?: number | string;
  template_name?: string;
}

interface ProcessOrderReply {
  /** Those that were done at some door already, which keep their place. */
  used?: ProcessRecord[] | null;
  finish?: ProcessRecord[] | null;
  /** How the door is fitted, for the user and for the server. */
  value?: string;
  fix_mode?: unknown;
  template_name?: string;
}

export interface ProcessOrderParams extends Pick<ProjectMenuParams, 'pjId' | 'pjName' | 'urls'> {
  progressData: ProgressProduct;
}

interface ProcessOrderState {
  /** What the user has sorted, of which reply. */
  sorted?: { of: ProcessOrderReply; steps: ProcessRecord[] };
}

/** In which order the steps of a kind of door are done. */
export class ProcessOrder extends Screen<ProcessOrderParams, ProcessOrderState> {
  override title = this.params.progressData.productXh;
  protected override backend = 'project' as const;
  protected override backTitle = this.params.pjName;
  override state: ProcessOrderState = {};

  private readonly order = this.loads<ProcessOrderReply>(() =>
    this.api.get('getprourl', {
      projectid: this.params.pjId,
      productxh: this.params.progressData.productXh,
    }),
  );

  private get steps() {
    const { sorted } = this.state;
    const { data } = this.order;
    return listOf(sorted?.of === data ? sorted?.steps : data?.finish);
  }

  protected override get isUnsent() {
    const { sorted } = this.state;
    return Boolean(sorted) && sorted?.of === this.order.data;
  }

  private save = () => {
    const { pjId: projectid, progressData } = this.params;
    const { used, fix_mode } = this.order.data!;
    return this.run({
      wait: '提交中',
      send: () =>
        this.api.post(
          'setprourl',
          {
            data: {
              projectid,
              productXh: progressData.productXh,
              template_id: progressData.templateid,
              fix_mode,
              process: [...listOf(used), ...this.steps],
            },
          },
          { path: { projectid } },
        ),
      done: '提交成功',
      then: () => {
        this.order.set({ ...this.order.data!, finish: this.steps });
        return this.order.reload();
      },
    });
  };

  private renderStep = ({ processname }: ProcessRecord, mayMove: boolean, key?: number) => (
    <View key={key} style={[styles.step, !mayMove && styles.fixed]}>
      <Text style={[text.body, !mayMove && styles.dim]}>{processname}</Text>
      {mayMove && <IconFont name="caidan" size={18} color={colours.faint} />}
    </View>
  );

  protected override renderContent() {
    return this.renderLoadable(this.order, (order) => {
      const { template_name, value, used } = order;
      const { steps } = this;
      const mayMove = isDataValid(this.params.urls?.setprourl);
      const header = (
        <>
          <ListRow title="模板名称" content={template_name} />
          <ListRow title="安装方式" content={value} />
          <View style={[basestyle.item_space_between_row, styles.caption]}>
            <Text style={text.heading}>选择 / 调整工序顺序</Text>
            {mayMove && <Text style={text.note}>长按并拖动</Text>}
          </View>
          {listOf(used).map((step, index) => this.renderStep(step, false, index))}
          {!mayMove && steps.map((step, index) => this.renderStep(step, false, index))}
        </>
      );
      return (
        <>
          <SortableTiles<ProcessRecord>
            columns={1}
            header={header}
            tiles={mayMove ? steps : []}
            idOf={(step) => String(order.finish!.indexOf(step))}
            renderTile={(step) => this.renderStep(step, true)}
            onSorted={(sorted) => this.setState({ sorted: { of: order, steps: sorted } })}
          />
          {mayMove && steps.length > 0 && <CusBottomButton text="确定" onClick={this.save} />}
        </>
      );
    });
  }
}

const styles = StyleSheet.create({
  caption: { padding: 10 },
  step: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 50,
    marginBottom: 1,
    paddingHorizontal: 14,
    backgroundColor: colours.white,
  },
  fixed: { backgroundColor: colours.tint },
  dim: { color: colours.label },
});
