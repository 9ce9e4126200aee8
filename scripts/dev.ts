import { spawn } from 'node:child_process';

/** `npm run dev`: the app with fast refresh on port 8081, and a backend that restarts when it changes. */
const port = process.env.PORT || '8090';

const run = (command: string, args: string[], env = {}) =>
  spawn(command, args, { stdio: 'inherit', env: { ...process.env, ...env } });

const backend = run('node', ['--watch', 'scripts/backend.ts']);
const app = run('expo', ['start', '--web', '--port', '8081'], {
  EXPO_PUBLIC_DEMO_ORIGIN: `http://localhost:${port}`,
});
app.on('exit', () => backend.kill());
