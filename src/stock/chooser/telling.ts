import type { Pending } from '@/base/outcome';
import { Toast } from '@/ui/Toast';

/** Tells the user why a list failed that he has not opened yet. */
export function telling<T>(request: Pending<T>, words = (text: string) => text) {
  void request.then((outcome) => !outcome.ok && Toast.show(words(outcome.text)));
  return request;
}
