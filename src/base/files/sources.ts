/** Some are held as data, so only the latest are remembered. */
const most = 24;
const sources = new Map<string, string>();

/** Where a file that went up lately lies on this phone, or the picture's data, by its address on the server. */
export const sourceOf = (address: string) => sources.get(address);

export function rememberSource(uri: string, addresses: (string | undefined)[]) {
  for (const address of addresses) if (address) sources.set(address, uri);
  for (const address of [...sources.keys()].slice(0, -most)) sources.delete(address);
}
