/*
 * Holds two places for generals and decides who fits beside whom. All writes, by setter, choose()
 * or release(), go through put(), which announces a change only when a place really changes. It
 * also turns a busy code into a notice for the player.
 */
import { singleton } from '#core/lib/singleton';
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import { ColorType, MasterUseCode } from '#protocol';
import { Message } from '#ui/base/Message';
import { RebirthManagerBase } from './RebirthManagerBase';
import { type Word, word } from './rebirthTexts';

/**
 * Codes without an entry get the general text 'busy'.
 */
const BUSY_REASONS: Partial<Record<number, Word>> = {
  [MasterUseCode.AUTO_COUNTRY_FIGHT]: 'inAutoWar',
  [MasterUseCode.COUNTRY_FIGHT]: 'inCountryWar',
  [MasterUseCode.OUTING]: 'onJourney',
  [MasterUseCode.THREE_COUNTRY]: 'inThreeKingdoms',
  [MasterUseCode.XIULIAN]: 'inTraining',
  [MasterUseCode.DNF_FIGHT]: 'inUnderground',
  [MasterUseCode.DEFENSE]: 'inDefense',
};

/** The rebirth of a pair of like generals. Every feature that consumes generals asks here whether one is free. */
export class RebirthManager extends RebirthManagerBase {
  private readonly pair = [0, 0];

  static getInstance(): RebirthManager {
    return singleton(RebirthManager);
  }

  /** Both are 0 while their place is empty. */
  get masterId1(): number {
    return this.pair[0];
  }

  set masterId1(id: number) {
    this.put(0, id);
  }

  get masterId2(): number {
    return this.pair[1];
  }

  set masterId2(id: number) {
    this.put(1, id);
  }

  get needCount(): number {
    return this.pair.length;
  }

  get chosenIds(): readonly number[] {
    // The filter gives a new array, so clearChoice() can release generals while looping over it.
    return this.pair.filter((id) => id !== 0);
  }

  /** Whether a general of this `MasterUseCode` may be consumed; a no tells the player why. */
  getIsCanUse(code: number): boolean {
    if (code === MasterUseCode.OKAY) return true;
    Message.show(word(BUSY_REASONS[code] ?? 'busy'));
    return false;
  }

  isCanRebirth({ color, camp, awakenLv }: MasterVo): boolean {
    // Either place may be the filled one. With none filled, or the general no longer owned, only
    // the color decides.
    const first = MasterManager.getInstance().getMasterVoById(this.masterId1 || this.masterId2);
    const isAlike = !first || (first.camp === camp && first.color === color && first.awakenLv === awakenLv);
    return color > ColorType.VIOLET && isAlike;
  }

  choose(generalId: number): void {
    // A full pair gives index -1, which put() ignores, so nobody is replaced.
    this.put(this.pair.indexOf(0), generalId);
  }

  release(generalId: number): void {
    this.put(this.pair.indexOf(generalId), 0);
  }

  private put(place: number, id: number): void {
    // Covers a full pair, an unknown general and an unchanged id; none of them may trigger a
    // redraw.
    if (place < 0 || this.pair[place] === id) return;
    this.pair[place] = id;
    this.emit(RebirthManager.EVENT_SELECT_CHANGE);
  }
}
