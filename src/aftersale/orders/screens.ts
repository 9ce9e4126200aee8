export { SelectOrderList } from './SelectOrderList';
