/** A table as a file that Excel opens. */
export const spreadsheet = (lines: unknown[][]) =>
  new Response(`\uFEFF${lines.map((cells) => cells.join('\t')).join('\n')}`, {
    headers: { 'Content-Type': 'application/vnd.ms-excel; charset=utf-8' },
  });
