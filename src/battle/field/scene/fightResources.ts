/*
 * Works out from the two armies which clips, pictures and sheets a fight needs, and returns their
 * URLs and names for loading. It goes from units to their skills, from skills to effects and
 * buffs, and from buffs to further effects. The armies must already be in `SceneManager` when it
 * runs. Buff and effect ids without a config entry add nothing, and a URL may occur more than
 * once.
 */
import { UrlManager } from '#core/app/UrlManager';
import type { SkillVo } from '#generals/data/skills/SkillVo';
import { EffectManager } from '#ui/effect/EffectManager';
import { FightConst } from '../../FightConst';
import { FightManager } from '../../FightManager';
import { ModelConst } from '../../ModelConst';
import { FightPlayerUtil } from '../../players/FightPlayerUtil';
import { SceneManager } from '../../SceneManager';
import { SkillUtil } from '../../SkillUtil';
import { BaseHitPlayer } from '../../simulation/hits/BaseHitPlayer';
import type { Army } from '../Army';
import { SHIELD_EFFECT } from '../bodies/BodyEffects';
import type { FightResources } from './FightResLoader';
import { EXIT_MARK_EFFECT } from './FightSceneView';

const SHEETS = ['fightUI_json', 'fightScene_json', 'front_fightHurt_json', 'front_fightTreat_json'];

/** What the two armies that are set up will show. An effect that plays once is dropped unless it is loaded. */
export function fightResources(pictureId: number): FightResources {
  const armies = [true, false].map((isAttacker) => SceneManager.getInstance().getArmy(isAttacker));
  const skills = armies.flatMap(skillsOf);
  const effects = [
    ...[FightConst.START_EFFECT, BaseHitPlayer.HURT_EFFECT_ID, EXIT_MARK_EFFECT, SHIELD_EFFECT],
    ...skills.flatMap((skill) => FightPlayerUtil.getEffectIds(skill)),
    ...skills.flatMap(buffEffectsOf),
  ];
  return {
    clips: [...armies.flatMap(samplesOf).flatMap(ModelConst.getAllURLs), ...effects.flatMap(sheetOfEffect)],
    pictures: [UrlManager.getFightSceneFrontMapURL(pictureId)],
    sheets: SHEETS,
  };
}

/** A side's soldiers are all alike. */
function samplesOf({ master, soldiers }: Army) {
  // The first soldier stands for the rest, so a large army adds no more than a small one. Without
  // soldiers `at(0)` gives `undefined`, which the filter drops.
  return [master, soldiers.at(0)].filter((unit) => unit !== undefined);
}

function skillsOf(army: Army): SkillVo[] {
  const own = samplesOf(army).flatMap((unit) => [...unit.skillList, ...unit.passiveSkillList]);
  // The counsellor's skill is on no unit's list, so it is made from its id here; an id of 0 adds
  // nothing.
  return army.counsellorSkill ? [...own, SkillUtil.makeSkill(army.counsellorSkill)] : own;
}

function buffEffectsOf(skill: SkillVo): number[] {
  const buffs = [
    skill.attackStartBuff,
    skill.attackMasterBuff,
    skill.attackSoliderBuff,
    skill.enemyMasterBuff,
    skill.enemySoliderBuff,
  ].flat();
  return buffs.flatMap((id) => {
    const buff = FightManager.configDataProxy.getBuffConfigVo(id);
    return buff ? [...buff.upEffect, ...buff.downEffect, ...buff.headEffect] : [];
  });
}

function sheetOfEffect(effectId: number): string[] {
  const effect = EffectManager.getInstance().getEffectConfigVo(effectId);
  // An empty list, unlike `undefined`, vanishes in the caller's `flatMap`.
  return effect ? [UrlManager.getEffectURL(effect.src)] : [];
}
