import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import type { Server } from 'node:http';
import { createBackend } from './index.ts';

/** Serves a new demo backend, and beside it the app that was built into `folder`. */
export function serveApp(port: number, folder: string) {
  const backend = createBackend();
  backend.app.use(async (context, next) => {
    await next();
    context.header('Cross-Origin-Opener-Policy', 'same-origin');
  });
  backend.app.use(serveStatic({ root: folder }));
  return new Promise<typeof backend & { server: Server }>((done) => {
    const server = serve({ fetch: backend.app.fetch, port }, () =>
      done({ ...backend, server: server as Server }),
    );
  });
}
