/*
 * Turns a list of action types into a fan of buttons over one record, and a tap into a
 * REQ_MENU_ACTION event on SandFightManager. setTypeList comes first and adding the menu to the
 * stage second, because active() subscribes to the record it finds at that moment. The stored
 * record doubles as the open flag: with it unset, close() does nothing.
 */
import { Ease, eventType } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { SandFightMenuType as Menu } from '../model/SandFightMenuType';
import { TileVo } from '../model/TileVo';
import { SandFightManager } from '../SandFightManager';
import type { TileRecord } from '../SandTableManager';
import { sandWord, word } from '../sandTableTexts';

/**
 * Each face is a function, so its caption is looked up when a button is made and not when the
 * module loads. The Record type makes the compiler ask for an entry for every menu type.
 */
const FACES: Record<Menu, () => [picture: string, caption: string]> = {
  [Menu.DETAILS]: () => ['sandFightSkin_json.menu_details_png', sandWord('details')],
  [Menu.SEARCH]: () => ['sandFightSkin_json.menu_search_png', word('search')],
  [Menu.GUARD]: () => ['sandFightSkin_json.menu_guard_png', word('guard')],
  [Menu.RETREAT]: () => ['sandFightSkin_json.menu_retreat_png', sandWord('retreat')],
  [Menu.ATTACK_BACK]: () => ['sandFightSkin_json.menu_attack_png', word('takeBack')],
  [Menu.ATTACK]: () => ['sandFightSkin_json.menu_attack_png', word('attack')],
  [Menu.ATTACK_MON]: () => ['sandFightSkin_json.menu_attack_png', word('attack')],
};
const BUTTON_SIZE = 86;
/** The buttons stand on an arc over the menu's point; `step` is in radians. */
const ARC = { radius: 118, step: 0.85 };

const manager = () => SandFightManager.getInstance();

/** What can be done with a building or camp, in an arc over it. */
export class SandFightBuildMenu extends BaseContainer {
  static readonly EVENT_CLOSE = eventType('EVENT_CLOSE');

  /** What the menu is open for. */
  buildVo: TileRecord | undefined;
  private buttons: SimpleButton[];

  /** Empties the menu without a word to anybody. */
  reset(): void {
    this.removeFromParent();
    // splice(0) empties the list and hands the loop its former contents in one step.
    for (const button of this.buttons.splice(0)) button.removeFromParent();
    this.buildVo = undefined;
  }

  setTypeList(types: readonly Menu[], record: TileRecord): void {
    this.reset();
    this.buildVo = record;
    // Places are centred on zero, which keeps the fan symmetric: three types get -1, 0 and 1, two
    // get -0.5 and 0.5.
    this.buttons = types.map((type, index) => this.addButton(type, index - (types.length - 1) / 2));
  }

  close(): void {
    // A second call finds no record and returns, so one opening emits EVENT_CLOSE at most once.
    if (!this.buildVo) return;
    this.reset();
    this.emit(SandFightBuildMenu.EVENT_CLOSE);
  }

  protected override configUI(): void {
    this.buttons = [];
  }

  protected override active(): void {
    const { buildVo } = this;
    if (buildVo) this.listen(buildVo, TileVo.UPDATE, () => this.close());
    this.scale = 0.5;
    this.startTween(this).to({ scale: 1 }, 150, Ease.backOut);
  }

  /** `place` counts from the top of the arc. */
  private addButton(type: Menu, place: number): SimpleButton {
    const [picture, caption] = FACES[type]();
    const button = this.add(new SimpleButton(picture), { width: BUTTON_SIZE, height: BUTTON_SIZE });
    // Place 0 is straight up because y grows downward, giving (0, -118). Place 1 gives about (89,
    // -78), and taking off half the button size puts its corner at (46, -121).
    const [x, y] = [ARC.radius * Math.sin(place * ARC.step), -ARC.radius * Math.cos(place * ARC.step)];
    button.move(Math.round(x - BUTTON_SIZE / 2), Math.round(y - BUTTON_SIZE / 2));
    button.addChildInBtn(new Label(caption), { horizontalCenter: 0, y: 68, size: 22, filters: ColorUtil.BLACK_FILTER });
    this.onTap(button, () => {
      // The record must be read before close(), which clears buildVo; the request then follows
      // EVENT_CLOSE.
      const record = this.buildVo;
      this.close();
      if (record) manager().emit(SandFightManager.REQ_MENU_ACTION, { type, record });
    });
    return button;
  }
}
