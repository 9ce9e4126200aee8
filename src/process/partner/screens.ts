export { ExiteNoteAdd } from './ExiteNoteAdd';
export { ExiteNoteApproval, ExiteNoteDetail } from './ExiteNoteDetail';
export { ExiteNoteIndex } from './ExiteNoteIndex';
export { PartnerPaymentMenu } from './PartnerPaymentMenu';
