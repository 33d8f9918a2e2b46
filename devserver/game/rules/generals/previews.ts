/*
 * Answers requests about a template that the player need not own, by building a throwaway general
 * and describing him. The requested template becomes his `id` and the base template his `tid`, so
 * table lookups go through `general.tid` while the reply names the requested one. Nothing is
 * stored in a roster, and an unknown template gets no reply.
 */
import { C_GENERAL_CFG, C_HIGH_GENERAL_CFG, M_GENERAL_CFG, M_HIGH_GENERAL_CFG } from '#protocol';
import { derivedRows, generalRows } from '../../../content/generals/templates';
import { bossTemplates } from '../../../content/pvp/worldBossTemplates';
import { on } from '../../feature';
import { attributesOf, KEY, valueIn } from './attributes';
import { createGeneral, type General } from './General';
import { fullRecord } from './records';

const MONSTER_LEVEL = 30;

const bossOf = (tid: number) => bossTemplates.find((boss) => boss.tid === tid);

/** A plain template as a recruit, a derived one as the computer fields it; nothing for an unknown one. */
function exampleOf(tid: number): General | undefined {
  // Bosses are looked up first, so a template that is also in `derivedRows` gets the boss's own
  // level instead of `MONSTER_LEVEL`.
  const boss = bossOf(tid);
  if (boss) return createGeneral(tid, boss.baseTid, { level: boss.level });
  if (derivedRows[tid]) return createGeneral(tid, derivedRows[tid].tid, { level: MONSTER_LEVEL });
  return generalRows[tid] && createGeneral(tid, tid);
}

export const previewRequests = [
  on(C_GENERAL_CFG, (player, { tid }) => {
    const general = exampleOf(tid);
    if (!general) return;
    const { color, skills, awake_skill } = generalRows[general.tid];
    const attributes = attributesOf(general);
    const values = Object.fromEntries(Object.entries(KEY).map(([field, key]) => [field, valueIn(attributes, key)]));
    // A boss's own hit points replace the computed ones; the other values stay as computed.
    const hp = bossOf(tid)?.hp ?? values.hp;
    player.send(
      M_GENERAL_CFG.of({ ...values, hp, tid, baseTid: general.tid, color, skillList: skills, awakeSkill: awake_skill }),
    );
  }),
  on(C_HIGH_GENERAL_CFG, (player, { tid }) => {
    const general = exampleOf(tid);
    if (!general) return;
    // `fullRecord` writes the base template into `tid`; the spread comes first so that the
    // requested one replaces it.
    const generalInfo = { ...fullRecord(general), tid };
    const { color } = generalRows[general.tid];
    player.send(M_HIGH_GENERAL_CFG.of({ tid, baseTid: general.tid, color, generalInfo }));
  }),
];
