export { InvoiceDetails } from './arrival/InvoiceDetails';
export { LogisticsMenu } from './LogisticsMenu';
export { ShipNoteList } from './notes/ShipNoteList';
export { DiaoboDetail } from './transfers/DiaoboDetail';
export { DiaoboList } from './transfers/DiaoboList';
export { DiaoboToCheck } from './transfers/DiaoboToCheck';
