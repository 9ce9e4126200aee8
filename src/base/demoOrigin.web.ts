/** The server that serves the page serves the demo backend too. */
export const demoOrigin = process.env.EXPO_PUBLIC_DEMO_ORIGIN || window.location.origin;
