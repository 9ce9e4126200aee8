import { serveApp } from '../backend/serve.ts';

/** `npm run backend`: the demo backend alone, for a phone or the development server. */
await serveApp(Number(process.env.PORT || 8090), 'dist');
