/*
 * Gathers what the general modules make into one `FeatureContent`: pictures, clips and data
 * tables. Nothing is computed here; the imported modules build their rows while they load, and
 * this one joins the lists and files each set of rows under the name of its table. A new set of
 * rows or pictures has no effect through this object until it is entered here.
 */
import type { FeatureContent } from '../types';
import { bondPictures } from './bondArt';
import { adviserRows, fetterRows, officerRows } from './bonds';
import { awakenRows, breakThroughRows, breakThroughSkillRows, qualityRows, standInRows, stepRows } from './growth';
import { growthClips, growthEffects, growthPictures } from './growthArt';
import { panelClips, panelEffects, panelPictures } from './panelArt';
import { generalParams } from './params';
import { generalPictures, troopClips } from './pictures';
import { skillRows } from './skills';
import { derivedRows, generalRows } from './templates';
import { bondTexts } from './texts/bonds';
import { growthTexts } from './texts/growth';
import { panelTexts } from './texts/panel';
import { refusalTexts } from './texts/refusals';
import { rosterTexts } from './texts/roster';
import { troopTexts } from './texts/troops';
import { troopPictures } from './troopPictures';
import { formationLevelRows, formationRows, previewRows, refineRows, troopRows } from './troops';

/**
 * The same object that stands under `generals_list` below, so a change to it shows in both.
 */
export { generalRows };

/**
 * A table is either one record of rows or a list of records, as for `sys_param`, `effect` and
 * `language`. The lists are joined as they are, with no check for duplicates here, so keep paths
 * and ids distinct across the modules.
 */
export const generals: FeatureContent = {
  pictures: [...generalPictures, ...troopPictures, ...panelPictures, ...bondPictures, ...growthPictures],
  clips: [...troopClips, ...panelClips, ...growthClips],
  tables: {
    generals_list: generalRows,
    generals_derived: derivedRows,
    generals_upgrade: stepRows,
    general_awake: awakenRows,
    awake_debris: standInRows,
    general_officer: officerRows,
    general_evolution: qualityRows,
    generals_tupo: breakThroughRows,
    tupo_skill: breakThroughSkillRows,
    counsellor_skill: adviserRows,
    general_fetter: fetterRows,
    troop: troopRows,
    formation: formationRows,
    formation_preview: previewRows,
    formation_lvlup: formationLevelRows,
    formation_refine: refineRows,
    skill: skillRows,
    sys_param: generalParams,
    effect: [panelEffects, growthEffects],
    language: [rosterTexts, bondTexts, troopTexts, panelTexts, growthTexts, refusalTexts],
  },
};
