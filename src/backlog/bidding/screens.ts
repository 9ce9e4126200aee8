export { JiyaBidDetail } from './JiyaBidDetail';
export { JiyaBidFileList } from './JiyaBidFileList';
export { JiyaBidJoinList } from './JiyaBidJoinList';
export { JiyaBidMain } from './JiyaBidMain';
export { JiyaBidMine } from './JiyaBidMine';
export { PaidanConfirm } from './PaidanConfirm';
