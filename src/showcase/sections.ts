import type { ComponentType } from 'react';

type Section = () => Promise<{ default: ComponentType }>;

/** One line a section. Each shows one component, or a few of a kind, in their main states. */
export const sections: Record<string, Section> = {
  Toast: () => import('./sections/ToastSection'),
};
