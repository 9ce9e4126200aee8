import type { StoredApplication } from '../applications.ts';

export const projects: StoredApplication[] = [];
