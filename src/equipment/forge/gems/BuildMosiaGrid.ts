/*
 * Shows one hole in one of three states, told apart by the template id, and emits that id when its
 * gem is tapped. `setData` draws the gem and clears its attributes; the page supplies those
 * afterwards through `showAttributes`. A looping mark shows that the bag holds a higher gem of the
 * same kind.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import type { AttVo } from '#core/role/AttVo';
import { stopTweens } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { addCentred, showName } from '../../shared/forge/ForgePageBase';
import { BuildMosiaManager } from './BuildMosiaManager';
import { GemAttributes } from './GemAttributes';

const MIDDLE = 42;
const PULSE = { y: 46, rise: 46, ms: 1200, pauseMs: 500 };

/** One gem hole of the forge's item: locked, empty, or with a gem that a tap takes out. */
export class BuildMosiaGrid extends BaseContainer {
  grid: PropsGrid;
  betterMark: Image;
  private nameLabel: Label;
  private addSign: Image;
  private attributes: GemAttributes;

  /** Nothing is a locked hole, 0 an empty one. */
  setData(stoneTid: number | undefined): void {
    // Undefined and 0 both give no gem, so the lines below test `stoneTid` itself to tell a locked
    // hole from an empty one.
    const gem = stoneTid ? new PropsVo(stoneTid) : undefined;
    this.grid.setDataByPropVo(gem);
    this.grid.setGridLook(stoneTid === undefined);
    this.addSign.visible = stoneTid === 0;
    this.grid.visible = stoneTid !== 0;
    showName(this.nameLabel, gem);
    this.showAttributes([]);
    this.pulse(!!gem && BuildMosiaManager.getInstance().canReplace(gem.tid));
  }

  showAttributes(attributes: readonly AttVo[]): void {
    // The grid must have its gem before this runs; without one, the attributes are dropped.
    this.attributes.show(this.grid.propVo ? attributes : []);
  }

  protected override configUI(): void {
    this.nameLabel = addCentred(this, MIDDLE, -28, 20);
    this.grid = this.add(new PropsGrid(), { scale: 0.75, touchChildren: false });
    this.addSign = this.add(new Image('buildSkin_json.add_png'), { x: MIDDLE, y: MIDDLE, centered: true });
    this.attributes = this.add(new GemAttributes(), { x: MIDDLE, y: 92, touchable: false });
    this.betterMark = this.add(new Image('buildSkin_json.canReplace_png'), { x: 66, touchable: false });
    this.onTap(this.grid, () => {
      // A locked hole shows its grid too, so a tap may find no gem.
      const gem = this.grid.propVo;
      if (gem) GameDispatcher.getInstance().emit(EventName.BUILD_UNLOAD_STONE, gem.tid);
    });
  }

  private pulse(isOn: boolean): void {
    // `setData` can run many times, and the old loop must end before the mark is reset or a new
    // one starts.
    stopTweens(this.betterMark);
    this.betterMark.set({ visible: isOn, alpha: 0.5, y: PULSE.y });
    if (!isOn) return;
    // The mark turns opaque at y 46, then fades while it rises to 46 - 46 = 0 and rests; a round
    // takes 2 + 1200 + 500 = 1702 ms.
    this.startTween(this.betterMark, { loop: true })
      .to({ alpha: 1, y: PULSE.y }, 2)
      .to({ alpha: 0, y: PULSE.y - PULSE.rise }, PULSE.ms)
      .wait(PULSE.pauseMs);
  }
}
