import type { TrainRecord } from '../types';
import { enteredStore } from '../store';

/** Whether the trains are those of the base general store. A screen asks once, when it opens. */
export const isBaseStore = () => enteredStore() === 'basestore';

/** Everything is on it that its plan wants. */
export const isComplete = ({ state }: TrainRecord) => String(state) === '2';

export const mayEdit = ({ isedit }: TrainRecord) => String(isedit) === '1';

/** Teal marks a complete train. */
export const completeColor = '#10dbdd';
