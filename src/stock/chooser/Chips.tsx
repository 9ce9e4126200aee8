import type { ComponentProps } from 'react';
import { colours } from '@/ui/colours';
import { ASSingleBox } from '@/ui/rows/ASSingleBox';

/** Chips for a field of the selection; nothing where there is nothing to choose. */
export const Chips = (chips: ComponentProps<typeof ASSingleBox>) =>
  chips.data?.length ? (
    <ASSingleBox {...chips} inactiveTextColor={colours.label} style={{ marginBottom: 1 }} />
  ) : null;
