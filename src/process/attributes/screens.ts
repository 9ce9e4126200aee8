export { ApplyAttributeAdd } from './ApplyAttributeAdd';
export { ApplyAttributeApproval } from './ApplyAttributeApproval';
export { ApplyAttributeDetail } from './ApplyAttributeDetail';
export { ApplyAttributeIndex } from './ApplyAttributeIndex';
