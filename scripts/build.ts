import { execFileSync } from 'node:child_process';
import { existsSync, globSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';

const sources = ['index.ts', 'app.json', 'package-lock.json', 'public/**/*', 'src/**/*'];
const changed = (path: string) => statSync(path).mtimeMs;

/** Builds the app for the browser, unless nothing changed since the last time. */
export function buildForBrowser(folder: string) {
  const built = join(folder, 'metadata.json');
  if (existsSync(built) && globSync(sources).every((path) => changed(path) < changed(built))) return;
  console.log('正在构建应用，首次需要一两分钟……');
  rmSync(folder, { recursive: true, force: true });
  exportApp('web', folder);
}

export function exportApp(platform: 'web' | 'android', folder: string, project = '.') {
  execFileSync('expo', ['export', '--platform', platform, '--output-dir', folder], {
    cwd: project,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  });
}
