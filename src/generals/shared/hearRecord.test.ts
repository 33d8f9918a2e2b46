/*
 * Checks that three panels of a general catch up when the answer to an upgrade never arrives. Each
 * row of the table names a panel, the tab to open first, how to open the panel and which button
 * makes the growth. The test notes the panel's texts, taps the button, loses the answers and waits
 * for the texts to change.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { stage } from '#engine';
import { buttonLabelled, buttonPictured, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown, general, openGeneralPanel } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { loseAnswers } from '#testing/property';
import { tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import type { PopPanel } from '#ui/base/PopPanel';
import { AdviserLvlUpPanel } from '../adviser/AdviserLvlUpPanel';
import { MasterFunType } from '../data/MasterFunType';
import { FetterItem } from '../fetter/FetterItem';
import { MasterFetterPanel } from '../fetter/MasterFetterPanel';
import { MasterOfficerPanel } from '../officer/MasterOfficerPanel';

const MASTER = { masterId: 1010 };

const openOfficer = (): PopPanel => {
  GameDispatcher.getInstance().emit(EventName.OPEN_MASTER_OFFICER_PANEL, MASTER);
  return singleton(MasterOfficerPanel);
};
const openAdviser = (): PopPanel => {
  GameDispatcher.getInstance().emit(EventName.OPEN_ADVISER_LVLUP_PANEL, MASTER);
  return singleton(AdviserLvlUpPanel);
};
const openFetter = (): PopPanel => {
  const cell = shownIn(stage, FetterItem).find(({ data }) => data.fetter.id === 8);
  // Without a cell nothing is tapped, and the test then depends on `firstShown` finding a panel.
  if (cell) tap(cell);
  return firstShown(MasterFetterPanel);
};

test.each([
  [
    'officer',
    MasterFunType.XINGXI,
    openOfficer,
    (panel: PopPanel) => buttonPictured(panel, 'officerSkin_json.upBtn_png'),
  ],
  ['adviser', MasterFunType.XINGXI, openAdviser, (panel: PopPanel) => buttonLabelled(panel, '升級')],
  ['fetter', MasterFunType.FETTER, openFetter, (panel: PopPanel) => buttonLabelled(panel, '激活')],
])('a growth whose answer was lost shows, also where the server logs in with summaries: %s', async (...row) => {
  const [, masterFunType, open, buttonOf] = row;
  const player = await enterHud('rich~light');
  openGeneralPanel({ ...MASTER, masterFunType });
  // The login brings only a summary, so the test waits for the full record before it opens the
  // panel under test.
  await until(() => !general(MASTER.masterId).isPreData);
  await settle();
  const panel = open();
  await settle();
  const before = textsOf(panel);
  tap(buttonOf(panel));
  await loseAnswers(player);
  await settle();
  // Both lists are turned into strings, since two arrays compared directly would differ even with
  // equal contents.
  await until(() => `${textsOf(panel)}` !== `${before}`);
  const shown = textsOf(panel);
  panel.close();
  open();
  await settle();
  // The reopened panel serves as the measure: if the open one had caught up only in part, its
  // texts would differ from these.
  expect(shown).toEqual(textsOf(panel));
});
