/*
 * Supplies the words of the material pages by key and builds the line that names the weekdays a
 * page is open.
 */
import { languageTexts } from '#ui/util/languageTexts';

export const word = languageTexts({
  help: 598,
  allPassed: 1237,
  levelTooLow: 100570,
  stageNumber: [100595, 100698],
  chooseStage: 100612,
  fight: 100613,
  sweep: 100614,
  closedToday: 100615,
  noFights: 100616,
  openOn: 100617,
  everyDay: 100618,
  monday: 100619,
  tuesday: 100620,
  wednesday: 100621,
  thursday: 100622,
  friday: 100623,
  saturday: 100624,
  sunday: 100625,
  noPurchaseToday: 100626,
  expGuide: 100641,
  sweepCount: 100706,
  mostSweeps: [100707, 1148],
  passEarlierStages: 100725,
  needsLevel: [100726, 100943],
  fightsLeft: 100729,
  level: 100943,
});

const WEEK = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'] as const;

/** Monday is 1. */
export function openDaysText(days: readonly number[]): string {
  // Days count from 1, so 3 reads WEEK[2], wednesday. A number outside 1 to 7 gives an empty name.
  const nameOf = (day: number) => (WEEK[day - 1] ? word(WEEK[day - 1]) : '');
  // Seven or more entries become the short form whatever they hold.
  return word('openOn') + (days.length >= WEEK.length ? word('everyDay') : days.map(nameOf).join('、'));
}
