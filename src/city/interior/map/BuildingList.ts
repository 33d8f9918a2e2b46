/*
 * Lists the running constructions against the queues the player owns. Everything is redrawn by one
 * update, run on activation, on the manager's events and by a repeating timer that keeps the
 * remaining times moving. Rows are created once and reused: works fill them from the top, and the
 * rest show as idle.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Column } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { BuildingType, InteriorConst } from '../InteriorConst';
import { InteriorManager } from '../InteriorManager';
import { interiorWord } from '../interiorTexts';
import { BuildQueueItem, type Construction } from './BuildQueueItem';

/** The player's build queues, and the button that buys one more. */
export class BuildingList extends BaseContainer {
  private titleLabel: Label;
  private items: BuildQueueItem[];
  private addButton: SimpleButton;

  protected override configUI(): void {
    const column = this.add(new Column({ gap: 4, align: 'center' }));
    this.titleLabel = column.add(new Label(), { size: 20, filters: ColorUtil.BLACK_FILTER });
    // Made for the largest possible number of queues, so that buying one merely reveals a row.
    this.items = Array.from({ length: InteriorConst.MAX_QUEUE_COUNT }, () => column.add(new BuildQueueItem()));
    const caption = interiorWord('addQueue');
    this.addButton = column.add(new SimpleButton('interior_json.queue_add_png', caption), { labelSize: 20 });
    this.onTap(this.addButton, () => GameDispatcher.getInstance().emit(EventName.ADD_INTERIOR_BUILD_QUEUE));
  }

  protected override active(): void {
    const manager = InteriorManager.getInstance();
    this.listen(manager, InteriorManager.UPDATE, this.update);
    // The headquarters is not part of the building list, so UPDATE alone would miss its upgrades.
    this.listen(manager, InteriorManager.PRAETORIUM_TIME_CHANGE, this.update);
    this.listen(manager, InteriorManager.QUEUE_NUM_CHANGE, this.update);
    this.startTimer(1, this.update);
    this.update();
  }

  private update(): void {
    const { queueNum } = InteriorManager.getInstance();
    const works = runningConstructions();
    this.titleLabel.text = interiorWord('queues', works.length, queueNum);
    for (const [index, item] of this.items.entries()) {
      item.visible = item.inLayout = index < queueNum;
      // Past the last construction this passes undefined, which the row shows as idle. With 1 work
      // and 2 queues, row 0 is busy, row 1 idle and the others hidden.
      item.setData(works[index]);
    }
    this.addButton.visible = queueNum < InteriorConst.MAX_QUEUE_COUNT;
  }
}

/**
 * Puts the headquarters first, then the plots in table order. The end time decides, not the
 * seconds left, so a construction whose time has run out stays listed at zero until the server
 * clears it, just as it still holds its queue.
 */
function runningConstructions(): Construction[] {
  const { tiles, praetoriumTime, praetoriumLv: lv, oddPraetoriumTime: oddBuildTime } = InteriorManager.getInstance();
  const praetorium = { id: InteriorConst.PRAETORIUM_ID, buildingType: BuildingType.PRAETORIUM, lv, oddBuildTime };
  return [...(praetoriumTime > 0 ? [praetorium] : []), ...tiles.filter((tile) => tile.finishTime > 0)];
}
