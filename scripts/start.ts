import { buildForBrowser } from './build.ts';
import { serveApp } from '../backend/serve.ts';

/** `npm start`: the app for the browser, with the demo backend behind it. PORT and DIST name other places. */
const port = Number(process.env.PORT || 8090);
const folder = process.env.DIST || 'dist';

buildForBrowser(folder);
await serveApp(port, folder);
console.log(`柘岭掌册已启动：http://localhost:${port}`);
