export { MicroLeafletCheck } from './MicroLeafletCheck';
export { MicroLeafletMenu } from './MicroLeafletMenu';
export { MicroLeafletMy } from './MicroLeafletMy';
