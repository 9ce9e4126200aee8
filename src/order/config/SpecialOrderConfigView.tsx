import { ConfigView } from './ConfigView';
import { SpecialOrderConfig } from './SpecialOrderConfig';

/** Configures a door of a special order whose attributes don't narrow each other. */
export class SpecialOrderConfigView extends ConfigView<SpecialOrderConfig> {
  protected override readonly config = new SpecialOrderConfig({ ...this.props, configMode: 2 }, this.host);
}
