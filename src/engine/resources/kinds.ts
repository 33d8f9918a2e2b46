import type { Bitmap } from '../picture/Bitmap';
import type { AudioClip } from '../sound/AudioClip';
import type { Sheet } from './Sheet';

/** What each kind of resource is once it is loaded. */
export interface ResourceTypes {
  image: Bitmap;
  text: string;
  json: unknown;
  sheet: Sheet;
  binary: Uint8Array;
  sound: AudioClip;
  /** The root element. */
  xml: Element;
}

export type ResourceKind = keyof ResourceTypes;

export const KINDS: readonly ResourceKind[] = ['image', 'text', 'json', 'sheet', 'binary', 'sound', 'xml'];

const KIND_BY_EXTENSION = new Map<string, ResourceKind>([
  ['json', 'json'],
  ['txt', 'text'],
  ['xml', 'xml'],
  ['mp3', 'sound'],
  ['wav', 'sound'],
  ['bin', 'binary'],
]);

/** Whatever has no telling extension counts as a picture. */
export function kindOfUrl(url: string): ResourceKind {
  const extension = /\.(\w+)(?:[?#]|$)/.exec(url)?.[1] ?? '';
  return KIND_BY_EXTENSION.get(extension.toLowerCase()) ?? 'image';
}

/** Takes `btnSkin_json.btn_2_png` apart; any other name gives nothing. */
export function splitSheetKey(name: string): [sheet: string, frame: string] | undefined {
  const match = /^([\w-]+_json)\.(.+)$/.exec(name);
  return match ? [match[1], match[2]] : undefined;
}

/** Whether a name is a URL, as opposed to a resource key or a sheet key. */
export function isUrl(name: string): boolean {
  return /[./:]/.test(name) && !splitSheetKey(name);
}

/** Whether raw data is an object with named members. */
export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
