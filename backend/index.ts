import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { readCall } from './call.ts';
import { Faults } from './faults.ts';
import { modules } from './modules.ts';
import { Refusal, refuse, type Answer } from './service.ts';
import { mistakeIn, type Terms } from './terms.ts';
import { World } from './world.ts';

const prefix = '/demo';

const envelope = (data: unknown, resultcode = 0, resultmsg = '操作成功') =>
  Response.json({ resultcode, resultmsg, data: data ?? null });

/** A phone in the same network finds this server at another address than the computer on which it runs. */
async function readdressed(reply: Response, known: string, caller: string) {
  if (known === caller || !/json|html/.test(reply.headers.get('Content-Type') ?? '')) return reply;
  return new Response((await reply.text()).replaceAll(known, caller), reply);
}

/** Every address with its answer. */
function answersIn(world: World) {
  const answers = new Map<string, { answer: Answer; terms: Terms }>();
  for (const { base, terms, answers: build } of modules.flatMap(({ services }) => services)) {
    for (const [name, answer] of Object.entries(build(world))) {
      answers.set(name ? `${base}/${name}` : base, { answer, terms: { ...terms, ...answer.terms } });
    }
  }
  return answers;
}

/** A backend with a state of its own. It runs behind a server, or in a test's own process. */
export function createBackend() {
  const world = new World();
  const faults = new Faults();
  const answers = answersIn(world);
  world.addresses = [...answers.keys()];
  world.home = Object.assign({}, ...modules.map(({ home }) => home));
  /** Calls that no service answers, or that come in another way than their service wants. */
  const wrongCalls: string[] = [];

  async function answer(request: Request): Promise<Response | Refusal | unknown> {
    const url = new URL(request.url);
    world.origin ||= url.origin;
    const path = url.pathname.slice(prefix.length).replace(/\/{2,}/g, '/');
    const fault = await faults.meet(path);
    if (fault) return fault;

    let known = path;
    while (known && !answers.has(known)) known = known.slice(0, known.lastIndexOf('/'));
    if (!known) {
      wrongCalls.push(`${request.method} ${path}`);
      return new Response('Not Found', { status: 404 });
    }
    const call = await readCall(request, path.slice(known.length));
    const person = world.personOf(call.token);
    if (call.token && call.token !== 'guest' && !person) {
      // Who tries a real service beside the demo stays logged in there.
      return world.isOwn(call.token) ? refuse('登录已过期', -2) : refuse('演示后端不认识这个登录');
    }
    const { answer, terms } = answers.get(known)!;
    const mistake = mistakeIn({ ...call, person }, terms);
    if (mistake) {
      wrongCalls.push(`${request.method} ${known} has ${mistake}`);
      return refuse(wrongCalls.at(-1)!);
    }
    return answer({ ...call, person });
  }

  async function reply(request: Request) {
    const result = await answer(request);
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
    .all(`${prefix}/*`, async ({ req }) =>
      readdressed(await reply(req.raw), world.origin, new URL(req.url).origin),
    );

  return { app, world, faults, wrongCalls };
}

export type Backend = ReturnType<typeof createBackend>;
