import type { ScreenProps } from '@/base/nav/routes';
import type { ArchivesInfoAddParams } from './ArchiveForm';
import { RouteForm } from './RouteForm';
import { VehicleForm } from './VehicleForm';

/** Adds a record to an archive, or changes one. */
export const ArchivesInfoAdd = (props: ScreenProps<ArchivesInfoAddParams>) =>
  props.params.pageLabel === 'roadLine' ? <RouteForm {...props} /> : <VehicleForm {...props} />;
