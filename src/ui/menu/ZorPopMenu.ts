/*
 * Shows a window with one button for each requested action on a player. `setMenuList` looks each
 * type up in `ACTIONS` and binds the player's id into the tap handler, which runs the action and
 * then closes the window. The scroller and the button map are made in `configUI` and emptied
 * before each new list, so `configUI` must have run before `setMenuList`.
 */
import { Scroller } from '#engine';
import { PopPanel } from '../base/PopPanel';
import { ColorUtil } from '../util/ColorUtil';
import { languageTexts } from '../util/languageTexts';
import { SimpleButton } from '../widgets/SimpleButton';
import { playerActions } from './playerActions';
import { ZorPopMenuType } from './ZorPopMenuType';

const word = languageTexts({
  deleteFriend: 100288,
  addFriend: 100297,
  viewInfo: 100298,
  inviteToGuild: 100299,
  chat: 100300,
  block: 100301,
});
type Word = Parameters<typeof word>[0];

const ACTIONS: Record<number, { label: Word; run(playerId: string): void } | undefined> = {
  [ZorPopMenuType.CHECK_OTHER]: { label: 'viewInfo', run: playerActions.viewInfo },
  [ZorPopMenuType.INVITE_GUILD]: { label: 'inviteToGuild', run: playerActions.inviteToGuild },
  [ZorPopMenuType.ADD_FRIEND]: { label: 'addFriend', run: playerActions.addFriend },
  [ZorPopMenuType.PRIVATE_CHAT]: { label: 'chat', run: playerActions.chat },
  [ZorPopMenuType.DEL_FRIEND]: { label: 'deleteFriend', run: playerActions.deleteFriend },
  [ZorPopMenuType.ADD_BLACK]: { label: 'block', run: playerActions.block },
};

/** The small window of actions on another player. */
export class ZorPopMenu extends PopPanel {
  private scroller: Scroller;
  private buttons: Map<ZorPopMenuType, SimpleButton>;

  constructor() {
    super('', true, 2, -1);
    this.setSize(230, 319);
    this.setImgTitle('bag');
    this.setInnerBg(183, 220);
  }

  /**
   * A type without an entry in `ACTIONS` still gets a button, which has no label and only closes
   * the window. For a type given twice the map keeps the later button.
   */
  setMenuList(types: readonly ZorPopMenuType[], playerId = ''): void {
    this.clearButtons();
    for (const [index, type] of types.entries()) {
      const action = ACTIONS[type];
      const button = new SimpleButton('btnSkin_json.btn_2_png', action && word(action.label));
      // Rows are 72 apart, so a fourth one starts at 216, below the view's height of 210, and has
      // to be scrolled to.
      this.scroller.content.add(button, { x: 26, y: 72 * index, labelColor: ColorUtil.WHITE_NUM, labelSize: 22 });
      this.buttons.set(type, button);
      // The handler keeps this call's id, so a confirmation that is still open acts on its own
      // player after the menu is refilled for another.
      this.onTap(button, () => {
        action?.run(playerId);
        this.closeMenu();
      });
    }
  }

  getBtnByType(type: ZorPopMenuType): SimpleButton | undefined {
    return this.buttons.get(type);
  }

  closeMenu(): void {
    this.clearButtons();
    this.close();
  }

  protected override configUI(): void {
    this.buttons = new Map();
    this.scroller = this.add(new Scroller(), { x: 25, y: 85, width: 180, height: 210, scrollPolicyH: 'off' });
  }

  private clearButtons(): void {
    this.buttons.clear();
    this.scroller.content.removeChildren();
    // The scroller is reused, so a new list would otherwise start at the old scroll position.
    this.scroller.scrollV = 0;
  }
}
