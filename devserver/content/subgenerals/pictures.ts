/*
 * Lists the sub-general window's pictures, most of them composed from shared painters. The words
 * are painted in, so a new wording means a new picture. The stage is a finished drawing set into
 * the landscape; its name band is 304 wide and starts at x 10, which leaves 10 free on either side
 * of the 324 wide picture.
 */
import { at, itemStand, MAT } from '../art';
import {
  button,
  caption,
  cellSocket,
  inset,
  layered,
  nothing,
  panelTitle,
  ribbon,
  sheet,
  sign,
  stamp,
  veil,
} from '../art/painters';
import { landscape } from '../items/tips';
import type { PictureRow } from '../types';

/**
 * The ribbon comes first, as the ground on which the words are read.
 */
const heading = (words: string) =>
  layered(ribbon(90, MAT.vermilion.shade, 0.8), caption(words, { size: 24, color: '#f0c868', carved: true }));
/**
 * Shared by the three pictures that tell why no further step is possible.
 */
const state = (words: string) => inset(8, stamp(words, 'gold'));

/** A name band above, and a stand under the head. */
const stage = at(10, 40, veil(70, 0.8)(304, 40)) + at(77, 161, itemStand());

export const windowPictures: PictureRow[] = [
  panelTitle('subMaster', '副將'),
  ['image/subMaster/showBg.png', 324, 567, landscape(320, stage)],
  ...sheet('subMaster', [
    ['defaultBg', 111, 111, cellSocket(() => '')],
    ['activeFont', 280, 36, caption('點擊空位，選擇副將', { size: 22 })],
    ['upTitle', 320, 40, heading('副將升級')],
    ['upCost', 240, 28, layered(veil(60, 0.7), caption('升級消耗'))],
    ['upBtn', 164, 67, button('primary', '升級')],
    ['upLvMax', 240, 120, state('已達上限')],
    ['awakenTitle', 320, 40, heading('副將覺醒')],
    ['awakenBtn', 164, 67, button('primary', '覺醒')],
    ['stepMax', 240, 120, state('已達滿星')],
    ['stepNo', 240, 120, state('無法覺醒')],
    ['bookBtn', 164, 67, button('second', '技能書')],
  ]),
  ...sheet('master_2', [
    ['add', 56, 56, sign('plus')],
    ['noSubMaster', 402, 220, nothing('helmet', '沒有可選的副將')],
    ['subMasterBtn', 190, 67, button('primary', '前往招募')],
  ]),
];
