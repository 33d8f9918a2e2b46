import type { ByteStream } from './ByteStream';
import { CodecError } from './CodecError';
import { Int8 } from './Int8';
import { Int16 } from './Int16';
import type { Int64 } from './Int64';
import { elementTypeOf, TypeName } from './TypeName';

export interface ISocketData {
  encodeData(stream: ByteStream): void;
  decodeData(stream: ByteStream): this;
  reset(): void;
}

/** What every message and record class offers. */
export interface SocketDataClass<T extends BaseSocketData = BaseSocketData> {
  new (): T;
  /** The class's own spare objects, last in, first out. */
  readonly CACHE: BaseSocketData[];
  /** A spare object, or else a new one; every field is unset. */
  create(): NoInfer<T>;
}

/** The fields of a message or record, by name. */
export function fieldsOf(data: object): Record<string, unknown> {
  return data as Record<string, unknown>;
}

/**
 * The base of every message and wire record: it writes and reads the fields that three parallel lists name.
 * The loop here defines the wire form; declared classes put generated code in its place where the page allows it.
 */
export class BaseSocketData implements ISocketData {
  /** The field names in wire order. */
  gPropertySortList: readonly string[];
  /** The type name of each field. */
  gPropertyTypeList: readonly string[];
  /** The record class of each field that holds a record or a list of records. */
  gPropertyClassList: readonly (SocketDataClass | undefined)[];

  /** Sets the three lists. */
  initList(): void {}

  /** Throws a `CodecError` for a value that has no wire form. */
  encodeData(stream: ByteStream): void {
    this.initList();
    this.encodePropertyList(stream);
  }

  /** Throws a `CodecError` when the data is short or damaged. */
  decodeData(stream: ByteStream): this {
    this.initList();
    this.decodePropertyList(stream);
    return this;
  }

  /** Unsets every field; records and lists that were taken out of the object stay valid. */
  reset(): void {
    this.initList();
    for (const name of this.gPropertySortList) fieldsOf(this)[name] = null;
  }

  encodePropertyList(stream: ByteStream): void {
    this.gPropertySortList.forEach((name, index) => {
      try {
        this.encodeProperty(this.gPropertyTypeList[index], fieldsOf(this)[name], stream);
      } catch (error) {
        throw CodecError.within(name, error);
      }
    });
  }

  decodePropertyList(stream: ByteStream): void {
    this.gPropertySortList.forEach((name, index) => {
      fieldsOf(this)[name] = this.decodeProperty(this.gPropertyTypeList[index], this.gPropertyClassList[index], stream);
    });
  }

  /** The type name decides the width, whichever wrapper holds the value. */
  encodeProperty(type: string, value: unknown, stream: ByteStream): void {
    if (type === TypeName.NUMBER) stream.writeInt32((value ?? 0) as number);
    else if (type === TypeName.STRING) stream.writeString((value ?? '') as string);
    else if (value === null || value === undefined) throw new CodecError('not set');
    else if (type === TypeName.INT8) stream.writeInt8((value as Int8).value);
    else if (type === TypeName.INT16) stream.writeInt16((value as Int16).value);
    else if (type === TypeName.INT64) stream.writeInt64(value as Int64);
    else this.encodeNested(type, value, stream);
  }

  decodeProperty(type: string, recordClass: SocketDataClass | undefined, stream: ByteStream): unknown {
    if (type === TypeName.NUMBER) return stream.readInt32();
    if (type === TypeName.STRING) return stream.readString();
    if (type === TypeName.INT8) return new Int8(stream.readInt8());
    if (type === TypeName.INT16) return new Int16(stream.readInt16());
    if (type === TypeName.INT64) return stream.readInt64();

    const elementType = elementTypeOf(type);
    if (elementType) {
      return Array.from({ length: stream.readCount() }, () => this.decodeProperty(elementType, recordClass, stream));
    }
    if (!recordClass) throw new CodecError(`no class for the type ${type}`);
    const record = recordClass.create();
    record.initList();
    record.decodePropertyList(stream);
    return record;
  }

  private encodeNested(type: string, value: unknown, stream: ByteStream): void {
    const elementType = elementTypeOf(type);
    if (!elementType) {
      const record = value as BaseSocketData;
      record.initList();
      record.encodePropertyList(stream);
      return;
    }
    const list = value as unknown[];
    stream.writeCount(list.length);
    for (let index = 0; index < list.length; index++) {
      try {
        this.encodeProperty(elementType, list[index], stream);
      } catch (error) {
        throw CodecError.within(index, error);
      }
    }
  }
}

// Shared through the prototype, so that an object's own properties are its fields and nothing else.
for (const list of ['gPropertySortList', 'gPropertyTypeList', 'gPropertyClassList']) {
  Object.defineProperty(BaseSocketData.prototype, list, { value: Object.freeze([]), writable: true });
}
