/** A browser has no text scaling of its own that reaches into a page's fixed sizes. */
export function installTextDefaults() {}
