export { MicroLeafletAdd } from './MicroLeafletAdd';
export { MicroLeafletChooseFromProduct } from './MicroLeafletChooseFromProduct';
