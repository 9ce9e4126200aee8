export { AddSale } from './AddSale';
export { ProjectBackOfficeMenu } from './ProjectBackOfficeMenu';
export { SaleParadigmIndex } from './SaleParadigmIndex';
export { SaleParadigmMenu } from './SaleParadigmMenu';
