/** A phone runs the app once. */
export function followOtherTabs() {}
