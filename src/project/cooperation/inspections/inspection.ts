import { listOf } from '@/kit/listOf';
import type { MediaItem } from '@/ui/media/mediaItem';
import type { ScoreSection } from './scoring';

/** A project that somebody has won. */
export interface WonProject {
  projectid?: string | number;
  name?: string;
  /** Of who won it. */
  biduserphone?: string;
  addr?: string;
  bidder?: string;
  projectPrice?: string | number;
  /** What doors there are, joined by commas. */
  typenames?: string;
}

/** What an inspector fills in. */
export interface Inspection {
  project?: WonProject;
  build: string;
  floor: string;
  checkusername: string;
  pjPerson: string;
  jctime: string;
  img: MediaItem[];
  scoreItem: ScoreSection[];
  remark: string;
}

/** The inspection as the server sends it. */
export interface StoredInspection extends Omit<WonProject, 'name'>, Partial<Omit<Inspection, 'project'>> {
  projectName?: string;
  /** What is scored has changed since; then nothing else is there. */
  isChanged?: unknown;
}

export const emptyInspection: Inspection = {
  build: '',
  floor: '',
  checkusername: '',
  pjPerson: '',
  jctime: '',
  img: [],
  scoreItem: [],
  remark: '',
};

export const formOf = (stored: StoredInspection): Inspection => ({
  project: {
    name: stored.projectName,
    projectid: stored.projectid,
    biduserphone: stored.biduserphone,
    typenames: stored.typenames,
  },
  build: stored.build ?? '',
  floor: stored.floor ?? '',
  checkusername: stored.checkusername ?? '',
  pjPerson: stored.pjPerson ?? '',
  jctime: stored.jctime ?? '',
  img: listOf(stored.img),
  scoreItem: listOf(stored.scoreItem),
  remark: stored.remark ?? '',
});
