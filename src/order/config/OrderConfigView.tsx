import { ConfigView } from './ConfigView';
import { OrderConfig } from './OrderConfig';

/** Configures a door of a regular or a special order. */
export class OrderConfigView extends ConfigView<OrderConfig> {
  protected override readonly config = new OrderConfig(this.props, this.host);
}
