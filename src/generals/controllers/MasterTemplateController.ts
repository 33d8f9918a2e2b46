/*
 * Answers the roster's calls for missing template data by asking the server, and stores the
 * replies in the roster's templates. Two sets remember the ids that still await a reply, one for
 * rows and one for monsters: they stop repeated requests, and they are the list of what to send
 * again at game start or after a reconnect. A reply removes its id, and the roster then announces
 * the filled record.
 */
import { Controller } from '#core/app/Controller';
import { hearReconnect } from '#core/app/hearReconnect';
import { singleton } from '#core/lib/singleton';
import { C_GENERAL_CFG, C_HIGH_GENERAL_CFG, M_GENERAL_CFG, M_HIGH_GENERAL_CFG } from '#protocol';
import { MasterManager } from '../data/MasterManager';

/** Fetches what only the server knows of a template: its attributes, and its whole record as a monster. */
export class MasterTemplateController extends Controller {
  private readonly roster = MasterManager.getInstance();
  private readonly askedRows = new Set<number>();
  private readonly askedMonsters = new Set<number>();

  static getInstance(): MasterTemplateController {
    return singleton(MasterTemplateController);
  }

  override gameStartCallBack(): void {
    this.askAgain();
  }

  protected override listNotification(): void {
    this.roster.addEventListener(MasterManager.GET_MASTER_CONFIG_ATTR_DATA, ({ data }) => this.ask(data));
    hearReconnect(this.askAgain, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_GENERAL_CFG, this.onRow);
    this.onMsgAfterConfig(M_HIGH_GENERAL_CFG, this.onMonster);
  }

  private ask(tid: number): void {
    const { templates } = this.roster;
    // Both checks may hold for one id, and then two requests go out, the monster's before the
    // row's.
    if (templates.hasUnfilledMonster(tid)) this.sendOnce(C_HIGH_GENERAL_CFG, tid, this.askedMonsters);
    if (templates.lacksAttributes(tid)) this.sendOnce(C_GENERAL_CFG, tid, this.askedRows);
  }

  /**
   * Serves both requests, as each needs only a `tid`; the caller has to pass the set that belongs
   * to the request.
   */
  private sendOnce(request: typeof C_GENERAL_CFG, tid: number, asked: Set<number>): void {
    if (asked.has(tid)) return;
    asked.add(tid);
    this.socket.send(request.of({ tid }));
  }

  /** What was asked before an entry into the world may have been dropped, or its answer lost. */
  private askAgain(): void {
    for (const tid of this.askedMonsters) this.socket.send(C_HIGH_GENERAL_CFG.of({ tid }));
    for (const tid of this.askedRows) this.socket.send(C_GENERAL_CFG.of({ tid }));
  }

  private onRow(message: M_GENERAL_CFG): void {
    const config = this.roster.templates.storeAttributes(message);
    // Removed even when nothing could be stored, so an answered id is not sent again on reconnect,
    // but a later call may ask anew.
    this.askedRows.delete(message.tid);
    if (config) this.roster.emit(MasterManager.GET_MASTER_CONFIG_ATTR_DATA_COPLETE, config);
  }

  private onMonster(message: M_HIGH_GENERAL_CFG): void {
    const monster = this.roster.templates.storeMonster(message);
    this.askedMonsters.delete(message.tid);
    if (monster) this.roster.emit(MasterManager.GET_MONSTER_CONFIG_ATTR_DATA_COPLETE, monster);
  }
}
