import { BaseSocketData, fieldsOf, type SocketDataClass } from './BaseSocketData';
import type { ByteStream } from './ByteStream';
import { fill } from './fill';
import { generateCodec } from './generate';
import { type Field, listFields, type Members, type PlainFields, type Schema, typeNameOf } from './schema';

/** A message to the server. */
export interface RequestMessage extends BaseSocketData {
  readonly CMD: number;
  /** Undefined for one that changes something. */
  readonly asks?: Asking;
}

/** How long a question may be asked again: always, or only until this reply has come. */
export type Asking = 'always' | (() => ReplyClass);

/** A reply or push from the server. */
export interface ReplyMessage extends BaseSocketData {
  readonly MSG: number;
}

export interface RequestClass<T extends RequestMessage = RequestMessage> extends SocketDataClass<T> {
  readonly CMD: number;
  readonly asks?: Asking;
  of(fields: PlainFields<NoInfer<T>>): NoInfer<T>;
}

export interface ReplyClass<T extends ReplyMessage = ReplyMessage> extends SocketDataClass<T> {
  readonly MSG: number;
  of(fields?: Partial<PlainFields<NoInfer<T>>>): NoInfer<T>;
}

/** The statics are typed by the class they are called on, so that they give `C_SYS_PING`, not its nameless base. */
interface Declared<Instance, S> {
  new (): Instance & Members<S>;
  readonly schema: S;
  /** The class's own spare objects, last in, first out. */
  readonly CACHE: BaseSocketData[];
  /** A spare object, or else a new one; every field is unset. */
  create<T>(this: new () => T): T;
}

export interface DeclaredRequest<S> extends Declared<RequestMessage, S> {
  readonly CMD: number;
  readonly asks?: Asking;
  /** Builds the request from plain values. */
  of<T>(this: new () => T, fields: PlainFields<Members<S>>): T;
}

export interface DeclaredRecord<S, Instance = BaseSocketData> extends Declared<Instance, S> {
  /** Builds an object from plain values; a field that is left out is zero or empty. */
  of<T>(this: new () => T, fields?: Partial<PlainFields<Members<S>>>): T;
}

export interface DeclaredReply<S> extends DeclaredRecord<S, ReplyMessage> {
  readonly MSG: number;
}

type NoFields = Record<never, never>;

/** The base of a request class: `class C_SYS_PING extends request(10000, { time: Number }) {}`. */
/* @__NO_SIDE_EFFECTS__ */
export function request<const S extends Schema = NoFields>(cmd: number, schema?: S): DeclaredRequest<S> {
  return declareClass(schema ?? {}, { CMD: cmd });
}

/**
 * The base of a request class that only asks: it changes nothing, so a window that is open asks again after a lost
 * connection. Give `until` where a second answer brings nothing new, or would do harm, as when it opens a window or
 * undoes what the player has set since: then the question is not asked again once that reply has come.
 */
/* @__NO_SIDE_EFFECTS__ */
export function question<const S extends Schema = NoFields>(
  cmd: number,
  schema?: S,
  until?: () => ReplyClass,
): DeclaredRequest<S> {
  return declareClass(schema ?? {}, { CMD: cmd, asks: until ?? 'always' });
}

/** The base of a reply or push class: `class M_SYS_KICK extends reply(10003, { reason: Int8 }) {}`. */
/* @__NO_SIDE_EFFECTS__ */
export function reply<const S extends Schema = NoFields>(msg: number, schema?: S): DeclaredReply<S> {
  return declareClass(schema ?? {}, { MSG: msg });
}

/** The base of a record class, a group of fields that messages carry inline. */
/* @__NO_SIDE_EFFECTS__ */
export function record<const S extends Schema>(schema: S): DeclaredRecord<S> {
  return declareClass(schema, {});
}

/** The base of a numbered copy: the direction and the fields of `first`, with its own number and pool. */
export function copyOf<S>(first: { CMD: number; asks?: Asking; schema: S }, cmd: number): DeclaredRequest<S>;
export function copyOf<S>(first: { MSG: number; schema: S }, msg: number): DeclaredReply<S>;
/* @__NO_SIDE_EFFECTS__ */
export function copyOf(first: { schema: Schema; asks?: Asking }, number: number): unknown {
  const { schema, asks } = first;
  return declareClass(schema, 'CMD' in first ? { CMD: number, asks } : { MSG: number });
}

/** Runs for the whole catalogue at start-up, so all that can wait is done when a class is first used. */
function declareClass<Class>(schema: Schema, number: { CMD?: number; MSG?: number; asks?: Asking }): Class {
  let fields: Field[] | undefined;

  // No constructor anywhere in the chain: one shared by all classes would make decoding several times slower.
  class DeclaredData extends BaseSocketData {
    static create(): DeclaredData {
      return CACHE.pop() ?? new this();
    }

    static of(values: object = {}): DeclaredData {
      // biome-ignore lint/complexity/noThisInStatic: `this` is the named class that extends this one.
      const data = this.create();
      fill(data, prepare(), values);
      return data;
    }

    override initList(): void {
      prepare();
    }

    override encodeData(stream: ByteStream): void {
      installCodec(prototype, prepare());
      this.encodeData(stream);
    }

    override decodeData(stream: ByteStream): this {
      installCodec(prototype, prepare());
      return this.decodeData(stream);
    }

    override reset(): void {
      super.reset();
      if (!CACHE.includes(this)) CACHE.push(this);
    }
  }

  function prepare(): Field[] {
    fields ??= installLists(prototype, schema);
    return fields;
  }

  const CACHE: DeclaredData[] = [];
  const { prototype } = DeclaredData;
  for (const name in schema) fieldsOf(prototype)[name] = null;
  share(prototype, number);
  return Object.assign(DeclaredData, { schema, CACHE }, number) as Class;
}

function installLists(prototype: BaseSocketData, schema: Schema): Field[] {
  const fields = listFields(schema);
  share(prototype, {
    gPropertySortList: fields.map((field) => field.name),
    gPropertyTypeList: fields.map(typeNameOf),
    gPropertyClassList: fields.map((field) => field.recordClass),
  });
  return fields;
}

function installCodec(prototype: BaseSocketData, fields: readonly Field[]): void {
  const { encodeData, decodeData } = generateCodec(fields) ?? BaseSocketData.prototype;
  share(prototype, { encodeData, decodeData });
}

/** Gives members to every object of a class without their showing up among its fields. */
function share(prototype: BaseSocketData, members: object): void {
  for (const [name, value] of Object.entries(members)) {
    Object.defineProperty(prototype, name, { value, writable: true, configurable: true });
  }
}
