import type { MediaItem } from '@/ui/media/mediaItem';

export interface Vehicle {
  plate: string;
  model?: string;
  load?: string;
  size?: string;
  own: boolean;
  bought?: string;
  hiredFrom?: string;
  hiredUntil?: string;
  owner?: { approver_name: string };
  driver?: { name: string; phone: string };
  phones?: string[];
  dept?: string;
  province?: string;
  city?: string;
  county?: string;
  address?: string;
  towns: string[];
  /** Paths such as "浙江-金华". */
  areas?: string[];
  trips: { from: string; doors: string }[];
  photos: MediaItem[];
  remark?: string;
}
