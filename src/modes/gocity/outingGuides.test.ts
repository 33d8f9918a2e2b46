/*
 * Plays the guides of both outings with a pupil who follows the arrows, and checks that they reach
 * their end or can be broken off. The first two tests count the steps on the way and compare the
 * finished guide's id; the last one disturbs a running guide in three ways. Each guide needs a
 * player for whom it is due, or has to be started by its id.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { clock } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideType } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { OutingState } from '#protocol';
import { beginGuideAt, isGuideOver, isShown, playUntil } from '#testing/dungeons';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees, sendGm } from '#testing/property';
import { Pupil } from '#testing/tutorial';
import { recordEvents } from '#testing/watch';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { AshramManager } from './AshramManager';
import { AshramPanel } from './ashram/AshramPanel';
import { TravelManager } from './TravelManager';

/**
 * Four minutes, since a guide is played through step by step.
 */
const LONG = { timeout: 240_000 };
const guides = () => GuideManager.getInstance();
const bus = () => GameDispatcher.getInstance();

test('the guide of the journeys leads from the gate to the awards of a first one', LONG, async () => {
  const { player, pupil } = await beginGuideAt(26);
  const journey = TravelManager.getInstance();
  const steps = recordEvents([
    EventName.OPEN_GO_CITY_PANEL,
    EventName.GUIDE_FIRST_MASTER_GRID,
    EventName.GUIDE_TAP_START,
    EventName.OPEN_TRAVEL_TIME_PANEL,
    EventName.GUIDE_TAP_AWARD,
    EventName.GUIDE_GET_AWARD,
  ]);
  await pupil.follow(() => journey.state === OutingState.RUNNING);
  await settle(3000);
  // The guide rests while the generals travel: four of the six steps have come, and the two about
  // the awards are still to follow.
  expect([guides().guideType, steps.length]).toEqual([GuideType.NoGuide, 4]);
  // Ends the journey on the server, so that the test need not wait for it.
  sendGm('finish outing');
  await pupil.follow(() => journey.state === OutingState.NONE);
  expect([steps.length, guides().finishNomalGuideId]).toEqual([6, 23]);
  await expectServerAgrees(player);
});

test('the guide of the retreat leads through a first one, and on to the training', LONG, async () => {
  const { player, pupil } = await beginGuideAt(28);
  const steps = recordEvents([
    EventName.GUIDE_ASHRAM_FIRST_MASTER_GRID,
    EventName.GUIDE_ASHRAM_EFFECT_FLASH,
    EventName.GUIDE_ASHRAM_TAP_START,
    EventName.GUIDE_ASHRAM_TAP_FINISH,
    EventName.GUIDE_ASHRAM_TAP_CLOSE,
    EventName.GUIDE_TO_ROLE_ICON,
    EventName.GUIDE_ASHRAM_ROLE_STORY,
  ]);
  await pupil.follow(isGuideOver);
  // The count takes in the two steps that lead on from the retreat to the role icon and its story.
  expect([steps.length, guides().finishNomalGuideId, guides().ashramRoleGuide]).toEqual([7, 24, 0]);
  await expectServerAgrees(player);
});

test.each([
  ['its screen closes early', () => PopPanelManager.getInstance().closeAll()],
  ['the connection is lost', () => bus().emit(EventName.SOCKET_CLOSE)],
  ['its mask is abandoned', () => guides().emit(GuideManager.MASK_GAVE_WAY)],
])('a guide ends when %s, and locks nobody', LONG, async (_, disturb) => {
  await enterHud();
  const pupil = new Pupil();
  const id = guides().getGuideNoamlVoByFunId(FunctionOpenConst.FUNOPEN_ASHRAM)?.id;
  // Starts the guide by its id, as this player is not at the point where it would begin by itself.
  bus().emit(EventName.SEND_NOMAL_GUIDE_ID, { id });
  // Waits for the mask as well as the screen: the guide is then in the middle of a step, with its
  // watches set.
  await pupil.follow(() => isShown(AshramPanel) && pupil.hole);
  expect(AshramManager.getInstance().needToGuide).toBe(1);
  disturb();
  clock.advance(100);
  await playUntil(isGuideOver);
  // All three ways lead to the guide's end(), which reports 0 as the finished id. A needToGuide
  // that stayed at 1 would keep the player in the rules of the guide.
  expect([guides().finishNomalGuideId, AshramManager.getInstance().needToGuide]).toEqual([0, 0]);
});
