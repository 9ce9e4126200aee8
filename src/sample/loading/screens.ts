export { LoadSampleAdd } from './LoadSampleAdd';
export { LoadSampleApproval } from './LoadSampleApproval';
export { LoadSampleDetail } from './LoadSampleDetail';
export { LoadSampleDetailNew } from './LoadSampleDetailNew';
export { LoadSampleIndex } from './LoadSampleIndex';
