import type { BaseSocketData, SocketDataClass } from './BaseSocketData';
import { Int8 } from './Int8';
import { Int16 } from './Int16';
import { Int64 } from './Int64';
import { LIST_SUFFIX, TypeName } from './TypeName';

/** `Number` is a 32-bit integer; any class but these five is a record. */
type ValueKind = NumberConstructor | StringConstructor | typeof Int8 | typeof Int16 | typeof Int64 | AnyRecordClass;

/** A class made by `record`. */
export interface AnyRecordClass extends SocketDataClass {
  of(fields?: object): BaseSocketData;
}

/** The fields of a class in wire order; `[Kind]` is a list. */
export type Schema = Readonly<Record<string, ValueKind | readonly [ValueKind]>>;

type ValueOf<Kind> = Kind extends NumberConstructor
  ? number
  : Kind extends StringConstructor
    ? string
    : Kind extends readonly [infer Element]
      ? ValueOf<Element>[]
      : Kind extends { prototype: unknown } & (new () => infer Instance)
        ? Instance
        : never;

/** The members that a schema gives an object. */
export type Members<S> = { -readonly [Name in keyof S]: ValueOf<S[Name]> };

type PlainValue<Value> = Value extends Int64
  ? string | number | Int64
  : Value extends Int8 | Int16
    ? number | Int8 | Int16
    : Value extends (infer Element)[]
      ? readonly PlainValue<Element>[]
      : Value extends BaseSocketData
        ? Value | Partial<PlainFields<Value>>
        : Value;

/** What `of` takes: numbers for wrappers, decimal text or a number for an `Int64`, plain objects for records. */
export type PlainFields<T> = {
  [Name in keyof T as Exclude<Name, keyof BaseSocketData | 'CMD' | 'MSG'>]: PlainValue<T[Name]>;
};

/** One field of a schema, spelt out. */
export interface Field {
  readonly name: string;
  /** The type name of the value or, in a list, of each element. */
  readonly type: string;
  readonly isList: boolean;
  readonly recordClass?: AnyRecordClass;
}

const TYPE_NAMES = new Map<ValueKind, string>([
  [Number, TypeName.NUMBER],
  [String, TypeName.STRING],
  [Int8, TypeName.INT8],
  [Int16, TypeName.INT16],
  [Int64, TypeName.INT64],
]);

export function listFields(schema: Schema): Field[] {
  return Object.entries(schema).map(([name, declared]) => {
    const isList = typeof declared !== 'function';
    const kind = isList ? declared[0] : declared;
    const type = TYPE_NAMES.get(kind);
    return type ? { name, type, isList } : { name, type: kind.name, isList, recordClass: kind as AnyRecordClass };
  });
}

export function typeNameOf(field: Field): string {
  return field.isList ? field.type + LIST_SUFFIX : field.type;
}
