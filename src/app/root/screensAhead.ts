/** A phone has all screens at hand. */
export function fetchScreens() {}
