import type { DoorTypeEntry } from '../../records';
import { DoorTypeScreen } from '../DoorTypeScreen';
import { SelfHelpOrderPage, type SelfHelpOrderParams } from './SelfHelpOrderPage';

/** Configures a door: a new one of any door type, or one that is already in the cart, a favourite or an order. */
export class SelfHelpOrderScreen extends DoorTypeScreen<SelfHelpOrderParams> {
  override title = this.params.door_type_name ?? '自助下单';

  protected override opened() {
    if (!this.params.editParam) super.opened();
  }

  protected override renderPage(type: DoorTypeEntry, base: string) {
    return this.renderPart(SelfHelpOrderPage, { ...this.params, type, baseText: base });
  }

  protected override renderContent() {
    const { editParam, door_type = '', door_type_name = '', base = '' } = this.params;
    return editParam ? this.renderPage({ door_type, name: door_type_name }, base) : super.renderContent();
  }
}
