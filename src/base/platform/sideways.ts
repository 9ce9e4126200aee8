/** On a phone scroll views and pagers agree among themselves which of them follows a finger. */
export function installSidewaysScrolling() {}
