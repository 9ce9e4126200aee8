/** The phone's camera reads barcodes by itself. */
export function prepareDecoder() {}

export const hasTorch = () => true;
