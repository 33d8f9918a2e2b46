/*
 * Shows a march and a fight button beside one city and turns a tap on them into an event with that
 * city's id. `show()` moves the single menu to a city and announces it; `active()` then lets the
 * buttons spring out. `gVo` lives only as long as the menu is on the stage.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { Ease } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { MeleeCityVo } from '../MeleeCityVo';
import { MeleeManager } from '../MeleeManager';

const BUTTON = { anchorOffsetX: 62, anchorOffsetY: 62, y: -40 };
const OPEN = { x: 110, ms: 250 };

/** The buttons beside a city of the melee. There is one menu, which goes from city to city. */
export class MeleeCityMenu extends BaseContainer {
  marchButton: SimpleButton;
  fightButton: SimpleButton;
  private gVo: MeleeCityVo | undefined;

  static getInstance(): MeleeCityMenu {
    return singleton(MeleeCityMenu);
  }

  /** The city whose menu shows. */
  static get vo(): MeleeCityVo | undefined {
    return MeleeCityMenu.getInstance().gVo;
  }

  static show(city: MeleeCityVo, x: number, y: number): void {
    const menu = MeleeCityMenu.getInstance();
    // Comes before the city is stored, because leaving the stage runs `deActive()`, which clears
    // `gVo`. Adding the menu again also replays the opening.
    menu.removeFromParent();
    menu.gVo = city;
    menu.move(x, y);
    MeleeManager.getInstance().menuLayer?.addChild(menu);
    // Last, as the tutorial points at the menu's buttons when it hears this.
    GameDispatcher.getInstance().emit(EventName.SHOW_MELEE_MENU_SHOW);
  }

  static close(): void {
    MeleeCityMenu.getInstance().removeFromParent();
  }

  protected override configUI(): void {
    this.marchButton = this.addButton('menuMarch', EventName.OPEN_MELEE_MOVE);
    this.fightButton = this.addButton('menuFight', EventName.OPEN_MELEE_CITY_INFO);
  }

  protected override active(): void {
    for (const [button, x] of [
      [this.marchButton, -OPEN.x],
      [this.fightButton, OPEN.x],
    ] as const) {
      // Both start in the middle at no size and move apart, to 110 left and right.
      this.startTween(button).set({ x: 0, scale: 0 }).to({ x, scale: 1 }, OPEN.ms, Ease.backOut);
    }
  }

  protected override deActive(): void {
    this.gVo = undefined;
  }

  private addButton(
    name: string,
    event: typeof EventName.OPEN_MELEE_MOVE | typeof EventName.OPEN_MELEE_CITY_INFO,
  ): SimpleButton {
    const button = this.add(new SimpleButton(`meleeFightSkin_json.${name}_png`), BUTTON);
    this.onTap(button, (touch) => {
      touch.stopPropagation();
      // Read before `close()`, which clears `gVo`. If there was no city, the menu closes and no
      // event goes out.
      const cityId = this.gVo?.cityId;
      MeleeCityMenu.close();
      if (cityId !== undefined) GameDispatcher.getInstance().emit(event, { cityId });
    });
    return button;
  }
}
