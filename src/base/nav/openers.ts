interface User {
  uid: string;
  phone: string;
}

/** Who opened the screens above the tabs, by the keys of their places; nobody for a guest. The last one is in front. */
export const openers = new Map<string, Promise<User | undefined>>();
