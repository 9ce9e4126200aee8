export { ProjectPromise } from './ProjectPromise';
