/*
 * Builds what the rows of both lists share: a stripe, two centred labels and the button that moves
 * the camera. configUI() makes these parts, and dataChanged() renews the stripe. Subclasses call
 * both through super before they add buttons or fill the labels.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { TileRecord } from '../SandTableManager';
import { word } from '../sandTableTexts';

const WIDTH = 803;
const HEIGHT = 66;
const BUTTON = { y: 10, width: 110, height: 46, labelSize: 20 };

/** Where the columns of the overview stand: name, holder or difficulty, buttons. */
export const COLUMNS = [
  { x: 0, width: 270 },
  { x: 270, width: 230 },
  { x: 500, width: 303 },
];

/** A row of the overview, with the button that brings the camera there. */
export abstract class SandFightRowBase<T extends TileRecord> extends BaseItemRenderer<T> {
  protected nameLabel: Label;
  protected factLabel: Label;
  private stripe: Image;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.stripe = this.add(new Image('bgSkin_json.bg_14_png'), { width: WIDTH, height: HEIGHT });
    // Makes labels for the first two columns only; the third belongs to the buttons.
    [this.nameLabel, this.factLabel] = COLUMNS.slice(0, 2).map((place) =>
      this.add(new Label(), { ...place, y: 21, size: 22, textAlign: 'center' }),
    );
    // With a width of 110 this button covers 660 to 770, and one added at 530 ends at 640, so both
    // fit the column from 500 to 803.
    this.addButton(660, word('goThere'), () => {
      const { tileX, tileY } = this.data;
      GameDispatcher.getInstance().emit(EventName.MOVE_TO_BUILD, { tileX, tileY });
    });
  }

  protected override dataChanged(): void {
    // Indices count from 0, so the second, fourth and sixth rows are striped.
    this.stripe.visible = this.itemIndex % 2 === 1;
  }

  protected addButton(x: number, caption: string, onTap: () => void): void {
    this.onTap(this.add(new SimpleButton('btnSkin_json.btn_2_png', caption), { x, ...BUTTON }), onTap);
  }
}
