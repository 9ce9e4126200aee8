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
  province?: string;
  city?: string;
  county?: string;
  address?: string;
  towns: string[];
  trips: { from: string; doors: string }[];
  photos: MediaItem[];
  remark?: string;
}
