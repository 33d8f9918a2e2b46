/*
 * Turns wishes emitted on the manager into requests, and the server's answers into changes of the
 * manager. A walk is a loop: `startWalk` lays the road, `takeStep` sends one tile, the confirmed
 * step moves the team, and the tile reached then asks for its gain or for the next step. The
 * single `owed` field keeps steps and gains from overlapping. A walk stops through the manager's
 * `endWalk`, which also drops the rest of the road.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import type { RequestMessage } from '#core/codec/index';
import { singleton } from '#core/lib/singleton';
import {
  C_DUP_UNDERGROUND_BACK,
  C_DUP_UNDERGROUND_GAIN,
  C_DUP_UNDERGROUND_INFO,
  C_DUP_UNDERGROUND_MOVE,
  C_DUP_UNDERGROUND_SHOP_OPEN,
  M_DUP_UNDERGROUND_BACK,
  M_DUP_UNDERGROUND_CHANGE,
  M_DUP_UNDERGROUND_GAIN,
  M_DUP_UNDERGROUND_INFO,
  M_DUP_UNDERGROUND_MOVE,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { DnfManager } from './DnfManager';
import { dnfOwnWord } from './dnfTexts';
import { showGain } from './showGain';

const SUCCESS = 1;

/** Leads the team over the floor, one confirmed step at a time. */
export class DnfWalkController extends Controller {
  private readonly manager = DnfManager.getInstance();
  /** What the server still owes; until it comes, nothing more is asked for. */
  private owed: 'floor' | 'step' | 'gain' | undefined;

  static getInstance(): DnfWalkController {
    return singleton(DnfWalkController);
  }

  /**
   * Replaces whatever was owed, as it does not wait for an open answer; walks and gains wait for
   * the floor instead.
   */
  askForFloor(): void {
    this.ask('floor', C_DUP_UNDERGROUND_INFO.of({}));
  }

  protected override listNotification(): void {
    const { manager } = this;
    manager.addEventListener(DnfManager.REQ_START, ({ data }) => this.startWalk(data), this);
    manager.addEventListener(DnfManager.REQ_MOVE, this.takeStep, this);
    manager.addEventListener(DnfManager.CHANGE_MOVE_STATE, () => manager.endWalk(), this);
    manager.addEventListener(DnfManager.REQ_GET_AWARD, this.askForGain, this);
    manager.addEventListener(DnfManager.REQ_TILE_BACK, () => this.socket.send(C_DUP_UNDERGROUND_BACK.of({})), this);
    this.on(EventName.SOCKET_CLOSE, this.halt);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_DUP_UNDERGROUND_INFO, this.onFloor);
    this.onMsgAfterConfig(M_DUP_UNDERGROUND_CHANGE, (message) => this.manager.parseTileChangeMsg(message));
    this.onMsgAfterConfig(M_DUP_UNDERGROUND_MOVE, this.onStep);
    this.onMsgAfterConfig(M_DUP_UNDERGROUND_GAIN, this.onGain);
    this.onMsgAfterConfig(M_DUP_UNDERGROUND_BACK, this.onBack);
  }

  /**
   * The debt is noted before sending. If the request cannot go out, `halt` takes it back, or it
   * would block later steps.
   */
  private ask(what: 'floor' | 'step' | 'gain', request: RequestMessage): void {
    this.owed = what;
    if (!this.socket.send(request)) this.halt();
  }

  /** Whether this was still owed. */
  private settle(what: 'floor' | 'step' | 'gain'): boolean {
    // A debt is cleared by its own answer alone: while a step is owed, settling a gain returns
    // false and leaves the step owed.
    const isOwed = this.owed === what;
    if (isOwed) this.owed = undefined;
    return isOwed;
  }

  private halt(): void {
    this.owed = undefined;
    this.manager.endWalk();
  }

  private startWalk(target: number): void {
    // An unknown target gives an empty road, so `takeStep` ends that walk at once.
    if (this.manager.isDnfIng || this.owed) return;
    this.manager.setRoadList(target);
    // Set before `takeStep`, which may end the walk straight away; set afterwards, the flag would
    // stay on with no road left.
    this.manager.isDnfIng = true;
    this.takeStep();
  }

  /**
   * With two tiles on the road, two calls send one each, and the third finds it empty and ends the
   * walk.
   */
  private takeStep(): void {
    if (this.owed) return;
    const next = this.manager.gRoadList.shift();
    if (next) this.ask('step', C_DUP_UNDERGROUND_MOVE.of({ pos: next.index }));
    else this.manager.endWalk();
  }

  private askForGain(): void {
    if (!this.owed) this.ask('gain', C_DUP_UNDERGROUND_GAIN.of({ pos: this.manager.curTileId }));
  }

  private onFloor(message: M_DUP_UNDERGROUND_INFO): void {
    this.settle('floor');
    // The road holds tiles of the old floor, so it goes before the new ones are read.
    this.manager.endWalk();
    this.manager.parsePanelInfoMsg(message);
    // The button of a shop that is found shows only once its goods are known.
    if (this.manager.isShowMall) this.socket.send(C_DUP_UNDERGROUND_SHOP_OPEN.of({}));
  }

  private onStep({ pos, result }: M_DUP_UNDERGROUND_MOVE): void {
    // Settled before the team moves, as the next `takeStep` returns while anything is owed.
    this.settle('step');
    if (result.value === SUCCESS) {
      this.manager.moveTeamTo(pos.value);
      return;
    }
    this.manager.endWalk();
    Message.show(dnfOwnWord('cannotWalk'));
  }

  private onGain(message: M_DUP_UNDERGROUND_GAIN): void {
    // `parseGetAwardMsg` counts a box up by one, so an answer that is not owed must not reach it.
    if (!this.settle('gain')) return;
    const tile = this.manager.getTileVoById(message.pos.value);
    if (message.result.value !== SUCCESS || !tile) {
      this.manager.endWalk();
      return;
    }
    this.manager.parseGetAwardMsg(message);
    showGain(tile, () => this.manager.emit(DnfManager.REQ_MOVE));
  }

  /**
   * The map takes up a tile's contents only if `isDnfIng` still holds when the figure arrives.
   */
  private onBack({ pos, result }: M_DUP_UNDERGROUND_BACK): void {
    // So the team reaches the tile without taking up what is there.
    this.manager.endWalk();
    if (result.value === SUCCESS) this.manager.moveTeamTo(pos.value);
    else Message.show(dnfOwnWord('refused'));
  }
}
