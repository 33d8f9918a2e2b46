// What an item cell shows of how far its item has been grown.

import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { PropsManager } from '#items/PropsManager';
import type { PropsVo } from '#items/PropsVo';
import { ImageFront } from '../ImageFront';
import type { CellMark } from './CellMark';

/**
 * The digits change with the item, but the closing picture is the same for each level, so both go
 * into one list.
 */
export const gemLevelMark: CellMark = {
  isShown: (item) => item.isStone,
  build(box) {
    const level = box.add(new ImageFront(), { x: 11, y: 10 });
    return ({ stoneLv }) =>
      level.setTextByClassName([...level.getNumTextClassList(stoneLv, 'front_green'), 'front_green_json.ji_png'], -5);
  },
};

export const stepMark: CellMark = {
  isShown: (item) => item.isEquip && item.step > 0,
  build(box) {
    box.add(new Image('iconSkin_json.icon_star_3_png'), { x: 7, y: 7 });
    const number = box.add(new ImageFront(), { y: 17 });
    return ({ step }) => {
      // Each digit moves the start 10 to the left, which keeps the number centred on the star: one
      // digit starts at 17, two at 7.
      number.x = 27 - 10 * String(step).length;
      number.setText(step, 'front_while', -5);
    };
  },
};

/**
 * Anchored at the right, so a longer level grows to the left and stays inside the cell.
 */
export const strengthenMark: CellMark = {
  isShown: (item) => item.isEquip && item.strengthenLv > 0,
  build(box) {
    const level = box.add(new ImageFront(), { right: 1, top: 12 });
    return ({ strengthenLv }) => level.setText(`+${strengthenLv}`, 'front_black', 0);
  },
};

/** From the last hole to the first. A gem that the item table lacks is left out. */
function gemIconsOf({ gemInfoList }: PropsVo): string[] {
  // `toReversed` copies, so the item's own list keeps its order. Dropping a gem here also closes
  // its gap, since the caller numbers only what is returned.
  return gemInfoList.toReversed().flatMap(({ stoneTid }) => {
    const gem = PropsManager.getInstance().getPropConfigData(stoneTid);
    return gem ? [UrlManager.getStoneIconUrl(gem.subType)] : [];
  });
}

export const inlaidGemsMark: CellMark = {
  isShown: (item) => item.isGeneralEquip && item.gemInfoList.some(({ stoneTid }) => stoneTid > 0),
  build(box) {
    const pictures: Image[] = [];
    return (item) => {
      // The item before may have had more gems, whose pictures would otherwise stay.
      box.removeChildren();
      for (const [index, source] of gemIconsOf(item).entries()) {
        // The last hole's gem lies rightmost, at 83, and the next ones at 62 and 41. Pictures are
        // made once for each place and used again for later items.
        pictures[index] ??= new Image().set({ x: 83 - 21 * index, y: 83, scaleX: 0.5, scaleY: 0.5 });
        box.add(pictures[index], { source });
      }
    };
  },
};

/**
 * Both pictures depend on the item, so `build` leaves them empty and the returned function names
 * their sources at every draw.
 */
export const flyUpMark: CellMark = {
  isShown: (item) => item.flyUpLv > 0,
  build(box) {
    const disc = box.add(new Image(), { x: 38, y: 75 });
    const number = box.add(new Image(), { x: 40, y: 81 });
    return ({ color, flyUpLv }) => {
      disc.source = `master_2_json.qualitySmallItem_${color}_png`;
      number.source = `master_2_json.qualityNum_${flyUpLv}_png`;
    };
  },
};
