export const routes = {
  ProjectBackOfficeMenu: 'ProjectBackOfficeMenu',
  saleParadigmMenu: 'SaleParadigmMenu',
  saleParadigmIndex: 'SaleParadigmIndex',
  addSale: 'AddSale',
} as const;
