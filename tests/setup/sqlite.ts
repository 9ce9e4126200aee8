import { DatabaseSync } from 'node:sqlite';

/** Stands for the phone's SQLite driver: the same database, in the memory of the test's own process. */
const files = new Map<string, DatabaseSync>();

export async function openDatabaseAsync(name: string) {
  const database = files.get(name) ?? new DatabaseSync(':memory:');
  files.set(name, database);
  return {
    execAsync: async (sql: string) => database.exec(sql),
    getAllAsync: async (sql: string, values: unknown[] = []) =>
      database
        .prepare(sql)
        .all(...values.map(asBound))
        .map((row) => ({ ...row })),
    closeAsync: async () => {
      if (database.isTransaction) database.exec('ROLLBACK');
    },
  };
}

const asBound = (value: any) => (typeof value === 'boolean' ? Number(value) : (value ?? null));

/** Leaves the tables, which objects that outlive a test have made, and takes their rows. */
export function emptyDatabases() {
  for (const database of files.values()) {
    const tables = database.prepare("SELECT name FROM sqlite_master WHERE type = 'table'").all();
    for (const { name } of tables) database.exec(`DELETE FROM "${name}"`);
  }
}
