/** A phone starts at the home tab. */
export function openStartLink() {}
