import { colours } from '@/ui/colours';
import { stateColours } from '@/ui/stateColours';

/** Codes come as numbers or as texts. */
type Code = number | string | boolean | null | undefined;

/**
 * By the status of a plan: made, waiting for a vehicle, for its money check, passed, refused, waiting for its customers,
 * loaded.
 */
const planColours: Record<string, string> = {
  1: colours.label,
  2: '#7A8CF0',
  3: stateColours.waiting,
  4: stateColours.passed,
  5: stateColours.refused,
  6: '#43A5C5',
  7: '#35C1AA',
};

/** By the status of a demand for borrowed goods: waiting for its audit, passed, refused, allocated. */
const joinColours: Record<string, string> = {
  1: stateColours.waiting,
  2: stateColours.passed,
  3: stateColours.refused,
  4: '#7A8CF0',
};

const fittingTypes: Record<string, string> = { 1: '配件', 2: '含配件' };

export const getStatusColor = (status: Code) => planColours[String(status)] ?? colours.faint;
export const getJoinStatusColor = (status: Code) => joinColours[String(status)] ?? colours.faint;

/** Empty for a plan without fittings. */
export const getFittingType = (isFitting: Code) => fittingTypes[String(Number(isFitting))] ?? '';

/** Of a plan of fittings alone. */
export const isFittingPlan = (isFitting: Code) => Number(isFitting) === 1;
