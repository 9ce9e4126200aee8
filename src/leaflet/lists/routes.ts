/**
 * Names the list screens as literal types, for the module's route table.
 */
export const routes = {
  MicroLeafletMenu: 'MicroLeafletMenu',
  MicroLeafletMy: 'MicroLeafletMy',
  MicroLeafletCheck: 'MicroLeafletCheck',
} as const;
