import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** One of the operator's web services. */
export interface SignedService {
  address: string;
  key: string;
  /** The bulletin service wants the signature before data and time. */
  signFirst?: boolean;
}

/**
 * The address of a signed query. Values enter the data as they are and in their order, so a text that a player wrote
 * must hold neither `&` nor `=`.
 */
export function signedUrl(service: SignedService, fields: Record<string, string | number>, time: string): string {
  const bytes = utf8ToBytes(
    Object.entries(fields)
      .map(([name, value]) => `${name}=${value}`)
      .join('&'),
  );
  // By way of the bytes, half an emoji becomes the character that is signed; encodeURIComponent would throw on it.
  const data = new TextDecoder().decode(bytes);
  const sign = `sign=${bytesToHex(md5(utf8ToBytes(data + time + service.key)))}`;
  const rest = `data=${encodeURIComponent(data)}&time=${time}`;
  return `${service.address}?${service.signFirst ? `${sign}&${rest}` : `${rest}&${sign}`}`;
}
