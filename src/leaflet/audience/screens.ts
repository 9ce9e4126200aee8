export { MicroLeafletAppoint } from './MicroLeafletAppoint';
export { MicroLeafletAppointGroup } from './MicroLeafletAppointGroup';
export { MicroLeafletAppointGroupList } from './MicroLeafletAppointGroupList';
export { MicroLeafletAppointList } from './MicroLeafletAppointList';
