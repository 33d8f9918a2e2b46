/*
 * Ties each hub entry to the function gate that unlocks it and to the event that opens its window.
 * Lookups go through ENTRIES, so a new entry needs a row there, and a place in TYPE_LIST to be
 * listed.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';

/** The entries of the hub in front of smelting, rebirth and alchemy. */
export class RebirthMainConst {
  static readonly SMELT = 1;
  static readonly REBIRTH = 2;
  static readonly ALCHEMY = 3;
  /** Those that the hub lists, in their order. */
  static readonly TYPE_LIST: readonly number[] = [RebirthMainConst.SMELT];

  /** 0 for an unknown entry. */
  static getFunctionIdByType(type: number): number {
    return ENTRIES.get(type)?.gate ?? 0;
  }

  static getFunctionIsOpenByType(type: number): boolean {
    // The class is named instead of this because RebirthMainManager passes the method bare to
    // filter, where this would be undefined.
    const gate = RebirthMainConst.getFunctionIdByType(type);
    return gate !== 0 && FunctionOpenManager.getInstance().isOpen(gate);
  }

  static openPanel(type: number): void {
    ENTRIES.get(type)?.open(GameDispatcher.getInstance());
  }
}

const { FUNOPEN_SMELT, FUNOPEN_MASTER_REBIRTH, FUNOPEN_ALCHEMY } = FunctionOpenConst;
const { SMELT, REBIRTH, ALCHEMY } = RebirthMainConst;

/**
 * Stands after the class because its keys are the class's constants; the methods read it only when
 * called.
 */
const ENTRIES = new Map<number, { gate: number; open(bus: GameDispatcher): void }>([
  [SMELT, { gate: FUNOPEN_SMELT, open: (bus) => bus.emit(EventName.OPEN_SMELT_PANEL) }],
  [REBIRTH, { gate: FUNOPEN_MASTER_REBIRTH, open: (bus) => bus.emit(EventName.OPEN_MASTER_REBIRTH_PANEL) }],
  [ALCHEMY, { gate: FUNOPEN_ALCHEMY, open: (bus) => bus.emit(EventName.OPEN_ALCHEMY_PANEL) }],
]);
