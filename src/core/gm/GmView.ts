/*
 * Builds the console's window and connects its parts, which know nothing of each other. Rows and
 * the script editor report by events, and this view turns them into a game event, a local action,
 * a line of the script or text to send. Commands to be sent, from a row, the item search or the
 * script, all go through `send`, which queues them in `GmManager` and then announces them.
 * Choosing a group swaps the middle between its commands and the search.
 */
import { Box } from '#engine';
import { Backdrop } from '#ui/base/Backdrop';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { EventName } from '../app/EventName';
import { GameDispatcher } from '../app/GameDispatcher';
import { Image } from '../lib/Image';
import { log } from '../lib/log';
import { type GmCommandDraft, GmCommandItem } from './GmCommandItem';
import { GmGroupItem } from './GmGroupItem';
import { GmManager } from './GmManager';
import { type GmProp, GmPropAction, GmPropQueryItem } from './GmPropQueryItem';
import { GmPropSearch } from './GmPropSearch';
import { GmScriptEditor } from './GmScriptEditor';
import { ROW_WIDTH } from './gmParts';

/** The tab after those of the catalogue. */
const SEARCH_TAB = '道具查詢';

/** The GM console: groups on the left, their commands or the item search in the middle, the script on the right. */
export class GmView extends BaseContainer {
  private groups: ZorScroller<GmGroupItem>;
  private commands: ZorScroller<GmCommandItem>;
  private search: GmPropSearch;
  private script: GmScriptEditor;
  /** The catalogue shown, and by group its commands with what was typed for them. */
  private catalogue: GmManager['cmdDic'] | undefined;
  /**
   * Runs parallel to the groups of `cmdList`, so a group's index finds its drafts.
   */
  private drafts: GmCommandDraft[][];

  close(): void {
    this.removeFromParent();
  }

  protected override configUI(): void {
    this.set({ width: 1250, height: 660, horizontalCenter: 0, verticalCenter: 0 });
    this.onTap(this.add(new Backdrop()), this.close);
    this.add(new Image('bgSkin_json.bg_panel_2_png', [30, 30, 10, 10]), { percentWidth: 100, percentHeight: 100 });
    this.add(new Label('GM 控制台'), { x: 30, y: 26, size: 30, bold: true, textColor: 0xf7d27a, stroke: 2 });
    this.onTap(this.add(new SimpleButton('btnSkin_json.btn_6_png'), { right: 20, y: 14 }), this.close);

    this.groups = this.add(new ZorScroller(GmGroupItem, 190, 566, 0, 4), { x: 24, y: 72 });
    this.add(stretched('well'), { x: 222, y: 72, width: ROW_WIDTH + 20, height: 566 });
    const page = this.add(new Box(), { x: 232, y: 80 });
    this.commands = page.add(new ZorScroller(GmCommandItem, ROW_WIDTH, 550, 0, 6));
    this.search = page.add(new GmPropSearch());
    this.script = this.add(new GmScriptEditor(), { x: 924, y: 84 });

    this.groups.setClickItemCall(this, this.showGroup);
    page.addEventListener(GmCommandItem.RUN, ({ data }) => this.run(data));
    page.addEventListener(GmCommandItem.ADD_TO_SCRIPT, ({ data }) => this.script.append(data));
    // The event bubbles up from a row of the search, so one listener on the page serves all rows.
    page.addEventListener(GmPropQueryItem.CLICK_HANDLER, ({ data }) => this.onProp(data.type, data.vo));
    this.script.addEventListener(GmScriptEditor.RUN, ({ data }) => this.send(data));
  }

  protected override active(): void {
    this.listen(GmManager.getInstance(), GmManager.CMD_LIST_CHANGE, this.showCatalogue);
    // The direct call shows a catalogue that was there before the listener was added.
    this.showCatalogue();
  }

  private showCatalogue(): void {
    const { cmdList, cmdDic } = GmManager.getInstance();
    // Compared by identity: with the same map the drafts and the chosen group stay as they are,
    // while a new map rebuilds the drafts and returns to the first group.
    if (cmdDic === this.catalogue) return;
    this.catalogue = cmdDic;
    this.drafts = cmdList.map((group) =>
      (cmdDic.get(group) ?? []).map((command) => ({ command, text: command.example || command.cmd })),
    );
    // The search tab must stay last, as it has no drafts and would otherwise shift the indexes of
    // the groups behind it.
    this.groups.dataProvider = [...cmdList, SEARCH_TAB];
    this.showGroup(0);
  }

  /**
   * With three groups, 0 to 2 find their drafts; 3 is the search tab, finds undefined and so shows
   * the search in place of the commands.
   */
  private showGroup(index: number): void {
    const drafts = this.drafts.at(index);
    this.groups.itemIndex = index;
    this.commands.dataProvider = drafts;
    this.commands.visible = drafts !== undefined;
    this.search.visible = drafts === undefined;
  }

  /**
   * An event takes precedence over a function, and only a command with neither is sent as text.
   * The text of a command with an event is not used.
   */
  private run({ command, text }: GmCommandDraft): void {
    if (command.event) {
      // Whatever the event opens lies below the GM layer.
      this.close();
      GameDispatcher.getInstance().emit(command.event);
    } else if (command.fun) this.runAction(command.desc, command.fun, text);
    else this.send(text);
  }

  private runAction(name: string, action: (text: string) => void, text: string): void {
    // Whatever the action throws while it runs ends here as a log entry and a red message. Both
    // messages are escaped because typed text or an error may contain markup characters.
    try {
      action(text);
      Message.show(HtmlUtil.escape(`${name}：${text}`));
    } catch (error) {
      log.error(error);
      Message.show(HtmlUtil.escape(error instanceof Error ? error.message : String(error)), ColorUtil.RED_NUM);
    }
  }

  /** "show" writes the command into the script, where any count can be given. */
  private onProp(action: GmPropAction, { tid }: GmProp): void {
    // For the id 1001, ADD_MANY gives "add item 1001 99"; ADD_ONE and SHOW both give "add item
    // 1001 1".
    const line = `add item ${tid} ${action === GmPropAction.ADD_MANY ? 99 : 1}`;
    if (action === GmPropAction.SHOW) this.script.append(line);
    else this.send(line);
  }

  private send(text: string): void {
    const manager = GmManager.getInstance();
    // The text goes to the manager first, because the check below reads the manager's list and the
    // event carries no command itself.
    manager.splitWaitSendCmd(text);
    if (manager.waitSendCmdList.length > 0) GameDispatcher.getInstance().emit(EventName.DEBUG_CMD);
    else Message.show('沒有可執行的命令');
  }
}
