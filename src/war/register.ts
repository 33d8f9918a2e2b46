/*
 * Joins the features of the war, from the country, the defense, the melee and the royal folders,
 * into the single feature `war`. Each module brings its own feature object, and nothing is set up
 * here beyond the joining.
 */
import { joinFeatures } from '#core/app/joinFeatures';
import { country } from './country/country';
import { declarations } from './country/declarations/declarations';
import { helpers } from './country/helpers/helpers';
import { officers } from './country/officers/officers';
import { openCity } from './country/openCity/openCity';
import { ranks } from './country/ranks/ranks';
import { reports } from './country/reports/reports';
import { specialties } from './country/specialties/specialties';
import { smallMap } from './country/worldMap/smallMap';
import { cityPanels } from './defense/cities/cityPanels';
import { defense } from './defense/defense';
import { guess } from './defense/guess/guess';
import { defenseRanks } from './defense/ranks/defenseRanks';
import { teams } from './defense/teams/teams';
import { meleeActivities } from './melee/activity/meleeActivities';
import { meleeEnter } from './melee/enter/meleeEnter';
import { meleeFight } from './melee/fight/meleeFight';
import { melee } from './melee/melee';
import { meleeReports } from './melee/reports/meleeReports';
import { autoWar } from './royal/autoWar/autoWar';
import { royalBattle } from './royal/battle/royalBattle';
import { royalPalace } from './royal/palace/royalPalace';

/**
 * An import alone does not make a feature part of `war`; it must also stand in this list. Mind the
 * similar names: `reports` and `ranks` belong to the country, while `meleeReports` and
 * `defenseRanks` are features of their own.
 */
export const war = joinFeatures([
  // One line each.
  country,
  ranks,
  specialties,
  officers,
  meleeEnter,
  melee,
  meleeFight,
  meleeActivities,
  meleeReports,
  declarations,
  smallMap,
  helpers,
  reports,
  autoWar,
  royalBattle,
  royalPalace,
  openCity,
  defense,
  cityPanels,
  teams,
  defenseRanks,
  guess,
]);
