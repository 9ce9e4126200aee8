import type { ReceiptAddress } from '../records';

/** What the user has changed in his address book: the address as it is now, or none where he has deleted it. */
export interface AddressChange {
  id: ReceiptAddress['id'];
  address?: ReceiptAddress;
}

/** Whether an address that is shown is the one with this id in the address book. */
export const isSameAddress = (shown: ReceiptAddress | null | undefined, id: ReceiptAddress['id']) =>
  String(shown?.id ?? shown?.delivery_address_id) === String(id);
