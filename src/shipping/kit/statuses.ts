import { colours } from '@/ui/colours';

/** Codes come as numbers or as texts. */
type Code = number | string | boolean | null | undefined;

/**
 * By the status of a plan: made, waiting for a vehicle, for its money check, passed, refused, waiting for its customers,
 * loaded.
 */
const planColours: Record<string, string> = {
  1: colours.orange,
  2: '#7A8CF0',
  3: '#E0863A',
  4: colours.blue,
  5: '#F95A5A',
  6: '#43A5C5',
  7: '#35C1AA',
};

const joinColours: Record<string, string> = {
  1: colours.orange,
  2: '#35C1AA',
  3: '#F95A5A',
  4: colours.blue,
};

const fittingTypes: Record<string, string> = { 1: '配件', 2: '含配件' };

export const getStatusColor = (status: Code) => planColours[String(status)] ?? colours.faint;
export const getJoinStatusColor = (status: Code) => joinColours[String(status)] ?? colours.faint;

/** Empty for a plan without fittings. */
export const getFittingType = (isFitting: Code) => fittingTypes[String(Number(isFitting))] ?? '';

/** Of a plan of fittings alone. */
export const isFittingPlan = (isFitting: Code) => Number(isFitting) === 1;
