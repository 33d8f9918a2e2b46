import type { AttrSocketVo } from '#protocol';
import { type Reader, raw } from '../config/raw';
import { AttrConst } from './AttrConst';
import { AttVo } from './AttVo';

/** In wire order. */
export function toAttList(attrs: readonly AttrSocketVo[]): AttVo[] {
  return attrs.map(({ key, value }) => new AttVo(key.value, value));
}

/** In display order. */
export function toSortedAttList(attrs: readonly AttrSocketVo[]): AttVo[] {
  return toAttList(attrs).sort(AttrConst.sortAtt);
}

const readPairs = raw.list(raw.record({ key: raw.number, value: raw.number }));

/** Reads a table's list of `{ key, value }`, in table order. */
export const readAttList: Reader<AttVo[]> = (cell, place) =>
  readPairs(cell, place).map(({ key, value }) => new AttVo(key, value));
