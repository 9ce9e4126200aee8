import { startBackend, unansweredCalls } from '../backend';
import { emptyDatabases } from './sqlite';

beforeEach(() => {
  localStorage.clear();
  emptyDatabases();
  startBackend();
});

afterEach(() => expect(unansweredCalls()).toEqual([]));
