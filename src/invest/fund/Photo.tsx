import { mediaAddress, type MediaItem } from '@/ui/media/mediaItem';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { TesmarImages } from '@/ui/pictures/TesmarImages';
import { Touch } from '@/ui/press/Touch';

export type OpenPhotos = (photos: MediaItem[], position: number) => void;

interface PhotoProps {
  /** Those of its group. */
  photos: MediaItem[];
  position: number;
  /** The title of the group. */
  label: string;
  size: number;
  onOpen: OpenPhotos;
}

/** One photo of an application. A tap opens it large, with the others of its group beside it. */
export const Photo = ({ photos, position, label, size, onOpen }: PhotoProps) => (
  <Touch aria-label={`${label}${position + 1}`} onPress={() => onOpen(photos, position)}>
    <RemotePicture
      uri={mediaAddress(photos[position])}
      placeholder={<Picture name={TesmarImages.load_bg} size={size} />}
      style={{ width: size, height: size, borderRadius: 3 }}
    />
  </Touch>
);
