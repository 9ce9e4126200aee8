/** Where a phone finds the demo backend: the computer that runs the Android emulator. */
export const demoOrigin = process.env.EXPO_PUBLIC_DEMO_ORIGIN || 'http://10.0.2.2:8090';
