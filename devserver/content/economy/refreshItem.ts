import { PropsType } from '#protocol';
import { emblem } from '../art/painters';
import { kind } from '../items/rows';

/** Pays for a store's refresh once the free ones are gone. */
export const REFRESH_ITEM = 135002;

export const refreshItem = kind(PropsType.MATERIAL, 0, [
  REFRESH_ITEM,
  '刷新令',
  3,
  emblem('token', 'jade'),
  '憑此令可請商家換一批貨，免去刷新的元寶。',
  { uiCode: 1701 },
]);
