import type { ReactNode } from 'react';
import { ConfigView, type ConfigViewProps } from '@/order/parts';
import { FootBar } from '@/ui/FootBar';
import { NumberStepper } from '@/ui/NumberStepper';
import type { PrefabOrderRecord, ProjectContractLine } from '../records';
import { ProjectConfig } from './ProjectConfig';

interface ProjectConfigViewProps extends ConfigViewProps {
  prefab: PrefabOrderRecord;
  contract: ProjectContractLine;
  /** The buttons beside the count. */
  children: ReactNode;
}

/** Configures a door for a project. */
export class ProjectConfigView extends ConfigView<ProjectConfig, ProjectConfigViewProps> {
  protected override readonly config = new ProjectConfig(
    this.props,
    this.host,
    this.props.prefab,
    this.props.contract,
  );
  protected override readonly fromModule = 'project';

  protected override renderFoot() {
    const { orderCount, maxCount, changeNumPrice } = this.config;
    const stepper = (
      <NumberStepper
        cishu={orderCount}
        minValue={1}
        maxValue={maxCount}
        plus={() => changeNumPrice(Number(orderCount) + 1)}
        minus={() => changeNumPrice(Number(orderCount) - 1)}
        disable
        onPress={this.showNumModal}
        width={100}
        height={36}
      />
    );
    return <FootBar lead={stepper}>{this.props.children}</FootBar>;
  }
}
