/** Whose goods a screen works on. Each store has scans, kinds of business and a last choice of its own. */
export type Store = 'stock' | 'basestore';

let entered: Store = 'stock';

/** The store that a menu entered last. A screen that belongs to one of them names it and does not ask here. */
export const enteredStore = () => entered;

/** "basestore" enters the base general store, anything else the ordinary stock. */
export const enterStore = (kind?: string | null) => {
  entered = kind?.toLowerCase() === 'basestore' ? 'basestore' : 'stock';
};
