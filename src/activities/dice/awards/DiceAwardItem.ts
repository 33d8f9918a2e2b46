/*
 * Fills one block with the awards that the manager has gathered for a kind of box, under a title
 * and a note. setData writes to labels that configUI creates, so it must come after it.
 */
import { Image } from '#core/lib/Image';
import { DICE_BOX_TYPE } from '#protocol';
import { Label } from '#ui/widgets/Label';
import { AwardBlockBase } from '../../shared/AwardBlockBase';
import { DiceManager } from '../DiceManager';
import { word } from '../diceTexts';

/**
 * The empty box is listed with undefined, which setData turns into an empty title.
 */
const TITLES = {
  [DICE_BOX_TYPE.EMPTY_BOX]: undefined,
  [DICE_BOX_TYPE.SMALL_BOX]: 'smallBox',
  [DICE_BOX_TYPE.MIDLE_BOX]: 'middleBox',
  [DICE_BOX_TYPE.BIG_BOX]: 'bigBox',
} as const;

/** What the boxes of one kind may hold. */
export class DiceAwardItem extends AwardBlockBase {
  private title: Label;
  private note: Label;

  setData(type: DICE_BOX_TYPE): void {
    const title = TITLES[type];
    this.title.text = title ? word(title) : '';
    this.note.visible = type !== DICE_BOX_TYPE.BIG_BOX;
    // The manager returns undefined for a kind without awards; the block then gets an empty list.
    this.showAwards(DiceManager.getInstance().getAwardListByType(type) ?? []);
  }

  protected override configUI(): void {
    super.configUI();
    this.add(new Image('diceSkin_json.awardBg_png'), { x: -2, y: -2 });
    this.title = this.add(new Label(), { x: 250, y: 7, width: 192, size: 24, textAlign: 'center' });
    this.title.textColor = 0xecab00;
    this.note = this.add(new Label(word('oneOfThese')), { x: 386, y: 12, size: 20, textColor: 0xdbdbdb });
  }
}
