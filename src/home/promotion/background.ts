import { navheight, screenHeight, screenWidth } from '@/base/constStr';
import type { PickedPicture } from '@/ui/media/ImagePicker';

/** A picture as wide as the screen. */
export interface Background {
  uri: string;
  height: number;
  fit: 'cover' | 'contain';
}

const highest = screenHeight - navheight;

/** A picture that would be higher than the page loses its edges. */
export function backgroundOf({
  uri,
  width,
  height,
}: Pick<PickedPicture, 'uri' | 'width' | 'height'>): Background {
  const whole = Math.trunc((height * screenWidth) / width);
  return whole > 0 && whole <= highest
    ? { uri, height: whole, fit: 'contain' }
    : { uri, height: highest, fit: 'cover' };
}
