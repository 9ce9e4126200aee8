import { startBackend, wrongCalls } from '../backend';
import { emptyDatabases } from './sqlite';

beforeEach(() => {
  localStorage.clear();
  emptyDatabases();
  startBackend();
});

afterEach(() => expect(wrongCalls()).toEqual([]));
