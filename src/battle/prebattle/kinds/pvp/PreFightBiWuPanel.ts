/*
 * Sets the shared selection panel up for the contest, with its own heading, no food, and picks
 * undone on closing.
 */
import type { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBasePanel } from '../../PrepFightBasePanel';
import { kindWord } from '../kindTexts';

/** The selection of the contest's team. */
export class PreFightBiWuPanel extends PrepFightBasePanel {
  constructor(manager: PrepFightBaseManager) {
    super(manager, { heading: kindWord('chooseForContest'), noFood: true, undoOnClose: true });
  }
}
