export { TransFileAddNew } from './TransFileAddNew';
export { TransFileChange } from './TransFileChange';
export { TransFileIndexNew } from './TransFileIndexNew';
