import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { captured, GameTouch, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { keepOnStage } from '#ui/base/keepOnStage';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { FightManager } from '../FightManager';

const WIDTH = 300;
const MARGIN = 25;

/** The description of a buff, over its icon until the next touch. */
export class BuffTips extends BaseContainer {
  private description: Label;

  static getInstance(): BuffTips {
    return singleton(BuffTips);
  }

  /** Stands on a stage point. An unknown buff changes nothing. */
  static show(buffId: number, x: number, y: number): void {
    const buff = FightManager.getInstance().configDataProxy.getBuffConfigVo(buffId);
    if (!buff) return;
    const tip = LayerManager.subPopLayer.add(BuffTips.getInstance());
    tip.description.htmlText = buff.desc;
    tip.height = tip.description.height + 2 * MARGIN;
    keepOnStage(tip, x - WIDTH / 2, y - tip.height);
  }

  static close(): void {
    BuffTips.getInstance().removeFromParent();
  }

  protected override configUI(): void {
    this.width = WIDTH;
    this.add(stretched('panel'), { percentWidth: 100, percentHeight: 100 });
    this.description = this.add(new Label(), { x: MARGIN, y: MARGIN, width: WIDTH - 2 * MARGIN, textAlign: 'center' });
    this.description.set({ size: 24, lineSpacing: 8, textColor: 0x8799b3, wordWrap: true });
  }

  protected override active(): void {
    // On the way down: so a touch that opens the box does not close it, and nobody can keep one from it.
    this.listen(stage, captured(GameTouch.BEGIN), BuffTips.close);
  }
}
