import { createContext } from 'react';

/**
 * What is itself swiped sideways on a page below a tab says so while a finger is on it: the page then stays where it is.
 */
export const HoldPages = createContext((_isHeld: boolean) => {});
