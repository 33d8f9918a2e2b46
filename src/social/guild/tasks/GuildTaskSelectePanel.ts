/*
 * Lists the candidates for the selected task, narrowed by two menus, and shows how many are
 * chosen. The cards change the choice directly in the manager, and the panel redraws on the event.
 * There is nothing to submit: the confirm button merely closes the panel, and closing it otherwise
 * keeps the choice too.
 */
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { DownMenu } from '#ui/menu/DownMenu';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GuildManager } from '../../GuildManager';
import { GuildTaskFightItem } from './GuildTaskFightItem';
import { GuildTaskUtil } from './GuildTaskUtil';
import { taskWord, word } from './taskTexts';

/** The generals who could go on the selected task. */
export class GuildTaskSelectePanel extends PopPanel {
  private list: ZorScroller<GuildTaskFightItem>;
  private campMenu: DownMenu;
  private typeMenu: DownMenu;
  private countLabel: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(1007, 610);
    this.setImgTitle('guild_task');
    this.setInnerBg(960, 508);
  }

  protected override configUI(): void {
    this.countLabel = this.add(new Label(), { x: 42, y: 93, size: 24 });
    this.typeMenu = this.add(new DownMenu(210), { x: 519, y: 86 });
    // The entry for all takes place 0 and moves the names up by one, so each place equals the
    // value in a general's row: the second type name has place 2 and value 2.
    this.typeMenu.setMenuList([word('allTypes'), ...GuildTaskUtil.typeNames]);
    this.campMenu = this.add(new DownMenu(210), { x: 760, y: 86 });
    this.campMenu.setMenuList([word('allCamps'), ...GuildTaskUtil.campNames]);
    for (const menu of [this.typeMenu, this.campMenu])
      menu.addEventListener(DownMenu.EVENT_MENU_TAP, this.refill, this);
    this.list = this.add(new ZorScroller(GuildTaskFightItem, 950, 374, 4, 4), { x: 30, y: 136 });
    const confirm = this.add(new SimpleButton('btnSkin_json.btn_3_png', word('confirm')), {
      horizontalCenter: 0,
      y: 518,
      width: 160,
      height: 60,
    });
    this.onTap(confirm, () => this.close());
  }

  protected override active(): void {
    const manager = GuildManager.getInstance();
    this.listen(manager, GuildManager.TASK_CHOICE_CHANGE, this.redraw);
    this.refill();
    this.drawCount();
  }

  /** The place of an entry is the value that it filters by; the first lets all pass. */
  private get generals() {
    // The camp goes first and the type second, although the menus stand the other way round. Camp
    // place 2 with type place 0 gives [2] and [0], which means generals from Shu of whatever type.
    // The sexes are left out and so are not narrowed.
    return GuildManager.getInstance().getMasterShowList([this.campMenu.index], [this.typeMenu.index]);
  }

  private refill(): void {
    this.list.dataProvider = this.generals;
  }

  /** The choice has changed, or a message has taken the task off the board. */
  private redraw(): void {
    // Tested before drawing, since without an offered task the limit or the level asked for no
    // longer applies to a choice.
    if (!GuildManager.getInstance().canChoose) {
      this.close();
      return;
    }
    // The generals may be the same as before, but their cards read the mark of the choice from the
    // manager when they get data.
    this.list.replaceAllDataProvider(this.generals);
    this.drawCount();
  }

  private drawCount(): void {
    const { selectedTaskMasterList, taskLimit } = GuildManager.getInstance();
    this.countLabel.text = taskWord('chosen', selectedTaskMasterList.length, taskLimit);
  }
}
