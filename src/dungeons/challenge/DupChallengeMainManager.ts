/*
 * Holds the cards of the challenge hub by kind and decides which of them may be shown. The config
 * table fills the map through `parseConfigData`; until then `baseList` is empty. Gates are tested
 * at each read of `baseList`, so a kind that opens later needs a new read but no new parse. The
 * dots come from the kinds' own managers, which `checkFlag` asks to report.
 */
import { mapTable } from '#core/config/readTable';
import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { singleton } from '#core/lib/singleton';
import { DupConst } from '#protocol';
import { DupCompetitionManager } from '../competition/DupCompetitionManager';
import { DupCruSadeManager } from '../crusade/DupCruSadeManager';
import { DupCutAreaManager } from '../cutArea/DupCutAreaManager';
import { DupEliteManager } from '../elite/DupEliteManager';
import { DupExpeditionManager } from '../expedition/DupExpeditionManager';
import { DupGeneralManager } from '../general/DupGeneralManager';
import { DupHeroManager } from '../hero/DupHeroManager';
import { DupMainManager } from '../main/DupMainManager';
import { isDupOpen } from '../main/dupGates';
import { DupMilitaryManager } from '../military/DupMilitaryManager';
import { DupChallengeBaseVo } from './DupChallengeBaseVo';

/** They need no record. */
const SELF_KEPT: readonly number[] = [DupConst.TYPE_COMPETITION, DupConst.TYPE_GOSSIP];

/** The cards of the challenge hub, and the red dot of each kind. */
export class DupChallengeMainManager extends FlagManagerBase {
  private cards = new Map<number, DupChallengeBaseVo>();

  static getInstance(): DupChallengeMainManager {
    return singleton(DupChallengeMainManager);
  }

  /** The cards to show, in their order. */
  get baseList(): DupChallengeBaseVo[] {
    return [...this.cards.values()].filter(({ type }) => this.isUnlocked(type)).sort((a, b) => a.sort - b.sort);
  }

  parseConfigData(table: unknown): void {
    // The cards are keyed by their `type`, not by the row's id, so of two rows with one type the
    // later stays.
    const cards = [...mapTable(table, (id, row) => new DupChallengeBaseVo().parseConfigData(id, row)).values()];
    this.cards = new Map(cards.map((card) => [card.type, card]));
  }

  getBaseVoByType(type: number): DupChallengeBaseVo | undefined {
    return this.cards.get(type);
  }

  isUnlocked(type: number): boolean {
    // A self-kept kind whose gate is closed still falls through to its record. Without a record
    // the answer is false, and the kind gets no card.
    if (SELF_KEPT.includes(type) && isDupOpen(type)) return true;
    return DupMainManager.getInstance().getDupVoByType(type)?.funntionIsOpen ?? false;
  }

  /** Has the kinds report their dots anew. */
  checkFlag(): void {
    const kinds = [
      DupExpeditionManager,
      DupCompetitionManager,
      DupEliteManager,
      DupCruSadeManager,
      DupHeroManager,
      DupGeneralManager,
      DupMilitaryManager,
      DupCutAreaManager,
    ];
    for (const kind of kinds) kind.getInstance().setFlag();
  }
}
