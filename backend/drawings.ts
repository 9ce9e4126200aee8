/** Pictures of the demo, drawn on request: doors in many looks, and banners with a row of them. */

const svg = (width: number, height: number, art: string) =>
  new Response(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${art}</svg>`,
    { headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' } },
  );

const gradient = (id: string, from: string, to: string, direction = 'x2="0" y2="1"') =>
  `<linearGradient id="${id}" x1="0" y1="0" ${direction}><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

const rect = (x: number, y: number, width: number, height: number, look: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" ${look}/>`;

/** Leaf in light and shade, and the wall behind. */
const colors = [
  ['#7A4B33', '#55301F', '#F3ECE4'],
  ['#F4F1EA', '#DAD4C8', '#C9D3DC'],
  ['#5D6670', '#3F464E', '#EDEFF2'],
  ['#2F5D50', '#1E4038', '#EFF2EC'],
  ['#A5432F', '#7B2C1D', '#F6EDE8'],
  ['#2C3E5C', '#1A2740', '#E9EEF5'],
  ['#B98A56', '#93693A', '#F5F1EA'],
] as const;

const groove = 'rx="3" fill="#000" fill-opacity=".1" stroke="#fff" stroke-opacity=".22" stroke-width="1.5"';
const glass = 'rx="3" fill="#DDEBF5" fill-opacity=".85" stroke="#000" stroke-opacity=".2" stroke-width="1.5"';

/** What is on a leaf 120 wide and 250 high. */
const panels = [
  rect(16, 18, 88, 92, groove) + rect(16, 126, 88, 106, groove),
  [0, 1, 2, 3].map((row) => rect(16, 18 + row * 55, 88, 44, groove)).join(''),
  rect(18, 0, 3, 250, 'fill="#fff" fill-opacity=".2"') + rect(40, 30, 16, 190, glass),
  [0, 1, 2, 3, 4, 5, 6]
    .map((slat) => rect(14 + slat * 11, 0, 2, 250, 'fill="#000" fill-opacity=".14"'))
    .join(''),
  rect(16, 18, 88, 110, glass) + rect(58, 18, 3, 110, 'fill="#fff"') + rect(16, 146, 88, 86, groove),
];

function doorLeaf(kind: number, x: number, y: number, scale = 1) {
  const [light, shade] = colors[kind % colors.length]!;
  const id = `leaf${kind}-${x}`;
  return `<g transform="translate(${x} ${y}) scale(${scale})">
    <defs>${gradient(id, light, shade, 'x2="1" y2="1"')}</defs>
    ${rect(-9, -9, 138, 259, `fill="${shade}" rx="2"`)}
    ${rect(0, 0, 120, 250, `fill="url(#${id})"`)}
    ${panels[kind % panels.length]}
    ${rect(105, 112, 8, 46, 'rx="4" fill="#E8C98B"')}
    <circle cx="109" cy="124" r="2.5" fill="#7A5B25"/>
  </g>`;
}

/** One door against a wall. */
export const drawDoor = (kind: number) => {
  const wall = colors[kind % colors.length]![2];
  return svg(
    400,
    400,
    `${rect(0, 0, 400, 400, `fill="${wall}"`)}
    ${rect(0, 352, 400, 48, 'fill="#000" fill-opacity=".07"')}
    <ellipse cx="200" cy="354" rx="120" ry="8" fill="#000" fill-opacity=".12"/>
    ${doorLeaf(kind, 134, 64, 1.15)}
    <path d="M0 0h150L40 352H0z" fill="#fff" fill-opacity=".22"/>`,
  );
};

const banners = [
  {
    title: '全屋门墙一体',
    text: '2027 春季新品 · 抢先订货',
    from: '#2F7BF2',
    to: '#8CC4FF',
    doors: [5, 1, 2],
  },
  {
    title: '旺季备货返利',
    text: '满 50 樘立减 · 详情见公告',
    from: '#E8613C',
    to: '#FFC08A',
    doors: [4, 6, 0],
  },
  { title: '工厂直发到店', text: '七大基地 · 72 小时装车', from: '#12867C', to: '#7FDCC0', doors: [3, 8, 9] },
];

export const drawBanner = (index: number) => {
  const { title, text, from, to, doors } = banners[index % banners.length]!;
  return svg(
    1000,
    420,
    `<defs>${gradient('ground', from, to, 'x2="1" y2="0.4"')}</defs>
    ${rect(0, 0, 1000, 420, 'fill="url(#ground)"')}
    <circle cx="760" cy="190" r="260" fill="#fff" fill-opacity=".12"/>
    <circle cx="90" cy="420" r="170" fill="#fff" fill-opacity=".08"/>
    ${rect(0, 378, 1000, 42, 'fill="#000" fill-opacity=".08"')}
    ${doors.map((kind, place) => doorLeaf(kind, 560 + place * 142, 98 - (place % 2) * 22, 1.12 + (place % 2) * 0.088)).join('')}
    <g fill="#fff" font-family="PingFang SC, Noto Sans CJK SC, Microsoft YaHei, sans-serif">
      <text x="56" y="184" font-size="66" font-weight="bold">${title}</text>
      <text x="58" y="244" font-size="30" fill-opacity=".92">${text}</text>
    </g>
    ${rect(58, 280, 168, 52, 'rx="26" fill="#fff"')}
    <text x="142" y="315" font-size="25" text-anchor="middle" fill="${from}" font-family="PingFang SC, Noto Sans CJK SC, Microsoft YaHei, sans-serif">查看详情</text>`,
  );
};

const icons: Record<string, string> = {
  stores: 'M4 10v10h16V10M3 10l2-6h14l2 6a3 3 0 0 1-6 0 3 3 0 0 1-6 0 3 3 0 0 1-6 0zM10 20v-5h4v5',
  genuine: 'M12 3l8 3v6c0 5-3.5 8-8 9-4.5-1-8-4-8-9V6zM8.5 12l2.5 2.5 4.5-5',
  bridge: 'M3 5h18v14H3zM3 9.5h18M6 7.2h.1M9 7.2h.1M9 14h6M12.5 11.5L15 14l-2.5 2.5',
  statement: 'M6 3h12v18l-3-2-3 2-3-2-3 2zM9 8l3 4 3-4M12 12v5M9.5 14h5',
};

/** The icon of a module that is a web page. */
export const drawIcon = (module: string) =>
  svg(
    46,
    46,
    `<g transform="translate(2 2) scale(1.75)" fill="none" stroke="#3D8BFF" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round"><path d="${icons[module] ?? 'M4 4h16v16H4z'}"/></g>`,
  );
