import type { Person } from './people.ts';

type Fields = Record<string, unknown>;

/** One request, as a service reads it. */
export interface Call {
  method: string;
  /** A value by its name: a pair of the path, of the query, a field of the body or of its `data`. */
  value(name: string): string;
  /** What stands where. */
  places: Record<'path' | 'query' | 'body', Fields>;
  /** The whole body: a list or a record; empty for a GET. */
  body: any;
  files: File[];
  header(name: string): string;
  token: string;
  /** Who sends it; absent for a guest. */
  person?: Person;
}

/** `/page/2/pagesize/10` */
function readPairs(path: string): Fields {
  const parts = path.split('/').filter(Boolean).map(decodeURIComponent);
  return Object.fromEntries(parts.flatMap((name, i) => (i % 2 === 0 ? [[name, parts[i + 1] ?? '']] : [])));
}

async function readBody(request: Request): Promise<{ body: any; files: File[] }> {
  if (request.method === 'GET') return { body: {}, files: [] };
  if (/form/.test(request.headers.get('content-type') ?? '')) {
    const fields = [...((await request.formData()) as unknown as Iterable<[string, string | File]>)];
    const files = fields.flatMap(([, value]) => (value instanceof File ? [value] : []));
    return { body: Object.fromEntries(fields), files };
  }
  const text = await request.text();
  const body = text ? JSON.parse(text) : {};
  // The user centre takes its fields as one Base64 text.
  if (typeof body.data === 'string' && /^[A-Za-z0-9+/]+=*$/.test(body.data)) {
    try {
      return { body: { data: JSON.parse(atob(body.data)) }, files: [] };
    } catch {
      // An ordinary text that only looks like Base64.
    }
  }
  return { body, files: [] };
}

const tokenHeaders = ['access-token', 'access_token', 'workflow-token', 'alitoken', 'token'];

export async function readCall(request: Request, path: string): Promise<Omit<Call, 'person'>> {
  const { body, files } = await readBody(request);
  const inner = typeof body.data === 'object' && body.data !== null ? body.data : {};
  const places = {
    path: readPairs(path),
    query: Object.fromEntries(new URL(request.url).searchParams),
    body: { ...inner, ...body },
  };
  const fields: Fields = { ...places.body, ...places.query, ...places.path };
  const value = (name: string) => String(fields[name] ?? '');
  const header = (name: string) => request.headers.get(name) ?? '';
  const token = value('token') || value('accessToken') || tokenHeaders.map(header).find(Boolean) || '';
  return { method: request.method, places, body, files, value, header, token };
}
