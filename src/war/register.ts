import { joinFeatures } from '#core/app/joinFeatures';
import { country } from './country/country';
import { declarations } from './country/declarations/declarations';
import { helpers } from './country/helpers/helpers';
import { officers } from './country/officers/officers';
import { ranks } from './country/ranks/ranks';
import { reports } from './country/reports/reports';
import { specialties } from './country/specialties/specialties';
import { smallMap } from './country/worldMap/smallMap';
import { meleeEnter } from './melee/enter/meleeEnter';
import { autoWar } from './royal/autoWar/autoWar';
import { royalBattle } from './royal/battle/royalBattle';

export const war = joinFeatures([
  // One line each.
  country,
  ranks,
  specialties,
  officers,
  meleeEnter,
  declarations,
  smallMap,
  helpers,
  reports,
  autoWar,
  royalBattle,
]);
