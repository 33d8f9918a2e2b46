/*
 * Shows one place in the party, either with a general or with a plus sign. Its owner sets the id,
 * and the place does not redraw itself after a tap: it changes the manager's choice or opens the
 * selection panel, and waits for new data.
 */
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Box } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { Label } from '#ui/widgets/Label';
import { GuildManager } from '../../GuildManager';
import { GuildTaskSelectePanel } from './GuildTaskSelectePanel';
import { word } from './taskTexts';

/** A place for one general of a task. A tap fills or empties it. */
export class GuildTaskSelectItem extends BaseContainer {
  /**
   * Null means an empty place, and the tap decides by this field whether to remove a general or to
   * look for one.
   */
  private masterId: number | null;
  private head: MasterHeadGrid;
  private nameBar: Box;
  private nameLabel: Label;
  private plus: Image;

  setData(masterId: number | null): void {
    this.masterId = masterId;
    this.head.reset();
    if (masterId) {
      this.head.show(masterId, HeadMode.OWN_STAR, false, true);
      this.head.showCampAndType();
    }
    // A general who is no longer in the roster gets an empty name instead of an error.
    this.nameLabel.htmlText = MasterManager.getInstance().getMasterVoById(masterId ?? 0)?.fullName ?? '';
    this.head.visible = this.nameBar.visible = masterId !== null;
    this.plus.visible = masterId === null;
  }

  protected override configUI(): void {
    // With its children closed to touch, a tap on the head or the plus counts as a tap on the
    // place itself.
    this.set({ width: 111, height: 140, touchChildren: false });
    this.masterId = null;
    this.plus = this.add(new Image('guildSkin_json.add_png'), { x: 6, y: 6 });
    this.head = this.add(new MasterHeadGrid());
    this.nameBar = this.add(new Box(), { y: 112, width: 111, height: 26 });
    this.nameBar.add(new Image('bgSkin_json.bg_11_png'), { width: 111, height: 26 });
    this.nameLabel = this.nameBar.add(new Label(), { horizontalCenter: 0, verticalCenter: 0, size: 20 });
    this.onTap(this, this.onItemTap);
  }

  private onItemTap(): void {
    const manager = GuildManager.getInstance();
    if (this.masterId !== null) manager.deleteTaskSelectId(this.masterId);
    else if (manager.getMasterShowList().length === 0) Message.show(word('nobodyFits'));
    else singleton(GuildTaskSelectePanel).open();
  }
}
