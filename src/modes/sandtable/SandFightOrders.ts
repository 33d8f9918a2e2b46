/*
 * Turns menu choices and bus events into marches and server requests. A search marches first and
 * sends its request on arrival. An attack works the other way round: the request goes out first,
 * is remembered in `attack`, and the march towards the battle starts when the server agrees.
 * Guards are set without a march. The controller lends the shown scene, passes on the attack
 * replies and calls `forget` when the player leaves the map.
 */
import { PrepFightSandTableManager } from '#battle/prebattle/kinds/sandTable/PrepFightSandTableManager';
import { PrepFightBattleConst } from '#battle/prebattle/PrepFightBattleConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import {
  C_BUILD_AWARD,
  C_BUILD_FIGHT,
  C_BUILD_SEARCH,
  C_CHANGE_MASTER,
  C_GIVE_UP_FIGHT,
  type M_BUILD_FIGHT,
} from '#protocol';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import type { SandTableMap } from './map/SandTableMap';
import type { TilePath } from './model/FindPathUtils';
import { SandFightMenuType as Menu } from './model/SandFightMenuType';
import { SandTableUtils } from './model/SandTableUtils';
import { SandFightManager } from './SandFightManager';
import { SandTableManager, type TileRecord } from './SandTableManager';
import { sandWord, word } from './sandTableTexts';

const SUCCESS = 1;
const { BATTLE_TYPE_SAND, BATTLE_TYPE_SAND_GUARD } = PrepFightBattleConst;

const toPositions = (path: TilePath) => path.map(([x, y]) => ({ x, y }));

/** An attack that the server has not answered yet. */
interface Attack {
  cityId: number;
  path: TilePath;
  generals: readonly number[];
}

/** What the orders need of the controller. */
interface Ground {
  readonly shownScene: SandTableMap | undefined;
  openDetails(buildId: number): void;
}

/** Carries out what the player orders on the sand table: searches, attacks, guards. */
export class SandFightOrders {
  private readonly bus = GameDispatcher.getInstance();
  private readonly socket = SocketProxy.getInstance();
  /**
   * One at most: a newer attack replaces it, and any march, reply or departure clears it.
   */
  private attack: Attack | undefined;

  constructor(private readonly ground: Ground) {}

  listen(): void {
    const { bus, socket } = this;
    const manager = SandFightManager.getInstance();
    manager.addEventListener(SandFightManager.REQ_MENU_ACTION, ({ data }) => this.act(data.type, data.record), this);
    bus.addEventListener(EventName.SEND_BANDIT_SEARCH, ({ data }) => this.searchCamp(data.cityId), this);
    bus.addEventListener(EventName.SEND_BUILD_ATTACK, ({ data }) => this.askForAttack(data.cityId, data.path), this);
    bus.addEventListener(
      EventName.SEND_GIVE_UP_ATTACK,
      () => socket.send(C_GIVE_UP_FIGHT.of({ buildId: PrepFightSandTableManager.getInstance().currCity })),
      this,
    );
    bus.addEventListener(EventName.SEND_BUILD_GUARD, ({ data }) => this.setGuards(data.cityId, data.list), this);
    bus.addEventListener(
      EventName.SEND_GET_BUILD_AWARD,
      ({ data }) => socket.send(C_BUILD_AWARD.of({ buildId: data.cityId })),
      this,
    );
  }

  /** The player has left the map. */
  forget(): void {
    // A reply that comes after this finds no attack and is ignored.
    this.attack = undefined;
  }

  /** The march comes before the battle. */
  onAttackReply({ buildId, result }: M_BUILD_FIGHT): void {
    const { attack } = this;
    // Also true when no attack is pending, so late replies and those for another building stop
    // here.
    if (attack?.cityId !== buildId) return;
    this.attack = undefined;
    if (result.value !== SUCCESS) {
      Message.show(sandWord('attackRefused'));
      return;
    }
    const { path, generals: masterIdList } = attack;
    const battle = { cityId: buildId, battleType: BATTLE_TYPE_SAND, masterIdList };
    // The first general chosen leads the march; the battle event goes out on arrival.
    this.march(path, () => this.bus.emit(EventName.PREP_FIGHT_SELECT_OVER, battle), masterIdList[0]);
  }

  private act(type: Menu, record: TileRecord): void {
    const { id: cityId } = record;
    // The three kinds of attack on the menu share the last branch. It finds the way before the
    // selection panel opens, so a target out of reach never gets that far.
    if (type === Menu.DETAILS) this.ground.openDetails(cityId);
    else if (type === Menu.SEARCH) this.search(record);
    else if (type === Menu.GUARD) {
      this.bus.emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { cityId, battleType: BATTLE_TYPE_SAND_GUARD });
    } else if (type === Menu.RETREAT) {
      // Retreating is setting an empty list of guards, once the player has agreed.
      this.ask(sandWord('askRetreat'), () => this.setGuards(cityId, []));
    } else {
      const path = this.findPath(record);
      if (path) this.bus.emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { cityId, battleType: BATTLE_TYPE_SAND, path });
    }
  }

  private ask(text: string, onOk: () => void): void {
    Alert.ask({ text, okLabel: word('ok'), noLabel: word('cancel'), onOk });
  }

  /** The way from the nearest of the player's buildings; the player is told when there is none. */
  private findPath(record: TileRecord): TilePath | undefined {
    const path = SandTableUtils.getNearestMarch(record)?.path;
    if (!path) Message.show(sandWord('noWay'));
    return path;
  }

  private searchCamp(id: number): void {
    const camp = SandTableManager.getInstance().getRecord(id);
    // A camp may be gone by the time the event comes; then nothing happens.
    if (camp) this.search(camp);
  }

  private search(record: TileRecord): void {
    const path = this.findPath(record);
    if (!path) return;
    // A path of 5 tiles costs 10 × (5 − 2) = 30 food. One of 2 tiles costs nothing, and the player
    // sets out without being asked.
    const cost = SandFightManager.getInstance().getFoodGrass(path);
    const setOut = () => {
      // Checked when the player agrees, not when he is asked, because his food can change while
      // the question is open.
      if (cost > RoleManager.getInstance().roleInfo.foodGrass) Message.show(word('tooLittleFood'));
      else this.march(path, () => this.socket.send(C_BUILD_SEARCH.of({ buildId: record.id, path: toPositions(path) })));
    };
    if (cost > 0) this.ask(sandWord('askSearch', cost), setOut);
    else setOut();
  }

  private askForAttack(cityId: number, path: TilePath): void {
    // A copy, so that the battle gets the generals chosen at this moment even if the selection
    // changes before the reply.
    this.attack = { cityId, path, generals: [...PrepFightSandTableManager.getInstance().getSeletedList()] };
    this.socket.send(C_BUILD_FIGHT.of({ buildId: cityId, path: toPositions(path) }));
  }

  private setGuards(buildId: number, masterId: number[]): void {
    this.socket.send(C_CHANGE_MASTER.of({ buildId, masterId }));
  }

  private march(path: TilePath, onArrival: () => void, leaderId?: number): void {
    const { shownScene } = this.ground;
    // A late answer to an attack must not break into this march.
    this.attack = undefined;
    // The player can leave the map while a question is open. Without a scene there is no march, so
    // `onArrival` does not run and a search sends no request.
    if (!shownScene) return;
    // Open panels would cover the march.
    PopPanelManager.getInstance().closeAll();
    shownScene.showMoveBody(path, onArrival, this, undefined, leaderId);
  }
}
