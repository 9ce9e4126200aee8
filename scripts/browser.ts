import { execFileSync } from 'node:child_process';

const find = (command: string) => {
  try {
    return execFileSync('which', [command], { encoding: 'utf8' }).trim();
  } catch {
    return '';
  }
};

const installed = () => process.env.CHROMIUM || find('chromium') || find('google-chrome');

/** The Chromium on this machine, installed where Debian's packages are to be had. CHROMIUM names another one. */
export function chromiumPath() {
  if (installed()) return installed();
  console.log('正在安装 Chromium……');
  try {
    execFileSync('apt-get', ['update'], { stdio: 'ignore' });
    execFileSync('apt-get', ['install', '-y', 'chromium', 'fonts-noto-cjk'], { stdio: 'ignore' });
  } catch {
    // What was missing still is.
  }
  if (installed()) return installed();
  throw new Error(
    'There is no Chromium, and it could not be installed. Install the packages "chromium" and "fonts-noto-cjk", or name a browser with CHROMIUM.',
  );
}
