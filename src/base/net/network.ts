import { getNetworkStateAsync } from 'expo-network';

/** False only where the phone is sure to have none. */
export const hasNetwork = () =>
  getNetworkStateAsync().then(
    (state) => state?.isConnected !== false,
    () => true,
  );
