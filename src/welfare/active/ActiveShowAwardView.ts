/*
 * Shows one shared preview at a stage point, filled anew for each call. `show` sets the text and
 * awards and then adds the view to a layer; `active` starts listening for touches on the stage,
 * and one outside the view removes it. The label, scroller and grid must exist before the view is
 * added, because `show` fills them first.
 */
import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { captured, GameTouch, Scroller, stage } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { AwardGrid } from '../shared/AwardGrid';

/** A small preview of awards, which goes at the first touch beside it. */
export class ActiveShowAwardView extends BaseContainer {
  static readonly WIDTH = 500;
  static readonly HEIGHT = 180;

  private label: Label;
  private area: Scroller;
  private awards: AwardGrid;

  static getInstance(): ActiveShowAwardView {
    return singleton(ActiveShowAwardView);
  }

  /** At a stage point. Without a text the last one stays. */
  static show(awards: readonly PropsVo[], x: number, y: number, text?: string): void {
    const view = ActiveShowAwardView.getInstance();
    if (text) view.label.htmlText = text;
    view.awards.show(awards);
    view.area.scrollV = 0;
    // Keeps the right edge on the stage: the view is 500 wide, so on a stage of 1000 an x of 700
    // becomes 500. The y is used as given.
    LayerManager.subPopLayer.add(view, { x: Math.min(x, stage.width - view.width), y });
  }

  protected override configUI(): void {
    const size = { width: ActiveShowAwardView.WIDTH, height: ActiveShowAwardView.HEIGHT };
    this.set(size);
    this.add(new Image('bgSkin_json.bg_5_png', [15, 15, 2, 2]), size);
    this.label = this.add(new Label(), { x: 15, y: 13, size: 22, textColor: 0x8799b4 });
    this.area = this.add(new Scroller(), { x: 10, y: 40, width: 480, height: 135, scrollPolicyH: 'off' });
    this.awards = this.area.content.add(new AwardGrid({ perRow: 4, hasNames: true }));
  }

  protected override active(): void {
    this.unsettle();
    // Listens in the capture phase, before the touched object gets the event. Touches are ignored
    // until `isSettled` holds, and those inside the view leave it open.
    this.listen(stage, captured(GameTouch.BEGIN), ({ stageX, stageY }) => {
      if (this.isSettled && !this.getStageRect().contains(stageX, stageY)) this.removeFromParent();
    });
  }
}
