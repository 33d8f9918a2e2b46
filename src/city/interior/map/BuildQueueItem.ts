/*
 * Shows a single queue row that its owner refills through setData, as often as the remaining time
 * has to move on. The row keeps no clock of its own and remembers just the site id, which a tap on
 * the button sends out.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { InteriorConst } from '../InteriorConst';
import { interiorWord, word } from '../interiorTexts';
import type { TileVo } from '../TileVo';

/**
 * Narrow enough that a plain object can stand in for the headquarters, which is not among the
 * manager's plots.
 */
export type Construction = Pick<TileVo, 'id' | 'buildingType' | 'lv' | 'oddBuildTime'>;

/** One build queue: idle, or what it builds, for how long still, and the button that speeds it up. */
export class BuildQueueItem extends BaseContainer {
  private nameLabel: Label;
  private timeLabel: Label;
  private speedButton: SimpleButton;
  private siteId: number;

  setData(work: Construction | undefined): void {
    this.speedButton.visible = this.timeLabel.visible = work !== undefined;
    if (!work) {
      // The name sits lower here, as no time stands beneath it. The old siteId remains, but its
      // button is hidden.
      this.nameLabel.set({ y: 17, text: interiorWord('idle') });
      return;
    }
    // Names the level being built: a first construction has lv 0 and shows 1.
    const name = InteriorConst.getBuildingTypeName(work.buildingType) + (work.lv + 1) + word('levelUnit');
    this.siteId = work.id;
    this.nameLabel.set({ y: 7, text: name });
    this.timeLabel.text = TimeUtil.getTimeStrBySeconds(work.oddBuildTime);
  }

  protected override configUI(): void {
    this.set({ width: 216, height: 54 });
    this.add(new Image('interior_json.queue_bg_png'));
    this.nameLabel = this.add(new Label(), { x: 54, size: 20 });
    this.timeLabel = this.add(new Label(), { x: 54, y: 29, size: 18, textColor: ColorUtil.ORANGE_NUM });
    const caption = interiorWord('speed');
    this.speedButton = this.add(new SimpleButton('interior_json.queue_btn_png', caption), {
      x: 143,
      y: 7,
      labelSize: 20,
    });
    // Reads siteId at the tap, so one handler serves whatever construction the row shows by then.
    this.onTap(this.speedButton, () =>
      GameDispatcher.getInstance().emit(EventName.SPEED_INTERIOR_BUILDING, this.siteId),
    );
  }
}
