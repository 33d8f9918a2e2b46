/*
 * Shows the player's title, head, name and a table of facts, with buttons that open the panels for
 * changing them. The rows and buttons are built once from the tables `FACTS` and `ACTIONS`;
 * afterwards any change in the role or the world level redraws all texts together. `values` ties
 * the two stages, as its labels stand in the order of the rows.
 */
import { EventName } from '#core/app/EventName';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { Label } from '#ui/widgets/Label';
import { RoleHead } from '#ui/widgets/RoleHead';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { Title } from '#ui/widgets/Title';
import { MainUIManager } from '../../MainUIManager';
import { MUTED } from '../parts';
import { type PlayerWord, playerWord } from '../playerTexts';

/**
 * One entry makes one row: the caption is drawn once, the reader is called at each refresh. The
 * world level ignores the role, because it is kept by `MainUIManager`.
 */
const FACTS: readonly [caption: PlayerWord, read: (role: RoleVo) => string | number][] = [
  ['roleId', (role) => role.playerID],
  ['level', (role) => role.playerLvl],
  ['exp', (role) => `${role.playerExp}/${role.playerMaxExp}`],
  ['power', (role) => role.playerFight],
  ['vip', (role) => role.playerVipLvl],
  ['worldLevel', () => MainUIManager.getInstance().worldLevel],
];

/**
 * Buttons from left to right. The frame goes by a link code, the others by an event.
 */
const ACTIONS: readonly [caption: PlayerWord, open: () => void][] = [
  ['changeLook', () => OpenLinkUtil.openByEvent(EventName.OPEN_CHANGE_APPEARANCE_PANEL)],
  ['changeFrame', () => OpenLinkUtil.open(OpenLinkUtil.CODE_GO_APPEARANCE_HEAD_FRAME)],
  ['changeName', () => OpenLinkUtil.openByEvent(EventName.OPEN_CHANGE_NAME_PANEL)],
  ['feedback', () => OpenLinkUtil.openByEvent(EventName.OPEN_FEEDBACK_PANEL)],
];

/**
 * Changes of the role that alter something shown here. A new fact that can change while the page
 * is open needs its event listened to as well.
 */
const CHANGES = [
  RoleVo.CHANGE_PLAYER_NAME,
  RoleVo.CHANGE_PLAYER_LVL,
  RoleVo.CHANGE_PLAYER_EXP,
  RoleVo.CHANGE_VIP_LVL,
  RoleVo.CHANGE_TITLE,
];

/** The page that says who the player is, with the ways to change it. */
export class RoleInfoView extends BaseContainer {
  private title: Title;
  private nameLabel: Label;
  /** In the order of `FACTS`. */
  private values: Label[];

  protected override configUI(): void {
    this.add(stretched('hollow'), { width: 725, height: 298 });
    this.add(new Image('playerInfo_json.stage_png'), { x: 8, y: 8 });
    this.title = this.add(new Title(), { x: 138, y: 70 });
    this.add(new RoleHead(), { x: 68, y: 80, scale: 1.4, isSelf: true });
    this.nameLabel = this.add(new Label(), { x: 8, y: 245, width: 260, size: 24, textAlign: 'center' });
    this.values = FACTS.map(([caption], index) => {
      // Rows start at 9, 56, 103 and so on to 244 for the sixth. A seventh would start at 291,
      // just above the lower edge of the box at 298.
      const y = 9 + 47 * index;
      this.add(new Image('playerInfo_json.row_png'), { x: 276, y });
      this.add(new Label(playerWord(caption)), { x: 294, y: y + 11, size: 22, textColor: MUTED });
      return this.add(new Label(), { x: 420, y: y + 11, size: 22 });
    });
    // Placed by hand beside the sixth row, the world level; if the order of `FACTS` changes, it
    // has to move too.
    const worldHelp = this.add(new SimpleButton('playerInfo_json.help_png'), { x: 666, y: 245 });
    this.onTap(worldHelp, () => OpenLinkUtil.openByEvent(EventName.OPEN_WORLD_ADD_TIP_PANEL));
    for (const [index, [caption, open]] of ACTIONS.entries()) {
      const button = new SimpleButton('playerInfo_json.btn_png', playerWord(caption));
      // Four buttons start at x 8, 189, 370 and 551, below the box.
      this.onTap(this.add(button, { x: 8 + 181 * index, y: 310 }), open);
    }
  }

  protected override active(): void {
    const { roleInfo } = RoleManager.getInstance();
    for (const change of CHANGES) this.listen(roleInfo, change, this.refresh);
    this.listen(roleInfo, RoleVo.CHANGE_PLAYER_FIGHT, this.refresh);
    // The world level is not part of the role, so it needs a listener on its own source.
    this.listen(MainUIManager.getInstance(), MainUIManager.WORLD_LEVEL_CHANGE, this.refresh);
    // Draws the present state at once, since the listeners report only later changes.
    this.refresh();
  }

  private refresh(): void {
    const { roleInfo } = RoleManager.getInstance();
    this.title.setId(roleInfo.title);
    this.nameLabel.text = roleInfo.playerName;
    // The readers give numbers or text, and labels take text, hence `String`.
    for (const [index, [, read]] of FACTS.entries()) this.values[index].text = String(read(roleInfo));
  }
}
