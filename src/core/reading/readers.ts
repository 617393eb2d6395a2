import type { RecordId } from '../session/types';
import { isList, listOf } from './listOf';

/**
 * Makes of whatever a server has sent a value that screens can rely on. It never fails, and reading twice changes
 * nothing: what this device has stored, or a push message has brought, goes through the same readers.
 */
export type Reader<Value> = (sent: unknown) => Value;

/** The type of what a reader gives. */
export type ValueOf<AReader extends Reader<unknown>> = ReturnType<AReader>;

/** For whoever sends such a record, as the sample school does: the names are fixed, the values are anybody's. */
export type Sent<Value> = { [Name in keyof Value]?: unknown };

/** PHP sends an empty list for a record without fields. */
const isRecord = (sent: unknown): sent is Record<string, unknown> =>
  !!sent && typeof sent === 'object' && !Array.isArray(sent);

const fieldsOf = (sent: unknown) => (isRecord(sent) ? sent : {});

/** Where PHP has nothing yet to put into a record, the lists that it would hold are empty, not missing. */
const valueIn = (sent: unknown, name: string) => (Array.isArray(sent) && sent.length === 0 ? [] : fieldsOf(sent)[name]);

/** As old databases write that there is none. */
const NO_DATE = /^0000-00-00([T ][0:.]+Z?)?$/;

/** What a field says, else "". Servers also send numbers, a record with its name, and a date with its time zone. */
export function textOf(sent: unknown): string {
  if (typeof sent === 'string' || typeof sent === 'number') return String(sent).trim().replace(NO_DATE, '');
  const { name, date } = fieldsOf(sent);
  return name || date ? textOf(name || date) : '';
}

/** Also of a text such as "50,000.00". */
export function numberOf(sent: unknown): number | undefined {
  const digits = typeof sent === 'number' || typeof sent === 'string' ? String(sent).replaceAll(',', '') : '';
  return digits.trim() && Number.isFinite(Number(digits)) ? Number(digits) : undefined;
}

const YES = [true, 1, '1', 'true'] as unknown[];
const NO = [false, 0, '0', 'false'] as unknown[];

/** Nothing where the server does not know. */
export const flagOf: Reader<boolean | undefined> = (sent) =>
  YES.includes(sent) ? true : NO.includes(sent) ? false : undefined;

/** As it came, since it goes back to the server; "" where there is none. */
export const idOf: Reader<RecordId> = (sent) => (typeof sent === 'number' || typeof sent === 'string' ? sent : '');

type Shape = Record<string, Reader<unknown>>;

/** A record with exactly these fields, whatever else was sent. */
export function record<Fields extends Shape>(shape: Fields): Reader<{ [Name in keyof Fields]: ValueOf<Fields[Name]> }> {
  const readers = Object.entries(shape);
  return (sent) => {
    const read: Record<string, unknown> = {};
    for (const [name, readField] of readers) read[name] = readField(valueIn(sent, name));
    return read as never;
  };
}

/** For what is kept, or sent back whole: all that was sent, of which these fields can be relied on if they are there. */
export const amended =
  <Fields extends Shape>(shape: Fields): Reader<{ [Name in keyof Fields]?: ValueOf<Fields[Name]> }> =>
  (sent) => {
    const read: Record<string, unknown> = { ...fieldsOf(sent) };
    for (const [name, readField] of Object.entries(shape)) {
      if (name in read) read[name] = read[name] === null ? undefined : readField(read[name]);
    }
    return read as never;
  };

/** The rows of a list. What is no record is left out. */
export const rows =
  <Row>(read: Reader<Row>): Reader<Row[]> =>
  (sent) =>
    listOf(sent as object[]).map((row) => read(row));

/** The same where the list must be there. Without it the load has failed: nothing must look empty then. */
export const requiredRows =
  <Row>(read: Reader<Row>): Reader<Row[]> =>
  (sent) => {
    if (!isList(sent)) throw new Error('The answer holds no list');
    return rows(read)(sent);
  };

/** A list of texts, such as the names of roles. */
export const texts: Reader<string[]> = (sent) => (isList(sent) ? Object.values(sent).map(textOf).filter(Boolean) : []);

/** One field of a record that holds nothing else: `field('invoices', rows(readInvoice))`. */
export const field =
  <Value>(name: string, read: Reader<Value>): Reader<Value> =>
  (sent) =>
    read(valueIn(sent, name));

/** For a record that may be missing. */
export const optional =
  <Value>(read: Reader<Value>): Reader<Value | undefined> =>
  (sent) =>
    isRecord(sent) ? read(sent) : undefined;
