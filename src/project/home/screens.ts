export { ConstructionMenu } from './ConstructionMenu';
export { FunctionMenu } from './FunctionMenu';
export { ProjectList } from './ProjectList';
