/** The phone's camera reads barcodes by itself. */
export async function prepareDecoder() {}

export const hasTorch = () => true;
