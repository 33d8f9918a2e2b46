import { type EmblemName, fill, line, MAT, type Material, rect, UI } from '../../art';
import { emblem } from '../../art/painters';
import type { Painter, PictureRow } from '../../types';

/** In the order of their icons, `money_1` to `money_20`. */
const CURRENCIES: [templateId: number, name: EmblemName, material?: Material][] = [
  [100001, 'ingot'], // gold
  [100002, 'ingot', 'steel'], // silver
  [100003, 'grain'], // food
  [100004, 'shield'], // honour
  [100005, 'tally'], // feats
  [100009, 'flame', 'plum'], // souls
  [100010, 'gem', 'silk'], // spar
  [100011, 'flag'], // expedition
  [100012, 'horse'], // horse essence
  [100014, 'slips'],
  [100013, 'drum'], // guild contribution
  [100026, 'gourd'], // breakthrough
  [100027, 'moon'], // dream
  [100028, 'coin'], // royal money
  [100029, 'book'], // martial way
  [100030, 'amulet'], // ashram
  [130006, 'token', 'vermilion'], // melee
  [100034, 'bi', 'silk'], // conveyor stone
  [100035, 'seal'], // country contribution
  [130012, 'shard', 'gold'], // god cloth
];

/** Icons 1 to 12, for sample items. */
const ITEMS: EmblemName[] = [
  'sword',
  'bow',
  'armour',
  'helmet',
  'boots',
  'horse',
  'scroll',
  'jar',
  'chest',
  'pouch',
  'fan',
  'rings',
];
const STONES: Material[] = ['vermilion', 'silk', 'jade', 'plum'];

/** Lies under a head of 90 x 90, so that only its border shows. */
const headGround: Painter = (w, h) =>
  fill(rect(0, 0, w, h, 3), UI.ink) +
  line(rect(3, 3, w - 6, h - 6, 2), MAT.bronze.body, 3.4) +
  line(`M1.8,${h - 3}V1.8H${w - 3}`, MAT.bronze.rim, 1.2);

export const subjects: PictureRow[] = [
  ...CURRENCIES.flatMap(([templateId, name, material], i): PictureRow[] => [
    [`mainUISkin_json.money_${i + 1}_png`, 44, 44, emblem(name, material)],
    [`icon/prop/${templateId}.png`, 91, 91, emblem(name, material)],
  ]),
  ...ITEMS.map((name, i): PictureRow => [`icon/prop/${i + 1}.png`, 91, 91, emblem(name)]),
  ...STONES.map((material, i): PictureRow => [`icon/stone/${i + 1}.png`, 44, 44, emblem('gem', material)]),
  ['image/headFrame/0.png', 100, 100, headGround],
];
