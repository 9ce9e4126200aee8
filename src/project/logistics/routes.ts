/** The server names the notes in its menu, and may come to call them otherwise: that name gets a line of its own. */
export const routes = {
  trans_manager: 'LogisticsMenu',
  ShipNoteList: 'ShipNoteList',
  invoiceDetails: 'InvoiceDetails',
  diaoboList: 'DiaoboList',
  diaoboDetail: 'DiaoboDetail',
  diaoboToCheck: 'DiaoboToCheck',
} as const;
