/*
 * Adds to a map city the head of the player's generals, the mark of a possible target and the
 * button that calls a strike off. `MeleeManager.strikeState` decides what a tap means: choosing a
 * target, or focusing the city and opening its menu. The marks follow the strike events on the
 * bus, which each city hears and judges for itself by its own id, country and roads.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { MeleeCityType } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { Message } from '#ui/base/Message';
import { languageTexts } from '#ui/util/languageTexts';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { MapCityItemBase } from '../../common/map/MapCityItemBase';
import type { MeleeCityVo } from '../MeleeCityVo';
import { MeleeConst } from '../MeleeConst';
import { MeleeManager } from '../MeleeManager';
import { MeleeCityHead } from './MeleeCityHead';
import { MeleeCityMenu } from './MeleeCityMenu';

const word = languageTexts({ notATarget: 1481, isCapital: 1482 });

/** A city on the melee's map. While the player chooses the target of a strike, those that he can strike are marked. */
export class MeleeCityItem extends MapCityItemBase<MeleeCityVo> {
  /** Calls off the strike that starts here. */
  cancelButton: SimpleButton;
  private head: MeleeCityHead;
  private strikeMark: Image;

  /** The capitals of other countries have no menu, and no city has one while the target of a strike is chosen. */
  setMenu(isOpen: boolean): void {
    const { gVo } = this;
    const isForeignCapital = gVo.type === MeleeCityType.CAPITAL && gVo.country !== GuildManager.getInstance().country;
    // If the menu already stands at this city nothing happens, so its opening does not play again.
    if (!isOpen || isForeignCapital || MeleeManager.getInstance().strikeState) MeleeCityMenu.close();
    else if (MeleeCityMenu.vo !== gVo) MeleeCityMenu.show(gVo, this.x, this.y);
  }

  protected override configUI(): void {
    super.configUI();
    this.head = this.add(new MeleeCityHead(), { x: -48, y: -190 });
    this.strikeMark = this.add(new Image('meleeFightSkin_json.strikeTarget_png'), { centered: true, touchable: false });
    this.cancelButton = this.add(new SimpleButton('btnSkin_json.btn_6_png'), { x: 70, y: -90 });
    this.strikeMark.visible = this.cancelButton.visible = false;
    this.onTap(this.cancelButton, (touch) => {
      // The button lies inside the city, so without this the tap would go on to the city and count
      // as one on it.
      touch.stopPropagation();
      this.cancelStrike();
    });
  }

  protected override active(): void {
    super.active();
    this.listen(MeleeManager.getInstance(), MeleeManager.EVENT_PLAYER_INFO_UPDATE, this.updateHead);
    // An event with `state` false is turned into origin 0, which clears the marks.
    this.listenBus(EventName.READY_MELEE_STRIKE_STATE, ({ data }) => this.markTarget(data.state ? data.cityId : 0));
    this.listenBus(EventName.SEND_MELEE_STRIKE, () => this.markTarget());
    // The generals may have moved while the city was not listening.
    this.updateHead();
  }

  protected override deActive(): void {
    super.deActive();
    // Otherwise a city could come back with the marks of a strike that is over.
    this.markTarget();
  }

  protected onTapped(): void {
    const { gVo } = this;
    const bus = GameDispatcher.getInstance();
    if (MeleeManager.getInstance().strikeState) {
      // The visible mark is itself the record of whether this city can be struck; no second check
      // is made here.
      if (this.strikeMark.visible) bus.emit(EventName.SEND_MELEE_STRIKE, { cityId: gVo.cityId });
      else Message.show(word('notATarget'));
      return;
    }
    if (gVo.type === MeleeCityType.CAPITAL) Message.show(word('isCapital', MeleeConst.getCountryName(gVo.country)));
    else this.setMenu(true);
    // Sent for capitals too, so the map goes to them even though the tap only brought a message.
    bus.emit(EventName.MELEE_FOCUS_TO_CITY, gVo.cityId);
  }

  private updateHead(): void {
    this.head.update(this.gVo.cityId);
  }

  /** A strike starts from the gate `originId`, or from none. */
  private markTarget(originId = 0): void {
    // For 0 no city is found, and both the button and the mark go off.
    const origin = MeleeManager.getInstance().getCityVo(originId);
    const { cityId, country } = this.gVo;
    this.cancelButton.visible = origin?.cityId === cityId;
    // The button shows only at the origin itself, where an open menu would stand beside it.
    if (this.cancelButton.visible) MeleeCityMenu.close();
    this.strikeMark.visible =
      origin?.type === MeleeCityType.GATE &&
      origin.link.includes(cityId) &&
      country !== GuildManager.getInstance().country;
  }

  private cancelStrike(): void {
    const bus = GameDispatcher.getInstance();
    // Cleared before the events, so that listeners already find the strike called off.
    MeleeManager.getInstance().strikeState = false;
    bus.emit(EventName.READY_MELEE_STRIKE_STATE, { state: false });
    bus.emit(EventName.OPEN_MELEE_CITY_INFO, { cityId: this.gVo.cityId });
  }
}
