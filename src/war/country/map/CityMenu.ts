/*
 * Shows a ring of buttons around a city, and on a tap first starts the closing animation and then
 * passes the chosen action on by bus event, link or tip. show stores the city and its callback,
 * moves the single shared instance there and lets playOpen grow the buttons that menuOf chooses.
 * playClose shrinks them again, and the tween of the ground ends in close, after which deActive
 * resets the state. The flag isClosing spans that animation and blocks further taps. The caller's
 * onClose is told once, when closing starts or when another city takes the menu over.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Box, Ease, stopTweens } from '#engine';
import { GuideUtil } from '#guide/GuideUtil';
import { CityState, CityType, NOBODY } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CountryWarManager } from '../CountryWarManager';
import type { CityVo } from '../cities/CityVo';
import { CityInfoTips } from './CityInfoTips';
import { CityMenuBtnType } from './CityMenuBtnType';
import { FightingInfoItem } from './FightingInfoItem';

const { INFO, DECLARE, FIGHT, SIGN } = CityMenuBtnType;
const TYPES = [INFO, DECLARE, FIGHT, SIGN];
const PICTURES = { [INFO]: 'zhencha', [DECLARE]: 'xuanzhan', [FIGHT]: 'chengzhan', [SIGN]: 'biaoji' };
const pictureOf = (name: string) => `countryWarMap_json.${name}_png`;

/** Around the city, by the number of buttons. */
const BTN_POS: Readonly<Record<number, readonly (readonly [x: number, y: number])[]>> = {
  1: [[0, -160]],
  2: [
    [-142, -52],
    [142, -52],
  ],
  3: [
    [-142, -52],
    [0, -160],
    [142, -52],
  ],
  4: [
    [-153, -23],
    [-75, -140],
    [75, -140],
    [153, -23],
  ],
};
const GUIDE_HOLE = { width: 120, height: 120 };
const MOVE_MS = 300;
/**
 * On opening, the buttons start this much after the ground; on closing, the ground starts this
 * much after the buttons.
 */
const WAIT_MS = 50;

/** What the player can do with the city, in this order. A foreign capital at peace is declared on first. */
export function menuOf({ cityType, state, isMyCity }: CityVo): CityMenuBtnType[] {
  // An officer at a foreign capital in state SAFE gets INFO, DECLARE, SIGN, and in another state
  // INFO, FIGHT, SIGN. Someone who is no officer gets the first two, so the buttons stand left and
  // right and the top place stays free.
  const { isOfficer } = GuildManager.getInstance();
  const isDeclared = cityType === CityType.CAPITAL && !isMyCity && state === CityState.SAFE;
  return [INFO, isDeclared ? DECLARE : FIGHT, ...(isOfficer ? [SIGN] : [])];
}

/** The ring of buttons around a city of the country map. There is one, which moves from city to city. */
export class CityMenu extends BaseContainer {
  /**
   * Stays set while the closing animation runs; deActive clears it.
   */
  private gVo: CityVo | undefined;
  private onClose: (() => void) | undefined;
  private isClosing: boolean;
  private ground: Image;
  private buttonLayer: Box;
  private buttons: Record<CityMenuBtnType, SimpleButton>;
  private fighting: FightingInfoItem;

  static getInstance(): CityMenu {
    return singleton(CityMenu);
  }

  /** The city whose menu shows. */
  static get vo(): CityVo | undefined {
    return CityMenu.getInstance().gVo;
  }

  /** Opens the menu on a city, or closes it if it is that city's. False when it closes. */
  static show(city: CityVo, onClose: () => void): boolean {
    return CityMenu.getInstance().show(city, onClose);
  }

  static close(): void {
    CityMenu.getInstance().close();
  }

  show(city: CityVo, onClose: () => void): boolean {
    // While the menu of this city is still closing, a call falls through and opens it again.
    if (city === this.gVo && !this.isClosing) {
      this.playClose();
      return false;
    }
    // The previous callback must be told before the new one is stored, or the new caller would
    // hear of a close at once.
    this.tellClosed();
    this.gVo = city;
    this.onClose = onClose;
    this.isClosing = false;
    this.move(city.x, city.y);
    CountryWarManager.getInstance().menuLayer?.addChild(this);
    this.playOpen(city);
    return true;
  }

  close(): void {
    this.removeFromParent();
  }

  playClose(): void {
    this.isClosing = true;
    this.tellClosed();
    for (const button of this.shownButtons) this.shrink(button, 0);
    // The ground starts last and carries the final step, so the menu leaves the map after
    // full-size buttons have shrunk: they need 300 ms, the ground 50 + 300.
    this.shrink(this.ground, WAIT_MS).call(this.close, this);
    if (this.fighting.parent) this.startTween(this.fighting).to({ alpha: 0 }, MOVE_MS);
  }

  btnTap(type: CityMenuBtnType): void {
    const city = this.gVo;
    // A second tap during the closing animation ends here, so one opening leads to one action.
    if (!city || this.isClosing) return;
    this.playClose();
    const bus = GameDispatcher.getInstance();
    if (type === INFO) CityInfoTips.showTip(city);
    else if (type === FIGHT) bus.emit(EventName.ENTER_COUNTRY_WAR_CITY, city.id);
    else if (type === DECLARE) OpenLinkUtil.openByEvent(EventName.OPEN_DECLARE_WAR_PANEL, city);
    else bus.emit(city.isSign ? EventName.COUNTRY_WAR_UNSIGN : EventName.COUNTRY_WAR_SIGN, city.id);
  }

  protected override configUI(): void {
    this.isClosing = false;
    this.set({ touchEnabled: false, inLayout: false });
    this.ground = this.add(new Image(pictureOf('menu_bg')), { anchorOffsetX: 145, anchorOffsetY: 160 });
    this.ground.touchable = false;
    this.buttonLayer = this.add(new Box(), { touchEnabled: false });
    const make = (type: CityMenuBtnType) => {
      const button = new SimpleButton(pictureOf(PICTURES[type])).set({ anchorOffsetX: 62, anchorOffsetY: 62 });
      this.onTap(button, () => this.btnTap(type));
      return button;
    };
    this.buttons = { [INFO]: make(INFO), [DECLARE]: make(DECLARE), [FIGHT]: make(FIGHT), [SIGN]: make(SIGN) };
    this.fighting = new FightingInfoItem();
  }

  protected override active(): void {
    // CountryWarScene.moveToCity reads this flag to decide whether the menu opens on the city it
    // moves to.
    CountryWarManager.getInstance().isOpenMenu = true;
  }

  protected override deActive(): void {
    CountryWarManager.getInstance().isOpenMenu = false;
    this.buttonLayer.removeChildren();
    this.fighting.removeFromParent();
    this.isClosing = false;
    this.gVo = undefined;
    // Does nothing after playClose, which has told the caller already. It matters when close is
    // called directly, as the scene does.
    this.tellClosed();
  }

  private get shownButtons(): SimpleButton[] {
    return TYPES.map((type) => this.buttons[type]).filter((button) => button.parent);
  }

  private tellClosed(): void {
    const { onClose } = this;
    // Cleared before the call, so a callback that closes or opens the menu itself can't be called
    // twice.
    this.onClose = undefined;
    onClose?.();
  }

  private playOpen(city: CityVo): void {
    // Also drops a closing tween that still runs, whose last step would otherwise remove the menu
    // just opened.
    stopTweens(this.ground);
    this.startTween(this.ground).set({ scale: 0, alpha: 0 }).to({ scale: 1, alpha: 1 }, MOVE_MS, Ease.backOut);
    this.buttonLayer.removeChildren();
    // The sign can change between two openings, so the picture is chosen anew each time.
    this.buttons[SIGN].source = pictureOf(city.isSign ? 'quxiao' : 'biaoji');
    const types = menuOf(city);
    for (const [index, [x, y]] of (BTN_POS[types.length] ?? []).entries()) this.grow(types[index], x, y);
    if (FightingInfoItem.isDue(city)) {
      // The city must be set before the item is added, because its active already asks for that
      // city's counts.
      this.fighting.setData(city);
      this.add(this.fighting, { y: city.ownerId === NOBODY ? 60 : 100, alpha: 0 });
      stopTweens(this.fighting);
      // Slides down by 30 while fading in: from 60 to 90 for a city without owner, otherwise from
      // 100 to 130.
      this.startTween(this.fighting)
        .wait(WAIT_MS)
        .to({ y: this.fighting.y + 30, alpha: 1 }, MOVE_MS, Ease.backOut);
    } else this.fighting.removeFromParent();
  }

  private grow(type: CityMenuBtnType, x: number, y: number): void {
    const button = this.buttonLayer.addChild(this.buttons[type]);
    stopTweens(button);
    this.startTween(button)
      .set({ x: 0, y: 0, scale: 0, alpha: 0 })
      .wait(WAIT_MS)
      .to({ x, y, scale: 1, alpha: 1 }, MOVE_MS, Ease.backOut)
      .call(this.onGrown, this);
  }

  private shrink(part: Image | SimpleButton, wait: number) {
    stopTweens(part);
    // Buttons fly back into the city's middle; the ground already stands there and just shrinks.
    const end = part instanceof SimpleButton ? { x: 0, y: 0 } : {};
    // The time scales with the alpha reached, so a part caught half open at alpha 0.5 takes 150 ms
    // instead of 300.
    return this.startTween<Box>(part)
      .wait(wait)
      .to({ ...end, scale: 0, alpha: 0 }, MOVE_MS * part.alpha, Ease.backIn);
  }

  /** Once for each button. */
  private onGrown(): void {
    // Listens before announcing the button, so a handler that answers with the guide event already
    // finds onGuide.
    this.listenBus(EventName.SHOW_COUNTRY_WAR_TOUCH_MENU_GUIDE, this.onGuide);
    GameDispatcher.getInstance().emit(EventName.SHOW_COUNTRY_WAR_MENU_SHOW);
  }

  private onGuide({ data: type }: { data: number }): void {
    const known = TYPES.find((it) => it === type);
    // Compared with undefined because INFO is 0. A button that this city's menu lacks has no
    // parent and is skipped.
    if (known === undefined || !this.buttons[known].parent) return;
    GuideUtil.pointAt(this.buttons[known], { size: GUIDE_HOLE, touchCB: () => this.btnTap(known) });
  }
}
