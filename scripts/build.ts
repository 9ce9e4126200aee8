import { execFileSync } from 'node:child_process';
import { existsSync, globSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const configs = ['.env', 'app.json', 'babel.config.js', 'metro.config.js', 'package-lock.json'];
const sources = [...configs, 'index.ts', 'public/**/*', 'src/**/*'];
const changed = (path: string) => statSync(path).mtimeMs;

/** What a build takes over from the environment. */
const settings = JSON.stringify(
  Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')),
);

/** Builds the app for the browser, unless neither its sources nor its settings changed since the last time. */
export function buildForBrowser(folder: string) {
  const built = join(folder, 'settings.json');
  const isBuilt = existsSync(built) && readFileSync(built, 'utf8') === settings;
  if (isBuilt && globSync(sources).every((path) => changed(path) < changed(built))) return;
  console.log('正在构建应用，首次需要一两分钟……');
  rmSync(folder, { recursive: true, force: true });
  exportApp('web', folder);
  writeFileSync(built, settings);
}

export function exportApp(platform: 'web' | 'android', folder: string, project = '.') {
  execFileSync('expo', ['export', '--platform', platform, '--output-dir', folder], {
    cwd: project,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  });
}
