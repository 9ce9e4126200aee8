import { refuseCodes } from './codeGuard';
import { ScanInput } from './ScanInput';

/** For a panel over a page that scans: a code is refused there aloud, whether or not a field has the focus. */
export const RefusedScans = () => <ScanInput placeholder="" onEnterPress={refuseCodes} style={unseen} />;

const unseen = { position: 'absolute', width: 1, height: 1, opacity: 0 } as const;
