const sources = new Map<string, string>();

/** Where a file that went up since the app's start lies on this phone, by its address on the server. */
export const sourceOf = (address: string) => sources.get(address);

export function rememberSource(uri: string, addresses: (string | undefined)[]) {
  for (const address of addresses) if (address) sources.set(address, uri);
}
