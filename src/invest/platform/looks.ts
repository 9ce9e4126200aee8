import type { GlyphName } from '@/ui/icons/glyphs';
import type { Project } from './lumpSum';

export interface Look {
  /** From left to right. */
  ground: [string, string];
  /** Tells in the corner how things stand. */
  stamp?: { glyph: GlyphName; color: string };
}

const plain: Look = { ground: ['#00A9D2', '#24CBF4'] };
const open: Look = { ...plain, stamp: { glyph: 'zhaobiaozhong', color: '#15C6F1' } };
const signedUp: Look = {
  ground: ['#368CFF', '#80C7FF'],
  stamp: { glyph: 'yibaoming', color: '#58A0FF' },
};
const closed: Look = {
  ground: ['#6C85A5', '#AABECE'],
  stamp: { glyph: 'yizhaobiao', color: '#D6E0E9' },
};
const won: Look = {
  ground: ['#00AB98', '#62D7BA'],
  stamp: { glyph: 'jingbiaochenggong', color: '#08D1B0' },
};
const lost: Look = {
  ground: ['#F59124', '#F6B56E'],
  stamp: { glyph: 'jingbiaoshibai', color: '#FCAB52' },
};

/** The look of a project's page. */
export function lookOf({ phase, standing }: Project): Look {
  if (phase === 'open') return standing === 'signedUp' ? signedUp : open;
  if (phase === 'closed') return standing === 'won' ? won : standing === 'lost' ? lost : closed;
  return plain;
}
