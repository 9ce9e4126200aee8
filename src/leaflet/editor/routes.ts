export const routes = {
  MicroLeafletAdd: 'MicroLeafletAdd',
  MicroLeafletChooseFromProduct: 'MicroLeafletChooseFromProduct',
} as const;
