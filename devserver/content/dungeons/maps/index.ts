/*
 * Gathers everything the dungeon maps need into one feature object: rows of pictures, two animated
 * clips, and data tables with their texts. The painters from `./scenes` supply the landscapes and
 * buildings, while the shared painters supply plates, bars and stamps. The rows hold painter
 * functions, which are given a width and height when a picture is drawn. `PICTURES` ties both
 * halves together, because the numbered backgrounds here and the picture numbers in `mapTables`
 * run over the same range.
 */
import { at, levelUp, range, UI } from '../../art';
import * as paint from '../../art/painters';
import type { FeatureContent, PictureRow } from '../../types';
import { padlock } from '../hubs/scenes';
import * as scenes from './scenes';
import { mapTables, PICTURES } from './tables';

/**
 * For each land the file suffix counts from 1 while the painters count from 0. `country` wraps its
 * index, so for land 2 the crusade background asks for 3 and gets the first palette. `skyline`
 * does not wrap, so its index must stay within the palettes; `PICTURES - 1 - land` gives 2, 1, 0.
 * The seed offsets of 1, 11 and 21 give the three big backgrounds of a land different layouts.
 */
const pictures: PictureRow[] = [
  paint.panelTitle('expedition', '遠征'),
  paint.panelTitle('dup_crusade', '討伐'),
  paint.panelTitle('dup_cutArea', '割據'),
  paint.panelTitle('dupCutAreaAward', '割據獎勵'),
  paint.panelTitle('dupTrail', '試煉'),
  paint.panelTitle('define', '守軍'),
  ...range(PICTURES).flatMap((land): PictureRow[] => [
    [`image/dup/expeditionBg_${land + 1}.png`, 1280, 656, scenes.country(land, land + 1)],
    [`image/dup/crusadeBg_${land + 1}.png`, 1280, 670, scenes.framed(scenes.country(land + 1, land + 11))],
    [`image/dup/cutAreaBg_${land + 1}.png`, 1280, 670, scenes.country(land + 2, land + 21)],
    [`image/dup/crusadeMaterialBg_${land + 1}.png`, 563, 102, scenes.skyline(land)],
    [`image/dup/cutAreaMaterialBg_${land + 1}.png`, 563, 102, scenes.skyline(PICTURES - 1 - land)],
  ]),
  ['image/dup/expeditionBuild_1.png', 130, 116, scenes.stronghold('gate', 0.55)],
  ['image/dup/expeditionBuild_2.png', 130, 116, scenes.stronghold('barracks', 0.58)],
  ['image/dup/expeditionBuild_3.png', 130, 116, scenes.hamlet],
  ['image/dup/expeditionBuild_1010.png', 210, 160, scenes.stronghold('palace', 0.58)],
  ['image/dup/trialBg_trial_bg.png', 1680, 680, scenes.trialRoad],
  ...paint.sheet('dupSkin', [
    ['chapterBg', 300, 50, paint.plate()],
    ['hasFight', 96, 64, paint.stamp('已攻克')],
    ['fight', 110, 80, (w, h) => at(w / 2, h / 2, scenes.clash(0))],
    ['mall', 76, 94, paint.tool('pouch', '商店')],
    ['moneyBg', 170, 38, paint.hollow()],
    ['tip_1', 210, 44, paint.plate('vermilion', '活動：掉落雙倍')],
    ['defineBg', 675, 454, paint.layered(paint.hollow(), scenes.defenseGround(222))],
    ['defineNameBg', 121, 30, paint.veil(20, 0.9, UI.field)],
    ['tiao_kuang', 105, 44, scenes.threeBars],
    ['tiao_bg', 8, 10, paint.flat(UI.ink, 0.85)],
    ['deadIcon', 100, 68, paint.stamp('陣亡')],
    ['firstPass', 66, 66, paint.cornerRibbon('首通')],
  ]),
  ...paint.sheet('dupCruSadeSkin', [
    ['lockLabBg', 240, 34, paint.veil(40, 0.85)],
    ['defeneBg', 669, 438, scenes.defenseGround(208)],
  ]),
  ...paint.sheet('dupAreaSkin', [
    ['dupArea_3', 40, 45, padlock],
    ['dupArea_5', 110, 116, scenes.headStand(20, 'bronze')],
    ['dupArea_6', 150, 134, scenes.headStand(36, 'gold')],
    ['awardBox', 100, 100, paint.emblem('chest')],
  ]),
  ...paint.sheet('dupTrialSkin', [
    ['dupTrial_1', 340, 52, paint.plate()],
    ['dupTrial_2', 200, 76, (w, h) => at(24, 6, paint.button('primary', '開始試煉')(w - 32, h - 12))],
    ['dupTrial_4', 76, 94, paint.tool('pouch', '商店')],
    ['dupTrial_6', 56, 56, paint.emblem('chest')],
    ['dupTrial_7', 75, 75, paint.emblem('chest')],
    ['dupTrial_8_jpg', 64, 234, paint.layered(paint.flat(UI.lacquer), (w) => paint.barFill('bronze')(w, 5))],
    ['dupTrial_9', 34, 34, paint.bead('ash')],
    ['dupTrial_10', 34, 34, paint.bead('jade')],
    ['dupTrial_11', 46, 46, paint.selection],
    ['dupTrial_12', 30, 28, paint.arrow('down')],
    ['dupTrial_13', 14, 12, paint.barFill('jade', 4)],
    ['track', 14, 12, paint.barTrack],
    ['dupTrial_14', 180, 156, scenes.trophy('chest', '領取寶箱', 'vermilion')],
    ['dupTrial_15', 180, 156, scenes.trophy('flag', '全部通關', 'jade')],
  ]),
];

/**
 * Some entries are fragments that read as one sentence around a number, such as 100579 and 100580
 * around a level, so changing one half means checking the other. Entries 100607 and 100611 mark
 * their numbers with {0} and {1} instead.
 */
const language = {
  594: '此關已經攻克',
  600: '遠征須逐關推進，每次出戰消耗糧草。<br>守軍的損傷會保留到下一戰。<br>遠征幣可在商店兌換物資。',
  1045: '依序攻下城池，可得武將進階所需之物。<br>攻下的城池可以掃蕩。<br>挑戰次數每日重置，戰敗不扣次數。',
  1544: '選擇遠征的武將',
  1626: '逐城攻取，割據一方。<br>每州攻下的城池越多，可領的獎勵越豐厚。<br>攻下的城池可以掃蕩。',
  100093: '出征',
  100577: '消耗糧草：',
  100579: '主公達到',
  100580: '級後方可進入',
  100583: '獲取途徑',
  100594: '·第',
  100596: '章',
  100597: '次',
  100598: '級開啟本章',
  100600: '攻下這座城，可得進階之物！',
  100601: '請先通過前面的關卡',
  100604: '尚未開啟',
  100605: '目標',
  100606: '獎勵',
  100607: '攻下{0}<br>{1}座城池',
  100611: ' 第{0}章 第{1}關',
  100651: '點這裡，踏上遠征之路！',
  100652: '遠征所得可以強化坐騎，去看看吧！',
  100708: '寶箱獎勵',
  100709: '本章進度',
  101493: '尚未達成，無法領取',
};

/**
 * A clip and its row in `effect` belong together by path: `effect/dup/10028` is named there as
 * `dup/10028`, so rename both at once.
 */
export const dungeonMaps: FeatureContent = {
  pictures,
  clips: [
    // The maps place the swords a little left of the middle of a marker.
    {
      path: 'effect/dup/10028',
      width: 100,
      height: 90,
      frames: 8,
      origin: [35, 25],
      // The swords meet at 50, 45, the middle of the 100 by 90 frame, while the origin lies 15 to
      // the left and 20 above. The still picture `fight` uses the same `clash` at time 0.
      draw: (t) => at(50, 45, scenes.clash(t)),
    },
    {
      path: 'effect/dup/70002',
      width: 140,
      height: 180,
      frames: 12,
      origin: [70, 150],
      // The drawing point equals the clip's origin, so changing one without the other shifts the
      // effect. It leaves 150 above that point and 30 below.
      draw: (t) => at(70, 150, levelUp(t)),
    },
  ],
  tables: {
    ...mapTables,
    language,
    effect: {
      10028: { src: 'dup/10028', delay: 90, loop: true },
      70002: { src: 'dup/70002', delay: 80, loop: false, blend: 'add' },
    },
  },
};
