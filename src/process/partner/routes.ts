export const routes = {
  ExiteNoteIndex: 'ExiteNoteIndex',
  ExiteNoteAdd: 'ExiteNoteAdd',
  ExiteNoteApproval: 'ExiteNoteApproval',
  ExiteNoteDetail: 'ExiteNoteDetail',
  PartnerPaymentMenu: 'PartnerPaymentMenu',
} as const;
