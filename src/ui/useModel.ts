import { useEffect, useReducer, useState } from 'react';
import type { Model } from '@/kit/Model';

/** Holds a model for as long as a function component is drawn, and redraws that when the model changes. */
export function useModel<M extends Model>(create: () => M): M {
  const [model] = useState(create);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    model.subscribe(redraw);
    return () => model.dispose();
  }, [model]);
  return model;
}
