export { OrderManager } from './buildings/OrderManager';
export { ConfirmOrder } from './confirm/ConfirmOrder';
export { AddOrder } from './place/AddOrder';
export { PlaceOrder } from './place/PlaceOrder';
export { PreOrderList } from './review/PreOrderList';
export { ReviewCheck } from './review/ReviewCheck';
export { ProjectOrderLineDetail } from './state/ProjectOrderLineDetail';
export { ProjectOrderState } from './state/ProjectOrderState';
