import { serveApp } from '../backend/serve.ts';

/** `npm run backend`: the demo backend alone, for a phone or the development server. */
const port = Number(process.env.PORT || 8090);
await serveApp(port, 'dist');
console.log(`演示后端已启动：http://localhost:${port}`);
