import { readdirSync, readFileSync } from 'node:fs';

/** A picture of the demo. Every number has one, and a web page without an icon of its own the icon of any. */
export function picture(kind: 'banner' | 'door' | 'icon' | 'style', name: string) {
  const folder = `backend/pictures/${kind}`;
  const names = readdirSync(folder).sort();
  const file = names.includes(name) ? name : (names[parseInt(name, 10) % names.length] ?? names[0]!);
  return new Response(readFileSync(`${folder}/${file}`), {
    headers: {
      'Content-Type': file.endsWith('.png') ? 'image/png' : 'image/jpeg',
      'Cache-Control': 'max-age=3600',
    },
  });
}
