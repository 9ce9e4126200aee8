export { PublicityDetail } from './PublicityDetail';
export { PublicityEditor } from './PublicityEditor';
export { PublicityListIndex } from './PublicityListIndex';
