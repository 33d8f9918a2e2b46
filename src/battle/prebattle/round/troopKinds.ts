/*
 * Puts troops and formations behind one interface, so that the cells, the card and the chooser can
 * treat them alike. Each constant binds the title picture, the request event, the icon, the
 * configuration and the general's own records of its kind. Whoever holds a TroopKind needs no
 * branch on which of the two it is.
 */
import { EventName } from '#core/app/EventName';
import { UrlManager } from '#core/app/UrlManager';
import type { MasterVo } from '#generals/data/MasterVo';
import type { BaseLearnVo } from '#generals/data/troops/BaseLearnVo';
import { FormationManager } from '#generals/data/troops/FormationManager';
import { TroopManager } from '#generals/data/troops/TroopManager';

/** All that tells a troop from a formation on the round panel. */
export interface TroopKind {
  title: string;
  /**
   * The chooser emits it with masterId and pos, so both kinds must accept that same data.
   */
  request: typeof EventName.REQ_MASTER_TROOP_USE;
  iconOf(id: number): string;
  /**
   * Undefined when there is no configuration for the id.
   */
  nameOf(id: number): string | undefined;
  learnedBy(general: MasterVo): readonly BaseLearnVo[];
  /**
   * The learned record in use, not just its id.
   */
  usedBy(general: MasterVo): BaseLearnVo | undefined;
  /** 1 when the first counters the second, 2 when it is countered, else 0. */
  restraint(id: number, otherId: number): number;
}

export const TROOP: TroopKind = {
  title: 'prepFightSkin_json.prepFight_16_png',
  request: EventName.REQ_MASTER_TROOP_USE,
  iconOf: UrlManager.getTroopIcon,
  // The manager is fetched at the call, so loading this module does not yet ask for it.
  nameOf: (id) => TroopManager.getInstance().getTroopConfigVo(id)?.name,
  learnedBy: (general) => general.hasTroopList,
  usedBy: (general) => general.curTroopLearnVo,
  restraint: (id, otherId) => TroopManager.getInstance().getRestraintType(id, otherId),
};

export const FORMATION: TroopKind = {
  title: 'prepFightSkin_json.prepFight_17_png',
  request: EventName.REQ_MASTER_FORMATION_USE,
  iconOf: UrlManager.getFormationIcon,
  nameOf: (id) => FormationManager.getInstance().getFormationConfigVo(id)?.name,
  learnedBy: (general) => general.hasFormationList,
  usedBy: (general) => general.curFormationLearnVo,
  // Formations are compared by their own manager; a formation is never set against a troop.
  restraint: (id, otherId) => FormationManager.getInstance().getRestraintType(id, otherId),
};
