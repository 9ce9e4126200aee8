import { startBackend, unansweredCalls } from '../backend';

beforeEach(() => {
  localStorage.clear();
  startBackend();
});

afterEach(() => expect(unansweredCalls()).toEqual([]));
