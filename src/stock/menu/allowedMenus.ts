import { defaultMenus } from './defaultMenus';

/** The entries that the server grants to a user by their ids; without such a list he has them all. */
export function allowedMenus(models?: (string | number)[] | null) {
  if (!models?.length) return defaultMenus;
  const granted = models.flatMap((wanted) => defaultMenus.find(({ id }) => id === String(wanted)) ?? []);
  // Whatever he has, he may sort it.
  const sorting = defaultMenus.filter(
    ({ id }) => id === 'sortMenu' && !granted.some((entry) => entry.id === id),
  );
  return [...granted, ...sorting];
}
