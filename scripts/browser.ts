import { execFileSync } from 'node:child_process';

const find = (command: string) => {
  try {
    return execFileSync('which', [command], { encoding: 'utf8' }).trim();
  } catch {
    return '';
  }
};

/** The Chromium on this machine, installed where Debian's packages are to be had. CHROMIUM names another one. */
export function chromiumPath() {
  const known = process.env.CHROMIUM || find('chromium') || find('google-chrome');
  if (known) return known;
  if (!find('apt-get')) throw new Error('No Chromium found. Install it, or name one with CHROMIUM.');
  execFileSync('apt-get', ['update'], { stdio: 'ignore' });
  execFileSync('apt-get', ['install', '-y', 'chromium', 'fonts-noto-cjk'], { stdio: 'ignore' });
  return find('chromium');
}
