/** A browser has no store that its own page could not read: secrets lie with everything else. */
export { default as vault } from '@react-native-async-storage/async-storage';
