/** Browsers that read no barcodes by themselves load a decoder, which would come from a stranger's server. */
export async function prepareDecoder() {
  const { prepareZXingModule } = await import('barcode-detector');
  prepareZXingModule({
    overrides: { locateFile: () => require('zxing-wasm/reader/zxing_reader.wasm') },
  });
}

/** Of the camera whose picture shows. */
export function hasTorch() {
  const stream = document.querySelector('video')?.srcObject as MediaStream | null;
  const abilities = stream?.getVideoTracks()[0]?.getCapabilities() as { torch?: boolean } | undefined;
  return Boolean(abilities?.torch);
}
