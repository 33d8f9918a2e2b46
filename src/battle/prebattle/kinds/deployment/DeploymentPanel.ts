/*
 * Lets the player pick an army and an adviser for a city and hands the choice to the war as one
 * event. What differs between the wars comes in through a `WarLink`, so the flow here is shared.
 * Opening clears the adviser, subscribes to the war's states and then asks for them; each arrival
 * refreshes the list. A tap on the fight button passes the checks in `onFightTapHandler` before
 * `sendFight` emits the deployment and closes the panel.
 */
import type { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import type { Emitter } from '#engine';
import type { MasterVo } from '#generals/data/MasterVo';
import { Message } from '#ui/base/Message';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import type { CountryWarManager } from '#war/country/CountryWarManager';
import { ANY } from '../../PrepFightBaseManager';
import { PrepFightBasePanel } from '../../PrepFightBasePanel';
import { kindWord } from '../kindTexts';
import { WAR_ARMY_SIZE, WAR_LIST_HEIGHT } from '../warArmy';
import type { DeploymentManager } from './DeploymentManager';

/** The events by which the selection talks to its war. */
export interface WarLink {
  /** The war's manager, which raises `statesCame`. */
  war: Emitter;
  /**
   * Typed after the country war's constants, so the events another war passes in must fit these
   * same types.
   */
  statesCame: typeof CountryWarManager.COUNTRY_WAR_GENERAL_LIST_STATE;
  askStates: typeof EventName.COUNTRY_WAR_GENERAL_LIST;
  openRevival: typeof EventName.OPEN_COUNTRY_WAR_RELIVE_PANEL;
  openAdvisers: typeof EventName.OPEN_COUNTRY_WAR_ADVISER_SELECT_PANEL;
  deploy: typeof EventName.COUNTRY_WAR_DISPOSE;
}

const Side = { ATTACK: 1, DEFENCE: 2 } as const;

/** The selection of five generals and an adviser for a city's lane battle. Every opening starts with nobody. */
export class DeploymentPanel extends PrepFightBasePanel<DeploymentManager> {
  constructor(
    manager: DeploymentManager,
    private readonly link: WarLink,
  ) {
    super(manager, { heading: kindWord('chooseForWar'), listHeight: WAR_LIST_HEIGHT });
  }

  protected override configUI(): void {
    super.configUI();
    this.gContent.add(new Image('countryWarFight_json.relive_info_png'), { x: 26, y: 438 });
  }

  protected override active(): void {
    super.active();
    // 0 means no adviser. The manager outlives the panel, so an earlier choice would otherwise
    // still be there.
    this.gMgr.adviserId = 0;
    this.setImgTitle(this.gMgr.isAttack ? 'disposeAtt' : 'disposeDefen');
    // Before the request: the tutorial's server answers at once.
    this.listen(this.link.war, this.link.statesCame, () => this.updateDataProvider());
    GameDispatcher.getInstance().emit(this.link.askStates);
  }

  protected override setDataProvider(): void {
    // The list below is fetched with `ANY` for its filters, so both menus return to their first
    // entry to match it.
    for (const menu of [this.gDownMenuType, this.gDownMenuCountry]) menu.changeIndexOnly(0);
    this.dataProvider = this.gMgr.getMasterShowList(ANY, ANY, ANY, true);
  }

  protected override onGeneralTap(general: MasterVo): void {
    // An already selected general reaches the base handler whatever his standing; an unselected
    // one must be free.
    const standing = this.gMgr.standingOf(general.id, this.gMgr.currCity);
    if (general.isSelected || standing === 'free') super.onGeneralTap(general);
    else if (standing === 'fallen') OpenLinkUtil.openByEvent(this.link.openRevival);
    else Message.show(kindWord('generalEngaged'));
  }

  protected override onAddAdviserHandler(): void {
    // With an adviser set, the tap only removes him; choosing another takes a second tap.
    if (this.gMgr.adviserId > 0) this.gMgr.adviserId = 0;
    else OpenLinkUtil.openByEvent(this.link.openAdvisers, { battleType: this.gMgr.battleType });
  }

  protected override onFightTapHandler(): void {
    if (this.gMgr.getSeletedList().length < WAR_ARMY_SIZE) Message.show(kindWord('armyNotFull'));
    else if (this.checkFood(kindWord('tooLittleFoodForWar'))) this.sendFight();
  }

  protected override sendFight(): void {
    const { currCity: cityId, isAttack } = this.gMgr;
    // A copy, so later changes to the selection do not reach whoever keeps the event's list.
    const list = [...this.gMgr.getSeletedList()];
    GameDispatcher.getInstance().emit(this.link.deploy, { cityId, list, side: isAttack ? Side.ATTACK : Side.DEFENCE });
    Message.show(kindWord('deployed'));
    this.close();
  }
}
