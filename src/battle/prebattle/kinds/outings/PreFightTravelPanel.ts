/*
 * Gives the shared outing panel the journey's heading and its tutorial state.
 */
import { TravelManager } from '#modes/gocity/TravelManager';
import type { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { kindWord } from '../kindTexts';
import { OutingPanel } from './OutingPanel';

/** The selection of the generals for a journey. */
export class PreFightTravelPanel extends OutingPanel {
  constructor(manager: PrepFightBaseManager) {
    super(manager, kindWord('chooseForJourney'));
  }

  protected get needToGuide(): boolean {
    // A count above 0 makes the panel start the picking lesson when it opens.
    return TravelManager.getInstance().needToGuide > 0;
  }
}
