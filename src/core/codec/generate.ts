import type { BaseSocketData } from './BaseSocketData';
import { Int8 } from './Int8';
import { Int16 } from './Int16';
import { Int64 } from './Int64';
import type { Field } from './schema';
import { TypeName } from './TypeName';

export type CodecMethods = Pick<BaseSocketData, 'encodeData' | 'decodeData'>;

/** Source text for a type of fixed width. In it `s` is the stream, `v` its view and `le` its byte order. */
interface FixedType {
  size: number;
  read(at: string): string;
  write(at: string, value: string): string;
}

const FIXED_TYPES: Partial<Record<string, FixedType>> = {
  [TypeName.NUMBER]: {
    size: 4,
    read: (at) => `v.getInt32(${at}, le)`,
    write: (at, value) => `v.setInt32(${at}, ${value} ?? 0, le);`,
  },
  [TypeName.INT8]: {
    size: 1,
    read: (at) => `new Int8(v.getInt8(${at}))`,
    write: (at, value) => `v.setInt8(${at}, ${value}.value);`,
  },
  [TypeName.INT16]: {
    size: 2,
    read: (at) => `new Int16(v.getInt16(${at}, le))`,
    write: (at, value) => `v.setInt16(${at}, ${value}.value, le);`,
  },
  [TypeName.INT64]: {
    size: 8,
    read: (at) => `new Int64(v.getInt32(${at} + 4, le), v.getInt32(${at}, le))`,
    write: (at, value) => `v.setInt32(${at}, ${value}.high, le); v.setInt32(${at} + 4, ${value}.low, le);`,
  },
};

/** Set once the page has refused to compile: every further try would be reported as a violation of its policy. */
let forbidden = false;

/**
 * Compiles straight-line `encodeData` and `decodeData` methods for one class; null where the page forbids that.
 * Every class gets code of its own, so each property access in it meets one shape of object only.
 */
export function generateCodec(fields: readonly Field[]): CodecMethods | null {
  if (forbidden) return null;
  const records = fields.filter((field) => field.recordClass);
  const source = `'use strict';
    return {
      encodeData(s) {
        const le = s.littleEndian, start = s.position;
        let v, p, list;
        try {
          ${eachField(fields, 'claim', writeField)}
        } catch {
          // An unset field ends up here. The loop meets the same fault and can name the field.
          s.position = start;
          this.initList();
          this.encodePropertyList(s);
        }
      },
      decodeData(s) {
        const le = s.littleEndian;
        let v, p, list, count;
        ${eachField(fields, 'take', readField)}
        return this;
      },
    };`;
  try {
    const factory = new Function('Int8', 'Int16', 'Int64', ...records.map(classOf), source);
    return factory(Int8, Int16, Int64, ...records.map((field) => field.recordClass));
  } catch (error) {
    if (error instanceof SyntaxError) throw error;
    forbidden = true;
    return null;
  }
}

function classOf(field: Field): string {
  return `${field.name}$class`;
}

function fixedSizeOf(field: Field): number {
  return field.isList ? 0 : (FIXED_TYPES[field.type]?.size ?? 0);
}

/** Neighbours of fixed width share one bounds check, and stand at known offsets from `p`. */
function eachField(
  fields: readonly Field[],
  step: 'take' | 'claim',
  sourceOf: (field: Field, at: string) => string,
): string {
  const lines: string[] = [];
  let runLine = 0;
  let runSize = 0;
  for (const field of fields) {
    const size = fixedSizeOf(field);
    if (size > 0 && runSize === 0) runLine = lines.push('') - 1;
    lines.push(sourceOf(field, `p + ${runSize}`));
    runSize = size > 0 ? runSize + size : 0;
    if (size > 0) lines[runLine] = `p = s.${step}(${runSize}); v = s.view;`;
  }
  return lines.join('\n');
}

/** A list is made at its final size: growing it element by element costs a third of the decoding time. */
function readField(field: Field, at: string): string {
  if (!field.isList) return `this.${field.name} = ${readValue(field, at)};`;
  const size = FIXED_TYPES[field.type]?.size;
  return `count = s.readCount(); list = count === 0 ? [] : new Array(count);
    ${size ? `p = s.take(count * ${size}); v = s.view;` : ''}
    for (let i = 0; i < count; i++) list[i] = ${readValue(field, `p + i * ${size}`)};
    this.${field.name} = list;`;
}

function readValue(field: Field, at: string): string {
  const record = classOf(field);
  if (field.recordClass) return `(${record}.CACHE.length > 0 ? ${record}.create() : new ${record}()).decodeData(s)`;
  return FIXED_TYPES[field.type]?.read(at) ?? 's.readString()';
}

function writeField(field: Field, at: string): string {
  if (!field.isList) return writeValue(field, at, `this.${field.name}`);
  const size = FIXED_TYPES[field.type]?.size;
  return `list = this.${field.name}; s.writeCount(list.length);
    ${size ? `p = s.claim(list.length * ${size}); v = s.view;` : ''}
    for (let i = 0; i < list.length; i++) { ${writeValue(field, `p + i * ${size}`, 'list[i]')} }`;
}

function writeValue(field: Field, at: string, value: string): string {
  if (field.recordClass) return `${value}.encodeData(s);`;
  return FIXED_TYPES[field.type]?.write(at, value) ?? `s.writeString(${value} ?? '');`;
}
