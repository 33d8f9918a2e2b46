import { Image } from '#core/lib/Image';
import { Ease } from '#engine';
import { BattleSide } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import type { MeleeFightVo } from '../MeleeFightVo';
import { MeleeGeneralItem } from './MeleeGeneralItem';

const WIDTH = 264;
const LIST = { y: 122, height: 538, gap: 1 };
/** Where the pictures of a result rest. */
const RESULT_Y = { [BattleSide.ATTACK]: 196, [BattleSide.DEFENSE]: 200 };
const SHOW_MS = 300;

/** One side of a city's fight: who stands in line, and for a moment how a duel has ended for it. */
export class MeleeFightLine extends BaseContainer {
  private tally: Label;
  private list: ZorScroller<MeleeGeneralItem>;
  private result: Image;

  constructor(private readonly side: BattleSide) {
    super();
  }

  show(fighters: readonly MeleeFightVo[], tally: string): void {
    this.tally.text = tally;
    this.list.replaceAllDataProvider(fighters.map((fighter) => ({ fighter, side: this.side })));
  }

  showResult(isWon: boolean): void {
    this.reset();
    const { result } = this;
    result.source = `meleeFightSkin_json.meleeFight_${isWon ? 27 : 28}_png`;
    result.visible = true;
    // The winner's picture strikes like a seal, the loser's sinks down.
    const { y } = result;
    if (isWon) this.startTween(result).set({ scale: 2.5, alpha: 0 }).to({ scale: 1, alpha: 1 }, SHOW_MS, Ease.backOut);
    else
      this.startTween(result)
        .set({ y: y - 60, alpha: 0 })
        .to({ y, alpha: 1 }, SHOW_MS, Ease.quadOut);
  }

  /** Back to the first in line, and without a result. */
  reset(): void {
    this.list.scrollV = 0;
    this.result.set({ visible: false, x: WIDTH / 2, y: RESULT_Y[this.side], scale: 1, alpha: 1 });
  }

  protected override configUI(): void {
    this.tally = this.add(new Label(), { y: 90, width: WIDTH, size: 20, textAlign: 'center' });
    this.list = this.add(new ZorScroller(MeleeGeneralItem, WIDTH, LIST.height, 0, LIST.gap), { y: LIST.y });
    this.result = this.add(new Image(), { centered: true, touchable: false, visible: false });
  }
}
