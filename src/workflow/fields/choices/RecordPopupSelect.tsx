import type { Option } from '@/kit/options';
import { PopupSelect, type PopupSelectProps } from '@/ui/popups/PopupSelect';

/** Chooses several records; its owner gets them whole. */
export class RecordPopupSelect<Props extends PopupSelectProps = PopupSelectProps> extends PopupSelect<Props> {
  protected override toChosen(option: Option) {
    return option;
  }
}
