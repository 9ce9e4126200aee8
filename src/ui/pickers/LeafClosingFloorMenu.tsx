import { isDataValid } from '@/base/isDataValid';
import { FloorMenuPicker, type FloorNode } from './FloorMenuPicker';

/** Ends the choice at the first node that leads to nothing with a name. */
export class LeafClosingFloorMenu extends FloorMenuPicker {
  /** It is the modal around it that closes; until then the columns stay. */
  override closeModal = () => {};

  protected override isLeaf(node: FloorNode) {
    return !isDataValid(node[this.childLabel]?.[0]?.[this.label]);
  }
}
