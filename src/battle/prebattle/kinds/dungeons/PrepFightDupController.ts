/*
 * Joins the material dungeons' manager and panel class in the base controller; it adds no
 * behaviour, and callers obtain it through `getInstance`.
 */
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PrepFightDupManager } from './PrepFightDupManager';
import { PrepFightDupPanel } from './PrepFightDupPanel';

/** Runs the army selection of a material dungeon. */
export class PrepFightDupController extends PrepFightBaseController {
  constructor() {
    super(PrepFightDupManager.getInstance(), PrepFightDupPanel);
  }

  static getInstance(): PrepFightDupController {
    return singleton(PrepFightDupController);
  }
}
