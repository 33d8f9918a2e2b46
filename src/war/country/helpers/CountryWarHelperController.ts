/*
 * Connects the helper's windows with the rest of the game in both directions. Events from the bus
 * open and close windows or send requests to the server, and the server's messages go to the
 * managers, from which the windows read. Cities are kept by CountryWarHelperManager and armies by
 * CountryWarManager. A window is created when it is first asked for and then used again.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import {
  C_COUNTRY_PLAYER_ARMY_INFO,
  C_COUNTRY_WAR_JB_NUM,
  M_COUNTRY_PLAYER_ARMY_INFO,
  M_COUNTRY_WAR_JB,
  M_COUNTRY_WAR_JB_NUM,
  M_COUNTRY_WAR_JB_UPDATE,
} from '#protocol';
import { CountryWarManager } from '../CountryWarManager';
import { ArmyHelperInfoView } from './ArmyHelperInfoView';
import { ArmyHelperListView } from './ArmyHelperListView';
import { CountryWarHelperManager } from './CountryWarHelperManager';
import { HelperPanel } from './HelperPanel';
import { NpcAttackHelperView } from './NpcAttackHelperView';

/** Opens the helper's windows, and keeps the cities and the armies that they show. */
export class CountryWarHelperController extends Controller {
  private readonly helper = CountryWarHelperManager.getInstance();
  private helperPanel: HelperPanel | undefined;
  private strikePanel: NpcAttackHelperView | undefined;
  private armyList: ArmyHelperListView | undefined;
  private armyInfo: ArmyHelperInfoView | undefined;

  static getInstance(): CountryWarHelperController {
    return singleton(CountryWarHelperController);
  }

  protected override listNotification(): void {
    const { helper, socket } = this;
    this.on(EventName.GET_COUNTRY_WAR_ARMY_INFO_DATA, () => socket.send(C_COUNTRY_PLAYER_ARMY_INFO.of({})));
    // Asks only for the cities that the manager lists as attacked by the game's own forces.
    this.on(EventName.GET_COUNTRY_WAR_HELP_NPC_NUM, () =>
      socket.send(C_COUNTRY_WAR_JB_NUM.of({ cityList: helper.npcAttacks.map(({ cityId }) => cityId) })),
    );
    this.on(EventName.OPEN_COUNTRY_WAR_HELPER_PANEL, () => {
      this.helperPanel ??= new HelperPanel();
      this.helperPanel.open();
    });
    // Does nothing if the window has never been opened.
    this.on(EventName.CLOSE_COUNTRY_WAR_HELPER_PANEL, () => this.helperPanel?.close());
    this.on(EventName.OPEN_COUNTRY_WAR_NPC_ATTACK_PANEL, () => {
      this.strikePanel ??= new NpcAttackHelperView();
      this.strikePanel.open();
    });
    this.on(EventName.CLOSE_COUNTRY_WAR_NPC_ATTACK_PANEL, () => this.strikePanel?.close());
    this.on(EventName.OPEN_COUNTRY_WAR_HELPER_ARMY_LIST_VIEW, ({ data: city }) => {
      this.armyList ??= new ArmyHelperListView();
      this.armyList.open();
      // Comes after open, because setData fills parts that the window must have built by then, and
      // because it is called on each opening, the reused window always gets the city that was
      // tapped.
      this.armyList.setData(city);
    });
    // `army` is the whole payload of the event, `{ data, btn }`, and not the army alone; setData
    // takes it apart and treats a missing `btn` as false.
    this.on(EventName.OPEN_COUNTRY_WAR_HELPER_ARMY_INFO_VIEW, ({ data: army }) => {
      this.armyInfo ??= new ArmyHelperInfoView();
      this.armyInfo.open();
      this.armyInfo.setData(army);
    });
  }

  protected override registerMsgHandler(): void {
    const { helper } = this;
    this.onMsg(M_COUNTRY_WAR_JB, (message) => helper.setData(message));
    this.onMsg(M_COUNTRY_WAR_JB_UPDATE, (message) => helper.updateHelpData(message));
    this.onMsg(M_COUNTRY_WAR_JB_NUM, (message) => helper.updateJBNumData(message));
    // The armies go to the manager of the country war and not to the helper's, as the army pages
    // read and listen there.
    this.onMsg(M_COUNTRY_PLAYER_ARMY_INFO, ({ armyList }) =>
      CountryWarManager.getInstance().parsePlayerArmies(armyList),
    );
  }
}
