import { StateTag } from '@/ui/marks/StateTag';
import type { StepStatus } from './reviewed';

/** By status: waits, has passed, has not. */
export const stateLooks = [
  { textColor: '#85A8CD', color: '#E8F2FD' },
  { textColor: '#08CFD1', color: '#CEF5F6' },
  { textColor: '#FCAB52', color: '#FEEEDC' },
] as const;

interface StateBadgeProps {
  text?: string | null;
  status: StepStatus;
  /** See `StateTag`. */
  corner?: boolean;
}

/** How far a record or one of its steps has come. */
export const StateBadge = ({ status, ...tag }: StateBadgeProps) => (
  <StateTag {...tag} {...stateLooks[status]} />
);
