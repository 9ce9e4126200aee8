import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { readCall } from './call.ts';
import { Faults } from './faults.ts';
import { Refusal, type Answer } from './service.ts';
import { services } from './services/index.ts';
import { World } from './world.ts';

const prefix = '/demo';

const envelope = (data: unknown, resultcode = 0, resultmsg = '操作成功') =>
  Response.json({ resultcode, resultmsg, data: data ?? null });

/** A backend with a state of its own. It runs behind a server, or in a test's own process. */
export function createBackend() {
  const world = new World();
  const faults = new Faults();
  const answers = new Map<string, Answer>();
  for (const { base, answers: build } of services) {
    for (const [path, answer] of Object.entries(build(world))) answers.set(base + path, answer);
  }
  /** Calls that no service answers. */
  const unknown: string[] = [];

  async function answer(request: Request): Promise<Response> {
    const url = new URL(request.url);
    world.origin ||= url.origin;
    const path = url.pathname.slice(prefix.length).replace(/\/{2,}/g, '/');
    const fault = await faults.meet(path);
    if (fault) return fault instanceof Refusal ? envelope(fault.data, fault.code, fault.text) : fault;

    const known = longestStart(answers.keys(), path);
    if (known === undefined) {
      unknown.push(`${request.method} ${path}`);
      return new Response('Not Found', { status: 404 });
    }
    const call = await readCall(request, path.slice(known.length));
    const person = world.personOf(call.token);
    if (call.token && call.token !== 'guest' && !person) return envelope(null, -2, '登录已过期');
    const result = await answers.get(known)!({ ...call, person });
    if (result instanceof Response) return result;
    return result instanceof Refusal ? envelope(result.data, result.code, result.text) : envelope(result);
  }

  const app = new Hono()
    // Pictures and pages of the demo show inside the app's isolated page.
    .use(async (context, next) => {
      await next();
      context.header('Cross-Origin-Resource-Policy', 'cross-origin');
      context.header('Cross-Origin-Embedder-Policy', 'credentialless');
    })
    .use(cors({ origin: (origin) => origin, credentials: true }))
    .all(`${prefix}/*`, (context) => answer(context.req.raw));

  return { app, world, faults, unknown };
}

export type Backend = ReturnType<typeof createBackend>;

/** The longest address that `path` begins with, whole parts only. */
function longestStart(addresses: Iterable<string>, path: string) {
  return [...addresses]
    .filter((address) => path === address || path.startsWith(`${address}/`))
    .sort((a, b) => b.length - a.length)[0];
}
