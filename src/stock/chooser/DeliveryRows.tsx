import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';
import { ASListRow } from '@/ui/rows/ASListRow';
import type { StockTypeClass, StockTypeSelection } from '../types';
import { Chips } from './Chips';
import { ClearableRow } from './ClearableRow';
import { offersFor } from './selectionRules';
import { VehicleSearchSelect } from './VehicleSearchSelect';

interface DeliveryRowsProps {
  type: StockTypeClass;
  selection: StockTypeSelection;
  urls?: Urls;
  onChange(field: 'delivery_type' | 'delivery_detail', value: string): void;
  onRoute(row: object | null, route: string | null): void;
}

/** What the delivery mode asks for, and the route. */
export function DeliveryRows({ type, selection, urls, onChange, onRoute }: DeliveryRowsProps) {
  const { deliveryTypes, deliveryDetails } = offersFor(type, selection);
  const { route_plan } = selection;
  const chips = (title: string, options: string[], field: 'delivery_type' | 'delivery_detail') =>
    options.length ? (
      <Chips
        title={title}
        data={options}
        selectValue={selection[field]}
        onclick={(_, option) => onChange(field, option)}
        initFirst
      />
    ) : (
      <ASListRow title={title} content="无" />
    );
  return (
    <>
      {chips('配送类型', deliveryTypes, 'delivery_type')}
      {chips('配送信息', deliveryDetails, 'delivery_detail')}
      <ClearableRow title="规划路线" onClear={isDataValid(route_plan) && (() => onRoute(null, null))}>
        <VehicleSearchSelect
          type="routePlan"
          data={type.routePlan}
          url={urls?.getRouteArchive}
          currentValue={route_plan}
          onSelect={onRoute}
          // One that was taken back stays away.
          initFirst={route_plan === undefined}
        >
          <ASListRow title="规划路线" content={route_plan} placeholder="选择规划路线" isHasRightIcon />
        </VehicleSearchSelect>
      </ClearableRow>
    </>
  );
}
