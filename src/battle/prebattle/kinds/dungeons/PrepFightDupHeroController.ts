/*
 * Joins the one shared manager for the hero dungeon's army to the panel class that shows it. The
 * base controller gets both in the constructor, and getInstance keeps one controller for all
 * callers.
 */
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PrepFightDupHeroManager } from './PrepFightDupHeroManager';
import { PrepFightDupHeroPanel } from './PrepFightDupHeroPanel';

/** Runs the army selection of the hero dungeon. */
export class PrepFightDupHeroController extends PrepFightBaseController {
  constructor() {
    super(PrepFightDupHeroManager.getInstance(), PrepFightDupHeroPanel);
  }

  static getInstance(): PrepFightDupHeroController {
    return singleton(PrepFightDupHeroController);
  }
}
