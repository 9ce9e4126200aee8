export { SampleDetail } from './SampleDetail';
export { SampleManageIndex } from './SampleManageIndex';
export { SampleProjectList } from './SampleProjectList';
