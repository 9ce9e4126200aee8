import type { Outcome } from '@/base/outcome';
import { ownPhone } from '@/base/storage/store';
import type { Period } from '@/kit/period';
import { scanDatabases } from '../cache/database';
import { scansIn, type Found } from '../cache/ScanCache';

export interface ScanRecord {
  scan: string;
  time: string;
  /** Null where no lookup had ended. */
  issuccess: Found | null;
  countent: string | null;
}

/** The phone keeps them, also for what is scanned while the base general store is open. */
const db = scanDatabases.stock;

/** Each barcode of the user once, as he submitted it last. */
const newest = `(SELECT scan, type, effectiveType, issuccess, max(time) AS time FROM ${scansIn('_sent')}
  WHERE time BETWEEN ? AND ? GROUP BY scan)`;

/** Ends are minutes; the last one counts whole. */
const within = ({ startDate, endDate }: Period) => [startDate || '', endDate ? `${endDate}:59` : '9'];

export async function findRecords(period: Period, page: number, pagesize: number) {
  const phone = await ownPhone();
  return db.query<ScanRecord>(
    `SELECT r.scan, r.time, r.issuccess, t.countent
      FROM (SELECT * FROM ${newest} ORDER BY time DESC, scan LIMIT ? OFFSET ?) r
      LEFT JOIN Invoic_type_sent t ON t.type = r.type AND t.effectiveType = r.effectiveType AND t.phone = ?
      ORDER BY r.time DESC, r.scan`,
    [phone, ...within(period), pagesize, (page - 1) * pagesize, phone],
  );
}

export const countRecords = async (period: Period) =>
  db.query<{ issuccess: Found | null; count: number }>(
    `SELECT issuccess, count(*) AS count FROM ${newest} GROUP BY issuccess`,
    [await ownPhone(), ...within(period)],
  );

export async function clearRecords(): Promise<Outcome<null>> {
  const phone = await ownPhone();
  const types = await db.handle('DELETE FROM Invoic_type_sent WHERE phone = ?', [phone]);
  return types.ok ? db.handle('DELETE FROM Invoic_scan_sent WHERE phone = ?', [phone]) : types;
}
