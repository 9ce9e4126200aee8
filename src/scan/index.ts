export { BluetoothSwitch } from './BluetoothSwitch';
export { codesIn } from './codes';
export { lookupFailed, type ScanFate, type ScanLookupError, type ScanOutcome } from './outcome';
export { PlusMinus } from './PlusMinus';
export { ScanBar } from './ScanBar';
export { ScanInput } from './ScanInput';
export { ScanQueue, type Scan } from './ScanQueue';
export { scanWords, type ScanWords } from './words';
