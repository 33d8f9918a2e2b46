/*
 * Joins the gossip dungeon's manager and panel class in the base controller; the question before a
 * run's first fight is asked by the panel, not here.
 */
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PreFightDupGossipManager } from './PreFightDupGossipManager';
import { PreFightDupGossipPanel } from './PreFightDupGossipPanel';

/** Runs the army selection of the gossip dungeon. */
export class PreFightDupGossipController extends PrepFightBaseController {
  constructor() {
    super(PreFightDupGossipManager.getInstance(), PreFightDupGossipPanel);
  }

  static getInstance(): PreFightDupGossipController {
    return singleton(PreFightDupGossipController);
  }
}
