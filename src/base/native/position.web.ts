import { Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync } from 'expo-location';

export async function findPosition() {
  const known = await getLastKnownPositionAsync({ maxAge: 600_000 });
  return (known ?? (await getCurrentPositionAsync({ accuracy: Accuracy.Low }))).coords;
}
