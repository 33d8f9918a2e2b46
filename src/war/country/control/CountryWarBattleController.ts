/*
 * Joins the player's orders, the server's messages and the views of one city battle. Entering,
 * watching and leaving go through `lanes`, which gets its callbacks here; orders for armies are
 * sent straight to the server, and the answers change the manager's `fightVo` or its states of the
 * generals. Updates of armies count only for the watched city. A result closes the open panels and
 * shows its own, and closing that one closes the battle.
 */
import { PrepFightCountryWarManager } from '#battle/prebattle/kinds/deployment/PrepFightCountryWarManager';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import {
  C_COUNTRY_WAR_ARMY_INFO,
  C_COUNTRY_WAR_BATTLE_FIELD,
  C_COUNTRY_WAR_DISPOSE,
  C_COUNTRY_WAR_GENERAL_LIST,
  C_COUNTRY_WAR_QUIT_CITY,
  C_COUNTRY_WAR_RELIVE,
  C_COUNTRY_WAR_RETREAT,
  CityState,
  M_COUNTRY_WAR_ARMY_INFO,
  M_COUNTRY_WAR_ARMY_RESULT,
  M_COUNTRY_WAR_ARMY_UPDATE,
  M_COUNTRY_WAR_BATTLE_FIELD,
  M_COUNTRY_WAR_FIGHT_RESULT,
  M_COUNTRY_WAR_GENERAL_LIST,
} from '#protocol';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { languageTexts } from '#ui/util/languageTexts';
import { LaneWatch } from '../../common/lanes/LaneWatch';
import { WarArmyInfoPanel } from '../../common/panels/WarArmyInfoPanel';
import { CountryWarManager } from '../CountryWarManager';
import { FightScene } from '../field/FightScene';
import { FightSceneUI } from '../field/FightSceneUI';
import { FightVo } from '../field/FightVo';
import { CountryWarChoseAdviserPanel } from '../panels/CountryWarChoseAdviserPanel';
import { CountryWarRelivePanel } from '../panels/CountryWarRelivePanel';
import { CountryWarResultPanel } from '../panels/CountryWarResultPanel';
import { countryLink } from '../panels/countryLink';

const word = languageTexts({ isProtected: 711, foreignCapital: 772 });

/** The battle for a city of the country war: the player watches it, sends armies into it and revives the fallen. */
export class CountryWarBattleController extends Controller {
  private readonly gMgr = CountryWarManager.getInstance();
  /**
   * Has to stand after `gMgr`: fields are initialised in order, and `state` reads it at once. The
   * arrow functions read the controller only when they run, so they may use `resultPanel`, which
   * is declared further down.
   */
  readonly lanes = new LaneWatch<M_COUNTRY_WAR_BATTLE_FIELD, FightVo>({
    reply: M_COUNTRY_WAR_BATTLE_FIELD,
    state: this.gMgr,
    createField: () => new FightVo(),
    createScene: () => new FightScene(),
    createUI: () => new FightSceneUI(),
    mayEnter: (cityId) => this.mayEnter(cityId),
    ask: (cityId) => this.socket.send(C_COUNTRY_WAR_BATTLE_FIELD.of({ cityId })),
    quit: (cityId) => this.socket.send(C_COUNTRY_WAR_QUIT_CITY.of({ cityId })),
    // False as long as no result has come, since the panel is made only then.
    hasResult: () => this.resultPanel?.isPop ?? false,
  });
  private adviserPanel: CountryWarChoseAdviserPanel | undefined;
  private resultPanel: CountryWarResultPanel | undefined;
  private armyPanel: WarArmyInfoPanel | undefined;

  static getInstance(): CountryWarBattleController {
    return singleton(CountryWarBattleController);
  }

  protected override listNotification(): void {
    const { lanes, socket } = this;
    this.on(EventName.ENTER_COUNTRY_WAR_CITY, ({ data }) => lanes.enter(data));
    this.on(EventName.EXIT_COUNTRY_WAR_CITY, () => lanes.close());
    this.on(EventName.COUNTRY_WAR_DISPOSE, ({ data: { cityId, side, list: generalList } }) => {
      // The adviser is not part of the event. He is read when the order is sent, so he must have
      // been chosen before the event is emitted.
      const counsellor = PrepFightCountryWarManager.getInstance().adviserId;
      socket.send(C_COUNTRY_WAR_DISPOSE.of({ cityId, side, generalList, counsellor }));
    });
    this.on(EventName.COUNTRY_WAR_RETREAT, ({ data }) => socket.send(C_COUNTRY_WAR_RETREAT.of(data)));
    this.on(EventName.COUNTRY_WAR_GENERAL_LIST, () => socket.send(C_COUNTRY_WAR_GENERAL_LIST.of({})));
    this.on(EventName.REQ_COUNTRY_WAR_RELIVE, ({ data: { cityId, list: generalId } }) =>
      socket.send(C_COUNTRY_WAR_RELIVE.of({ cityId, generalId })),
    );
    this.on(EventName.REQ_COUNTRY_WAR_ARMY_INFO, ({ data: cityId }) =>
      socket.send(C_COUNTRY_WAR_ARMY_INFO.of({ cityId })),
    );
    this.on(EventName.OPEN_COUNTRY_WAR_RELIVE_PANEL, () => singleton(CountryWarRelivePanel).open());
    this.on(EventName.OPEN_COUNTRY_WAR_FIGHT_INFO_PANEL, () => {
      // Made on first use and then kept, so that the answer with the armies can fill it. An answer
      // that comes before it was ever opened is dropped.
      this.armyPanel ??= new WarArmyInfoPanel(countryLink);
      this.armyPanel.open();
    });
    this.on(EventName.OPEN_COUNTRY_WAR_ADVISER_SELECT_PANEL, ({ data }) => {
      this.adviserPanel ??= new CountryWarChoseAdviserPanel();
      this.adviserPanel.open();
      this.adviserPanel.setBattleType(data.battleType);
    });
    this.on(EventName.CLOSE_COUNTRY_WAR_ADVISER_SELECT_PANEL, () => this.adviserPanel?.close());
  }

  protected override registerMsgHandler(): void {
    const { gMgr } = this;
    // Gives the field only if the message is about its city; otherwise the optional calls below do
    // nothing. With city 10 watched, an update for city 8 changes nothing.
    const watched = (cityId: { value: number }) => (gMgr.fightVo?.cityId === cityId.value ? gMgr.fightVo : undefined);
    this.lanes.listen();
    this.onMsg(M_COUNTRY_WAR_ARMY_UPDATE, (message) => watched(message.cityId)?.armyUpdate(message));
    this.onMsg(M_COUNTRY_WAR_ARMY_RESULT, (message) => watched(message.cityId)?.resultUpdate(message));
    this.onMsg(M_COUNTRY_WAR_GENERAL_LIST, ({ countryWarGeneral }) => gMgr.parseGeneralStates(countryWarGeneral));
    this.onMsg(M_COUNTRY_WAR_ARMY_INFO, ({ cityId, armyList }) => this.armyPanel?.setData(cityId.value, armyList));
    this.onMsg(M_COUNTRY_WAR_FIGHT_RESULT, this.onFightResult);
  }

  /** A protected city is open to its holders only, a capital also to those who have declared war on it. */
  private mayEnter(cityId: number): boolean {
    const city = this.gMgr.getCityVo(cityId);
    // A city that the manager does not know is refused without a notice.
    if (!city) return false;
    // Protection is judged first, so a protected capital of another guild gives one notice and not
    // two. The player's own city passes both checks, whatever its state.
    const isBarred = city.state === CityState.PROTECT && !city.isMyCity;
    if (isBarred) Message.show(word('isProtected'));
    else if (city.isForeignCapital) Message.show(word('foreignCapital'));
    return !isBarred && !city.isForeignCapital;
  }

  /** Only of the city that is watched. Closing the result closes the battle. */
  private onFightResult(message: M_COUNTRY_WAR_FIGHT_RESULT): void {
    // A result of another city must not close what the player has open.
    if (this.lanes.shownCity !== message.cityId.value) return;
    // Comes before the result is shown, so that the result is not closed along with the rest.
    PopPanelManager.getInstance().closeAll();
    // The player may be asked whether to withdraw from this battle.
    Alert.close();
    if (!this.resultPanel) {
      this.resultPanel = new CountryWarResultPanel();
      // Added only when the panel is made, so later results use the same panel and listener.
      // `lanes` is passed as well, because `close` is handed over without its object.
      this.resultPanel.addEventListener(PopPanel.CLOSE, this.lanes.close, this.lanes);
    }
    this.resultPanel.show(message);
  }
}
