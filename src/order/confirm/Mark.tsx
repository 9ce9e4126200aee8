import { Size } from '@/app/constStr';
import { IconFont } from '@/ui/IconFont';

/** The mark in front of one of several choices. */
export const Mark = ({ chosen }: { chosen: boolean }) => (
  <IconFont
    name={chosen ? 'duoxuanxuanzhong' : 'duoxuandaixuan'}
    size={Size(18)}
    color={chosen ? '#58a0ff' : '#666666'}
  />
);
