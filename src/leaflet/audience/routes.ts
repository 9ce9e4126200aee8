export const routes = {
  MicroLeafletAppoint: 'MicroLeafletAppoint',
  MicroLeafletAppointGroup: 'MicroLeafletAppointGroup',
  MicroLeafletAppointGroupList: 'MicroLeafletAppointGroupList',
  MicroLeafletAppointList: 'MicroLeafletAppointList',
} as const;
