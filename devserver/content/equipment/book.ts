/*
 * Supplies the titles, section grounds, type tabs and words of the illustrated books. Two loops
 * produce the numbered pictures, one over the qualities and one over the tab types, with a plain
 * and a selected form of each tab.
 */
import { at, type EmblemName, emblem, fill, line, QUALITIES, QUALITY, type Quality, rect, text, UI } from '../art';
import { layered, listTab, panelTitle, ribbon, sheet } from '../art/painters';
import type { FeatureContent, Painter, PictureRow } from '../types';

/** By `MasterTabType`. */
const TYPE_TABS: [EmblemName, string][] = [
  ['people', '全部'],
  ['sword', '武力'],
  ['fan', '智力'],
  ['flag', '統帥'],
];

/**
 * The emblem is moved left by 23, which is 50 times its scale of 0.46; change the two together or
 * it leaves the middle.
 */
const typeTab = (name: EmblemName, words: string, isSelected: boolean): Painter =>
  layered(
    listTab(isSelected),
    (w, h) =>
      at(w / 2 - 23, 7, emblem(name), 0.46) +
      text(w / 2, h - 20, words, { size: 20, align: 'middle', carved: true, color: UI.cream, outline: 3 }),
  );

/** Stretches from 20, 56. */
const sectionGround =
  (quality: Quality): Painter =>
  (w, h) =>
    fill(rect(1, 1, w - 2, h - 2, 6), QUALITY[quality].deep, 'opacity=".55"') +
    line(rect(1, 1, w - 2, h - 2, 6), QUALITY[quality].body, 1.5);

/**
 * The position in `TYPE_TABS` becomes the number in the file names, so reordering that list
 * changes which tab a picture belongs to: `btn_0` shows 全部 and `btn_3` shows 統帥.
 */
export const book: FeatureContent = {
  pictures: [
    panelTitle('bookMaster', '武將圖鑑'),
    panelTitle('bookSubMaster', '副將圖鑑'),
    panelTitle('bookHorse', '坐騎圖鑑'),
    panelTitle('bookGodEquip', '神兵圖鑑'),
    panelTitle('bookGodCloth', '神裝圖鑑'),
    ...sheet(
      'horseSkin',
      QUALITIES.flatMap((quality): PictureRow[] => [
        [`bookBg_${quality}`, 48, 84, sectionGround(quality)],
        [`bookTitle_${quality}`, 420, 42, ribbon(140, QUALITY[quality].deep)],
      ]),
    ),
    ...sheet(
      'master_2',
      TYPE_TABS.flatMap(([name, words], type): PictureRow[] => [
        [`btn_${type}`, 92, 85, typeTab(name, words, false)],
        [`select_btn_${type}`, 92, 85, typeTab(name, words, true)],
      ]),
    ),
  ],
  tables: { language: { 100086: '坐騎', 100087: '神兵', 100089: '神裝', 100774: '武將', 101469: '副將' } },
};
