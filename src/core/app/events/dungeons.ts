import { defineEvents, payload } from './defineEvents';

/** The dungeons. */
export const dungeonsEvents = defineEvents({
  /** Opens the material hub at a `DupConst` kind, or at its first tab. */
  OPEN_DUP_PANEL: payload<number | undefined>(),
  /** Opens the army selection for a stage of a material dungeon. */
  START_DUP_PRE_FIGHT: payload<{ dupId: number; isSweep: boolean; sweepTimes?: number }>(),

  /** Opens the challenge hub. */
  OPEN_DUP_FIGHT_PANEL: payload(),
  OPEN_DUP_EXPEDITION_PANEL: payload(),
  OPEN_DUP_GENERAL_PANEL: payload(),
  OPEN_DUP_HERO_PANEL: payload(),
  /** At a difficulty; without one at the easy one. */
  OPEN_DUP_HERO_STAR_AWARD_PANEL: payload<number | undefined>(),
  /** Claims a star award of the hero dungeon. */
  SEND_DUP_HERO_STAR_AWARD: payload<{ id: number }>(),
  OPEN_DUP_STEP_PANEL: payload(),
  OPEN_DUP_CRUSADE_PANEL: payload(),
  OPEN_DUP_COMPETITION_PANEL: payload(),
  OPEN_DUP_ELITE_PANEL: payload(),
  OPEN_DUP_MILITARY_PANEL: payload(),
  OPEN_DUP_GOSSIP_PANEL: payload(),
  OPEN_DUP_CUTAREA_PANEL: payload(),
  OPEN_DUP_TRIAL_PANEL: payload(),
  OPEN_TRIAL_DEFNSE_PANEL: payload(),
  /** Claims the trial's box behind this stage. */
  SEND_TRIAL_BOX_AWARD: payload<number>(),

  /** Opens the list of emergencies. */
  OPEN_SUDDEN_PANEL: payload(),
  /** Opens the stages of one emergency. */
  OPEN_SUDDEN_DUP_PANEL: payload<{ type: number }>(),

  /** `index` is a page of `DreamShopConst`. */
  OPEN_DREAM_SHOP_PANEL: payload<{ index?: number } | undefined>(),
  /** Asks for the goods of the dream shop's score page. */
  DREAM_SHOP_REQ: payload(),
  DREAM_SHOP_BUY_REQ: payload<{ id: number; count: number }>(),
});
