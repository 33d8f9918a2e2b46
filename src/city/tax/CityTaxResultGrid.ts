/*
 * Draws an item's cell and, for a multiplier above zero, lays a ribbon with the number over its
 * corner. The ribbon and its text take no taps away from the cell.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { word } from './taxTexts';

/** An item of a collection, with the multiplier across its corner. */
export class CityTaxResultGrid extends Box {
  constructor(item: PropsVo, multiplier: number) {
    super();
    const cell = this.add(new PropsGrid());
    cell.setDataByPropVo(item);
    if (multiplier <= 0) return;
    this.add(new Image('iconSkin_json.icon_2_png'), { y: 1, touchable: false });
    const corner = this.add(new Box(), {
      x: cell.width / 2 - 33,
      y: cell.height / 2 - 33,
      rotation: -45,
      touchable: false,
    });
    const label = new Label(`${multiplier}${word('times')}`);
    // Half the width and half the text size are taken off, so the text turns about its middle.
    corner.add(label, { x: -33, y: -11, width: 66, size: 22, textAlign: 'center' });
  }
}
