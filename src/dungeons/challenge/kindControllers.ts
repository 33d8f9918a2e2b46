import type { Feature } from '#core/app/Feature';
import { DupCompetitionController } from '../competition/DupCompetitionController';
import { DupCruSadeController } from '../crusade/DupCruSadeController';
import { DupCutAreaController } from '../cutArea/DupCutAreaController';
import { DupEliteController } from '../elite/DupEliteController';
import { DupExpeditionController } from '../expedition/DupExpeditionController';
import { DupGeneralListController } from '../general/DupGeneralListController';
import { DupGossipController } from '../gossip/DupGossipController';
import { DupHeroController } from '../hero/DupHeroController';
import { DupMilitaryController } from '../military/DupMilitaryController';
import { DupStepController } from '../step/DupStepController';
import { DupTrialController } from '../trial/DupTrialController';

/** The controllers that the challenge hub starts. */
export const kindControllers: NonNullable<Feature['controllers']> = [
  DupExpeditionController,
  DupGeneralListController,
  DupHeroController,
  DupStepController,
  DupCruSadeController,
  DupCompetitionController,
  DupEliteController,
  DupMilitaryController,
  DupGossipController,
  DupCutAreaController,
  DupTrialController,
];
