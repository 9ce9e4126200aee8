import { zipSync } from 'fflate';
import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { refuse, service } from '../service.ts';
import type { World } from '../world.ts';

const types: Record<string, string> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  mp4: 'video/mp4',
  wav: 'audio/wav',
  pdf: 'application/pdf',
  txt: 'text/plain; charset=utf-8',
};
const typeOf = (name: string) => types[name.split('.').at(-1)!.toLowerCase()] ?? 'application/octet-stream';

/** One file of each kind, under the names that users see. Their ids are these keys. */
const samples = {
  door: ['door.jpg', '防盗门样品.jpg'],
  site: ['site.jpg', '安装现场.jpg'],
  video: ['door.mp4', '门锁演示.mp4'],
  installation: ['installation.mp4', '安装演示.mp4'],
  music: ['music.wav', '轻音乐.wav'],
  morning: ['morning.wav', '晨光.wav'],
  report: ['report.pdf', '产品检测报告.pdf'],
  contract: ['contract.docx', '销售合同.docx'],
  prices: ['prices.xlsx', '价格表.xlsx'],
  notes: ['notes.txt', '安装说明.txt'],
  afterSaleProcess: ['afterSaleProcess.png', '质量售后操作流程.png'],
  hotProduct: ['hotProduct.png', '爆款.png'],
} as const;

/** The files of one backend: the samples, and what is uploaded. */
class FileShelf {
  private readonly files = new Map<string, File>();
  private readonly world: World;

  constructor(world: World) {
    this.world = world;
    for (const [fileId, [path, name]] of Object.entries(samples)) {
      this.files.set(fileId, new File([readFileSync(`backend/samples/${path}`)], name));
    }
  }

  get = (fileId: string) => this.files.get(fileId);

  /** Keeps an upload and gives its record. */
  keep(file: File) {
    const fileId = randomUUID().replaceAll('-', '');
    this.files.set(fileId, file);
    return this.record(fileId);
  }

  sample = (name: keyof typeof samples) => this.record(name);

  private record(fileId: string) {
    const { name, size } = this.files.get(fileId)!;
    const url = `${this.world.origin}/demo/file/api/file/view?fileId=${fileId}`;
    return { fileId, url, downloadUrl: url, originalFilename: name, fileSize: size };
  }
}

/** For the records of other services: `filesOf(world).sample('door')` is a file as forms carry it. */
export const filesOf = (world: World) => world.shelf('files', () => new FileShelf(world));

function answer(file: File | undefined, disposition: 'inline' | 'attachment') {
  if (!file) return refuse('文件不存在');
  return new Response(file, {
    headers: {
      'Content-Type': typeOf(file.name),
      'Content-Disposition': `${disposition}; filename*=UTF-8''${encodeURIComponent(file.name)}`,
    },
  });
}

/** The file service. */
export const files = service('/file', {}, (world) => ({
  'api/file/upload': (call) =>
    call.files.length ? call.files.map((file) => filesOf(world).keep(file)) : refuse('没有收到文件'),
  'api/file/view': (call) => answer(filesOf(world).get(call.value('fileId')), 'inline'),
  'api/file/download': (call) => answer(filesOf(world).get(call.value('fileId')), 'attachment'),
  'api/file/downloadFiles': async ({ body }) => {
    const contents: Record<string, Uint8Array> = {};
    for (const fileId of body.fileIds ?? []) {
      const file = filesOf(world).get(fileId);
      if (!file) return refuse('文件不存在');
      const name = decodeURIComponent(file.name);
      contents[name in contents ? `${fileId}_${name}` : name] = new Uint8Array(await file.arrayBuffer());
    }
    return answer(new File([zipSync(contents)], 'files.zip'), 'attachment');
  },
}));
