/*
 * Makes the header pictures of the server-opening hubs by crossing a tint for each hub with the
 * words and things of each tab. Hubs marked with a total get a picture for both tabs, the others
 * just for the second.
 */
import type { Material } from '../art';
import { sheet } from '../art/painters';
import type { FeatureContent } from '../types';
import { type Header, headerPictures, hubTitle } from './headers';

/** By the pictures' names. Those without the total have one tab; hubs that are not here take the pictures of the first. */
const HUBS: Record<string, { tint: Material; hasTotal?: boolean }> = {
  kaifuBg: { tint: 'vermilion', hasTotal: true },
  kaifu3Bg: { tint: 'jade' },
  kaifu4Bg: { tint: 'plum', hasTotal: true },
  kaifu6Bg: { tint: 'russet', hasTotal: true },
  kaifu7Bg: { tint: 'silk' },
  kaifu8Bg: { tint: 'jade', hasTotal: true },
  kaifu9Bg: { tint: 'silk', hasTotal: true },
  kaifu10Bg: { tint: 'plum' },
};
/**
 * Ends the picture's name, so changing it renames the files.
 */
const TOTAL_PAY = 1;
const TOTAL_DAY_PAY = 2;

/**
 * Keys join hub and tab: `kaifuBg` with tab 1 becomes `kaifuBg_1`, which `headerPictures` turns
 * into `image/activity/kaifuBg_1.jpg`.
 */
const headers = (tab: number, hubs: typeof HUBS, header: Omit<Header, 'tint'>) =>
  Object.fromEntries(Object.entries(hubs).map(([name, { tint }]) => [`${name}_${tab}`, { ...header, tint }]));

/**
 * A missing `hasTotal` counts as false, so `kaifu3Bg`, `kaifu7Bg` and `kaifu10Bg` drop out and
 * five hubs remain.
 */
const withTotal = Object.fromEntries(Object.entries(HUBS).filter(([, { hasTotal }]) => hasTotal));

/** The server-opening hubs. */
export const kaifu: FeatureContent = {
  pictures: [
    ...headerPictures(
      headers(TOTAL_PAY, withTotal, {
        words: '開服累儲 豪禮相贈',
        things: ['lantern', 'ingot', 'chest', 'ingot', 'lantern'],
      }),
    ),
    ...headerPictures(
      headers(TOTAL_DAY_PAY, HUBS, {
        words: '開服連儲 天天有禮',
        things: ['lantern', 'pouch', 'chest', 'pouch', 'lantern'],
      }),
      { height: 579, ground: 104, isOpen: true },
    ),
    ...sheet('activitySkin', [hubTitle('title_9', '開服慶典')]),
  ],
};
