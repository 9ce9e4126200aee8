const secretName = '(?:pwd|oldpwd|newpwd|password|yzm|[a-z_]*token)';
const blank = '***';

const inPath = /(\/[a-z_]*token\/)[^/?#]+/gi;
const inQuery = new RegExp(`([?&]${secretName}=)[^&#]*`, 'gi');
const inJson = new RegExp(`("${secretName}"\\s*:\\s*)("(?:[^"\\\\]|\\\\.)*"|[^,}\\]\\s]+)`, 'gi');
/** The user centre takes its fields, passwords among them, as one Base64 text. */
const inBase64 = /("data"\s*:\s*)"[A-Za-z0-9+/=]{16,}"/g;

/** Blanks passwords, codes and tokens in an address or a JSON text, and leaves its form as it is. */
export const redact = (text: string) =>
  text
    .replace(inPath, `$1${blank}`)
    .replace(inQuery, `$1${blank}`)
    .replace(inJson, `$1"${blank}"`)
    .replace(inBase64, `$1"${blank}"`);
