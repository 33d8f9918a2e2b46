/*
 * Describes the melee activities as a feature: its controller, its own texts, and a function for
 * each screen name that opens the screen. Two screens are opened by an event on the global
 * dispatcher, the others by opening their panel directly or through openDonationAwards.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { texts } from './activityTexts';
import { MeleeActivityController } from './MeleeActivityController';
import { MeleeCenterPanel } from './MeleeCenterPanel';
import { MeleeDonateOperate } from './MeleeDonateOperate';
import { MeleeDonatePanel } from './MeleeDonatePanel';
import { MeleeStrikePanel } from './MeleeStrikePanel';
import { openDonationAwards } from './openDonationAwards';

const bus = () => GameDispatcher.getInstance();

/** The activeness boxes and the activities of the melee. */
export const meleeActivities: Feature = {
  controllers: [MeleeActivityController],
  texts,
  screens: {
    meleeActiveBox: () => bus().emit(EventName.OPEN_MELEE_ACTIVE_BOX),
    meleeActivityHelp: () => bus().emit(EventName.OPEN_MELEE_ACTIVITY_HELP),
    // The singleton is asked for inside the function, so describing the feature creates no panel;
    // that waits until the screen is wanted.
    meleeStrike: () => singleton(MeleeStrikePanel).open(),
    meleeCenter: () => singleton(MeleeCenterPanel).open(),
    meleeDonate: () => singleton(MeleeDonatePanel).open(),
    meleeRankAward: openDonationAwards,
    meleeDonateOperate: () => singleton(MeleeDonateOperate).open(),
  },
};
