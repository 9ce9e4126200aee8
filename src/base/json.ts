/** What a JSON text holds; undefined where there is none, or a broken one. */
export function readJson<T = any>(text: string | null | undefined): T | undefined {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return undefined;
  }
}
