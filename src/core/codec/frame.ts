import type { BaseSocketData } from './BaseSocketData';
import { ByteStream } from './ByteStream';
import { CodecError } from './CodecError';

export interface Frame<T> {
  number: number;
  message: T;
}

/** What `decodeFrame` needs of a request or reply class. */
export interface FrameClass<T> {
  new (): T;
  readonly CMD?: number;
  create(): NoInfer<T>;
  of(fields: object): NoInfer<T>;
}

const NUMBER_SIZE = 2;
const scratch = new ByteStream();

/** The 16-bit number and, when a message is given, its body. Null, and logged, when a field has no wire form. */
export function encodeFrame(number: number, message?: BaseSocketData | null): Uint8Array<ArrayBuffer> | null {
  scratch.clear();
  try {
    scratch.writeInt16(number);
    message?.encodeData(scratch);
    return scratch.toBytes();
  } catch (error) {
    console.error(`Cannot encode ${message?.constructor.name} (${number}): ${explain(error)}`);
    return null;
  }
}

/**
 * Reads one frame. Null when it is short or damaged, which is logged, and when `lookup` gives no class: only the
 * caller knows whether that is worth a word. A request may travel as its number alone; its fields are then zero.
 */
export function decodeFrame<T extends BaseSocketData>(
  bytes: Uint8Array | ArrayBuffer,
  lookup: (number: number) => FrameClass<T> | undefined,
): Frame<T> | null {
  const stream = new ByteStream(bytes);
  if (stream.length < NUMBER_SIZE) {
    console.error(`Dropped a frame of ${stream.length} bytes: it has no number`);
    return null;
  }
  const number = stream.readUint16();
  const messageClass = lookup(number);
  if (!messageClass) return null;
  if (stream.bytesAvailable === 0 && messageClass.CMD !== undefined) return { number, message: messageClass.of({}) };

  try {
    const message = messageClass.create().decodeData(stream);
    // A newer server may have added a field.
    if (stream.bytesAvailable > 0) {
      console.warn(`${messageClass.name} (${number}) has ${stream.bytesAvailable} bytes after its last field`);
    }
    return { number, message };
  } catch (error) {
    console.error(`Dropped ${messageClass.name} (${number}): ${explain(error)}`);
    return null;
  }
}

function explain(error: unknown): string {
  if (!(error instanceof CodecError)) return String(error);
  return error.path.length > 0 ? `field ${error.path.join('.')}: ${error.message}` : error.message;
}
