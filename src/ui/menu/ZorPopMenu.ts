import { Scroller } from '#engine';
import { PopPanel } from '../base/PopPanel';
import { ColorUtil } from '../util/ColorUtil';
import { LanguageUtil } from '../util/LanguageUtil';
import { SimpleButton } from '../widgets/SimpleButton';
import { playerActions } from './playerActions';
import { ZorPopMenuType } from './ZorPopMenuType';

const ACTIONS: Record<number, { textId: number; run(playerId: string): void } | undefined> = {
  [ZorPopMenuType.CHECK_OTHER]: { textId: 100298, run: playerActions.viewInfo },
  [ZorPopMenuType.INVITE_GUILD]: { textId: 100299, run: playerActions.inviteToGuild },
  [ZorPopMenuType.ADD_FRIEND]: { textId: 100297, run: playerActions.addFriend },
  [ZorPopMenuType.PRIVATE_CHAT]: { textId: 100300, run: playerActions.chat },
  [ZorPopMenuType.DEL_FRIEND]: { textId: 100288, run: playerActions.deleteFriend },
  [ZorPopMenuType.ADD_BLACK]: { textId: 100301, run: playerActions.block },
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

  setMenuList(types: readonly ZorPopMenuType[], playerId = ''): void {
    this.clearButtons();
    for (const [index, type] of types.entries()) {
      const action = ACTIONS[type];
      const button = new SimpleButton('btnSkin_json.btn_2_png', action && LanguageUtil.getLanguage(action.textId));
      this.scroller.content.add(button, { x: 26, y: 72 * index, labelColor: ColorUtil.WHITE_NUM, labelSize: 22 });
      this.buttons.set(type, button);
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
    this.scroller.scrollV = 0;
  }
}
