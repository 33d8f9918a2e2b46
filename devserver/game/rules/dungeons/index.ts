import type { Rules } from '../../feature';
import { chapterRules } from './chapters';
import { commonRules } from './common';
import { competitionRules } from './competition';
import { emergencyRules } from './emergencies';
import { expeditionRules } from './expedition';
import { generalDungeonRules } from './general';
import { gossipRules } from './gossip';
import { heroDungeonRules } from './hero';
import { militaryRules } from './military';
// A kind without requests of its own only has to be loaded.
import './material';
import './step';

export const dungeonRules: readonly Rules[] = [
  // One line each.
  commonRules,
  generalDungeonRules,
  heroDungeonRules,
  chapterRules,
  expeditionRules,
  competitionRules,
  militaryRules,
  gossipRules,
  emergencyRules,
];
