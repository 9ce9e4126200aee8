export { AddApply } from './AddApply';
export { AddedBox } from './AddedBox';
export { AddFuauditor } from './AddFuauditor';
export { AddProducts } from './AddProducts';
export { ApplicationApproval } from './ApplicationApproval';
export { ApplicationDetails } from './ApplicationDetails';
export { ApplicationList } from './ApplicationList';
export { PsczScanRecord } from './PsczScanRecord';
