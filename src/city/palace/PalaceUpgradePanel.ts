/*
 * Sets the palace's present level beside the next one and asks for the upgrade. The screen keeps
 * no level of its own: draw and upgrade both work from the manager's level and the config one
 * above it, and a missing config means the top is reached. A tap that passes the checks goes out
 * as REQ_UPGRADE on PalaceManager, and the screen redraws when LEVEL_CHANGE comes back. In
 * between, the asked config blocks a repeated request.
 */
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { MoneyType } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { playerWord } from '../player/playerTexts';
import type { PalaceConfigData } from './PalaceConfigData';
import { PalaceLevelCard } from './PalaceLevelCard';
import { PalaceManager } from './PalaceManager';

const { SILVER_COIN } = MoneyType;

/** Compares the palace's level with the next, and buys that. */
export class PalaceUpgradePanel extends PopPanel {
  private currentCard: PalaceLevelCard;
  private nextCard: PalaceLevelCard;
  private arrow: Image;
  private needLabel: Label;
  private cost: MoneyLine;
  private button: SimpleButton;
  /** Until it is reached, a second tap would buy the level after it. */
  private asked: PalaceConfigData | undefined;

  constructor() {
    super('', true, 2, 1);
    this.setSize(800, 540);
    this.setImgTitle('palaceUpgrade');
    this.setInnerBg(754, 350);
  }

  /**
   * Looked up afresh on each read, so it moves on by itself when the level does: at level 3 it
   * gives the config of 4, and undefined if the table ends at 3.
   */
  private get next(): PalaceConfigData | undefined {
    const manager = PalaceManager.getInstance();
    return manager.getConfigData(manager.level + 1);
  }

  protected override configUI(): void {
    this.currentCard = this.add(new PalaceLevelCard(), { y: 92 });
    this.nextCard = this.add(new PalaceLevelCard(), { x: 440, y: 92 });
    this.arrow = this.add(new Image('palace_json.arrow_png'), { y: 205, horizontalCenter: 0 });
    this.needLabel = this.add(new Label(), { y: 388, size: 22, horizontalCenter: 0 });
    this.cost = this.add(new MoneyLine(), { x: 490, y: 456 });
    this.button = new SimpleButton('btnSkin_json.btn_3_png', playerWord('palaceUpgrade'));
    this.onTap(this.add(this.button, { y: 444, horizontalCenter: 0 }), this.upgrade);
  }

  protected override active(): void {
    const manager = PalaceManager.getInstance();
    for (const change of [PalaceManager.LEVEL_CHANGE, PalaceManager.TIPS_CHANGE])
      this.listen(manager, change, this.draw);
    this.onReturn(this.forgetRequest);
    // A request that was never answered would otherwise keep the button dead, as the next level
    // would still equal the asked one.
    this.forgetRequest();
    this.draw();
  }

  private draw(): void {
    const manager = PalaceManager.getInstance();
    const { next } = this;
    this.currentCard.setData(manager.getConfigData(manager.level));
    // Two cards of 320 stand at 40 and 440 in the width of 800. Alone, the current card moves to
    // the middle: (800 - 320) / 2 = 240.
    this.currentCard.x = next ? 40 : 240;
    this.nextCard.setData(next);
    this.arrow.visible = this.cost.visible = next !== undefined;
    // Gray is a look here, not a lock: a tap still reaches upgrade, which answers that the top is
    // reached.
    this.button.gray = !next;
    if (!next) {
      this.needLabel.text = playerWord('palaceAtTop');
      return;
    }
    const { playerLvl } = RoleManager.getInstance().roleInfo;
    this.needLabel.htmlText = HtmlUtil.condition(
      playerWord('palaceNeeds', next.needRoleLv),
      playerLvl >= next.needRoleLv,
    );
    const price = HtmlUtil.condition(
      MoneyUtil.formatMoney2(next.cost),
      MoneyUtil.getMoneyCountByType(SILVER_COIN) >= next.cost,
    );
    this.cost.setData(playerWord('palaceCost'), SILVER_COIN, price);
  }

  private forgetRequest(): void {
    this.asked = undefined;
  }

  private upgrade(): void {
    const { next } = this;
    // At the top both sides can be undefined and thus equal, so next is tested first to let the
    // message below appear.
    if (next && next === this.asked) return;
    if (!next) Message.show(playerWord('palaceAtTop'));
    else if (RoleManager.getInstance().roleInfo.playerLvl < next.needRoleLv) {
      Message.show(playerWord('palaceNeeds', next.needRoleLv));
    } else if (MoneyUtil.judgeNeedMoneyCountByType(SILVER_COIN, next.cost)) {
      // Remembered after the checks have passed, so a tap refused for level or silver can be tried
      // again at once. It is set before the event goes out, in case a listener answers within the
      // emit.
      this.asked = next;
      PalaceManager.getInstance().emit(PalaceManager.REQ_UPGRADE);
    }
  }
}
