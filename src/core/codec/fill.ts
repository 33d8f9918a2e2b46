import { type BaseSocketData, fieldsOf } from './BaseSocketData';
import { Int8 } from './Int8';
import { Int16 } from './Int16';
import { Int64 } from './Int64';
import type { Field } from './schema';
import { TypeName } from './TypeName';

type Integer = number | Int8 | Int16 | Int64;

/** Sets every field of the target from plain values; one that is left out becomes zero or empty. */
export function fill(target: BaseSocketData, fields: readonly Field[], values: object): void {
  for (const field of fields) {
    const value = fieldsOf(values)[field.name];
    fieldsOf(target)[field.name] = field.isList
      ? Array.from((value ?? []) as unknown[], (element) => toMember(field, element))
      : toMember(field, value);
  }
}

function toMember({ type, recordClass }: Field, value: unknown): unknown {
  if (recordClass) return value instanceof recordClass ? value : recordClass.of(value ?? {});
  if (type === TypeName.STRING) return value ?? '';
  if (type === TypeName.INT64) return toInt64((value ?? 0) as Integer | string);
  const number = toNumber((value ?? 0) as Integer);
  if (type === TypeName.INT8) return new Int8(number);
  return type === TypeName.INT16 ? new Int16(number) : number;
}

function toNumber(value: Integer): number {
  return typeof value === 'number' ? value : value.value;
}

/** Text that is no number leaves the field unset: the encode then fails and names it, and no wrong id goes out. */
function toInt64(value: Integer | string): Int64 | null {
  if (value instanceof Int64) return value;
  return typeof value === 'string' ? Int64.parseInt64(value) : Int64.fromNumber(toNumber(value));
}
