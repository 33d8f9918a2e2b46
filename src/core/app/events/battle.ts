import type { FightLogVo } from '#battle/control/log/FightLogVo';
import type { Livething } from '#battle/field/Livething';
import type { SkillVo } from '#generals/data/skills/SkillVo';
import type { TilePath } from '#modes/sandtable/model/FindPathUtils';
import type { M_BATTLE_ROUND_START } from '#protocol';
import { defineEvents, payload } from './defineEvents';

/** What a feature says when it opens an army selection. */
export interface PrepFightOpening {
  battleType: number;
  /** The city, stage, building or rank; 0 or absent where the kind has no target. */
  cityId?: number;
  isSweep?: boolean;
  /** How many sweeps. */
  times?: number;
  /** The opponent in the arena. */
  playerId?: string;
  /** The march on the sand table. */
  path?: TilePath;
  /** The army of a fight in the underground dungeon. */
  masterIdList?: number[];
  /** Of the world boss: the confirmation starts the challenge. */
  isChallengeAfterClose?: boolean;
}

/** The adviser of a battle kind; 0 for none. */
export interface AdviserChoice {
  battleType: number;
  adviserId: number;
}

/** Battles and the army selection. */
export const battleEvents = defineEvents({
  /** Opens the army selection for a battle of that `PrepFightBattleConst` kind. */
  OPEN_PREP_FIGHT_SELECT_PANEL: payload<PrepFightOpening>(),
  /** An army is confirmed; for most kinds that starts the battle. */
  PREP_FIGHT_SELECT_OVER: payload<{ cityId: number; battleType: number; masterIdList: readonly number[] }>(),
  OPEN_ADVISER_SELECT_PANEL: payload<{ battleType: number }>(),
  CLOSE_ADVISER_SELECT_PANEL: payload(),
  REQ_SELECT_ADVISER: payload<AdviserChoice>(),
  /** The choice of an adviser whom the server is not told of, in the arena or elsewhere. */
  UPDATE_ARENA_DEFENSE_ADVISER: payload<AdviserChoice>(),
  // On the round panel the player picks the general of the round, begins it, or gives the battle up.
  PREP_FIGHT_SELECT_MASTER: payload<{ id: number }>(),
  BEGIN_FIGHT: payload(),
  BATTLE_RETREAT: payload(),

  ENTER_FIGHT_SCENE_SUCCESS: payload(),
  /** A battle is reset: at its end, and before each new round. */
  FIGHT_END: payload(),
  /** The result of a battle has left the screen. */
  FIGHT_RESULT_OVER: payload(),

  /** The start message of a round has arrived: the scene builds the field from it. */
  FIGHT_DATA_COMPLETE: payload<M_BATTLE_ROUND_START>(),
  /** The share of the round's pictures that is loaded, from 0 to 1. */
  FIGHT_LOAD_PROGRESS: payload<number>(),
  /** The field stands and its pictures are loaded: the generals have their say. */
  START_FIGHT_TALK: payload(),
  /** The attacker has spoken; then the defender too. */
  FIGHT_SCENE_LEFT_TALK_END: payload(),
  FIGHT_SCENE_TALK_END: payload(),
  /** The opening is over, and `isFighting` is set. */
  FIGHT_START: payload(),
  /** The passive skills of the start act: these before the cooldowns begin, those after. */
  PRE_FIGHT_EX_PASSIVE_SKILL: payload(),
  FIGHT_EX_PASSIVE_SKILL: payload(),
  /** The battle clock has run out. */
  FIGHT_TIME_OUT: payload(),
  /** The round is decided and its banner shows. Carries the losing side: true for the attacker. */
  FIGHT_FINISH: payload<boolean>(),
  /** The banner of victory or defeat has gone up. */
  SHOW_FIGHT_RESULT: payload(),
  /** The server has closed the battle of this kind. */
  COMPLETE_FIGHT: payload<{ type: number }>(),
  /** Leaves the field without a result view. */
  EXIT_FIGHT_SCENE: payload(),
  /** A result view has closed. `type` is the battle's kind, or the code of the link that was taken; `id` the city. */
  FIGHT_RESULT_PANEL_OVER: payload<{ type: number; id: number }>(),
  /** What is to become of captured generals: 1 recruit, 2 release, 3 execute. */
  SURRENDER: payload<{ ids: number[]; type: number }>(),
  ADD_FIGHT_LOG: payload<FightLogVo>(),

  // The player's orders to the attacking side.
  FIGHT_ORDER_SOLDIER_GO: payload(),
  FIGHT_ORDER_SOLDIER_STAND: payload(),
  FIGHT_ORDER_HERO_GO: payload(),
  FIGHT_ORDER_HERO_STAND: payload(),
  FIGHT_ORDER_HERO_BACK: payload(),
  FIGHT_ORDER_ALL_GO: payload(),
  FIGHT_ORDER_ALL_STAND: payload(),
  FIGHT_ORDER_ESCAPE: payload(),
  /** The attacking general, or its sub-general, is to cast this skill. */
  USE_SKILL: payload<SkillVo>(),
  SUBMASTER_USE_SKILL: payload<SkillVo>(),
  /** Steps the play rate: 1, 2, 3, 1. */
  REQUEST_CHANGE_FIGHT_PLAY_SPEED: payload(),
  FIGHT_REQUEST_CALC: payload(),
  START_FIGHT_RESULT_CALC: payload(),

  /** `type` 1 is the speed button, 2 the auto-fight button; `state` 1 shows it. */
  SHOW_HIDE_SPEED_BTN: payload<{ type: number; state: number }>(),
  /** `type` 1 is the order to all, 2 to the soldiers, 3 to the general; `state` 1 opens it, 0 locks it. */
  SHOW_HIDE_FIGHT_OPERAT_BTN: payload<{ type: number; state: number }>(),
  SHOW_HIDE_FIGHT_SKILL_ITEM: payload(),
  UPDATE_AUTO_BTN_VISIBLE: payload<{ isShow: boolean }>(),

  CAMERA_FOCUS_CHANGE: payload(),
  /** The general that the camera follows has finished a step. */
  ATTACKER_MOVE_COMPLETE: payload(),
  /** The field is dark while any of these attack players asks for it. */
  FIGHT_SCENE_SHOW_MASK: payload<object>(),
  FIGHT_SCENE_HIDE_MASK: payload<object>(),
  /** Shows the close-up of a general who casts outside the view. */
  FIGHT_SCENE_DRAW_LITTLE_SCENE: payload<{ livething: Livething; skillId: number }>(),
  /** Shakes the field by `r` pixels, until `obj` stops it. */
  FIGHT_SCENE_QUAKE: payload<{ obj: object; r: number }>(),
  FIGHT_SCENE_STOP_QUAKE: payload<object>(),
});
