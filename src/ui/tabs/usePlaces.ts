import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** Where a tab stands in its bar. */
export interface TabPlace {
  x: number;
  width: number;
}

/** Measures the tabs of a bar that are as wide as their texts. */
export function usePlaces(count: number) {
  const [measured, setMeasured] = useState<Record<number, TabPlace>>({});
  const measure = (index: number) => (event: LayoutChangeEvent) => {
    const { x, width } = event.nativeEvent.layout;
    setMeasured((places) => ({ ...places, [index]: { x, width } }));
  };
  const places = Array.from({ length: count }, (_, index) => measured[index]);
  return { measure, places: places.every((place) => place !== undefined) ? places : [] };
}
