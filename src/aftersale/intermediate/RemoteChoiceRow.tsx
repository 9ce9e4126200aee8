import { screenWidth } from '@/base/constStr';
import { optionText, type Option } from '@/kit/options';
import { Emptiable } from '@/ui/form/kinds/Emptiable';
import { RowFace } from '@/ui/form/RowFace';
import type { MenuTriggerViewProps } from '@/ui/popups/MenuTriggerView';
import { RemoteMenuTrigger } from '@/ui/popups/RemoteMenuTrigger';

interface RemoteChoiceRowProps extends MenuTriggerViewProps {
  title: string;
  required?: boolean;
  currentValue?: Option;
  /** Takes the choice back, where there is one that is not needed. */
  onEmpty?: (() => void) | false;
}

/** A row of a form whose choice asks the server: for what a search finds, or before it counts. */
export const RemoteChoiceRow = ({
  title,
  required = true,
  onEmpty = false,
  ...menu
}: RemoteChoiceRowProps) => (
  <Emptiable title={title} onEmpty={onEmpty}>
    <RemoteMenuTrigger
      closeClearFilter
      placeholderSearch={`搜索${title}`}
      ContextMenuStyle={{ marginLeft: 10, width: screenWidth - 20 }}
      {...menu}
    >
      <RowFace
        row={{ kind: 'pick', title, note: required ? '' : ' (选填)', field: '', required, pick() {} }}
        content={optionText(menu.currentValue, menu)}
        isHasRightIcon={!onEmpty}
      />
    </RemoteMenuTrigger>
  </Emptiable>
);
