export { TransFileAdd } from './TransFileAdd';
export { TransFileApproval } from './TransFileApproval';
export { TransFileDetailNew } from './TransFileDetailNew';
export { TransFileGoodsDetailNew } from './TransFileGoodsDetailNew';
export { TransFileIndex } from './TransFileIndex';
