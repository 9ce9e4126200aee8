import { service } from '../service.ts';

/** Hears of every QR code that the app makes. */
export const qrCards = service('/qrCards/emqr', {}, () => ({
  up: () => null,
  upurl: () => null,
}));
