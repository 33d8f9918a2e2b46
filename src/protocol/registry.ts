import type { ReplyClass, RequestClass } from '../core/codec/index';
import * as catalogue from './catalogue';

// A number names a class only together with its direction: 18014, 18031, 24150 and 24501 serve one of each.
// Both maps are marked pure, so a bundle that uses neither keeps only the classes it names.

export const requestsByCmd: ReadonlyMap<number, RequestClass> = /* @__PURE__ */ byNumber('CMD');
export const repliesByMsg: ReadonlyMap<number, ReplyClass> = /* @__PURE__ */ byNumber('MSG');

function byNumber<Key extends 'CMD' | 'MSG', Class extends Record<Key, number>>(key: Key): Map<number, Class> {
  const classes = Object.values<object>(catalogue).filter((entry): entry is Class => key in entry);
  return new Map(classes.map((entry) => [entry[key], entry]));
}
