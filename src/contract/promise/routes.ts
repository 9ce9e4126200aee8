export const routes = { projectPromise: 'ProjectPromise' } as const;
