/** The developers' page is part of the browser build alone. */
export {};
