/*
 * Runs through the ranking panel in one long test: countries, award tip, players, then updates fed
 * straight into DefenseManager. The steps build on each other, since the panel, the tip and the
 * manager are shared singletons that keep their state from step to step.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { M_DEFENSE_RANK } from '#protocol';
import { press } from '#testing/dungeons';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { screenshot } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CountryWarKillBoxTips } from '../../country/ranks/CountryWarKillBoxTips';
import { DefenseManager } from '../DefenseManager';
import { DefenseCountryRankItem } from './DefenseCountryRankItem';
import { DefensePersonalRankItem } from './DefensePersonalRankItem';
import { DefenseRankPanel } from './DefenseRankPanel';

test('shows both rankings with their award boxes; only the countries follow changes', async () => {
  await enterHud();
  const said = watchNotices();
  const panel = singleton(DefenseRankPanel);
  GameDispatcher.getInstance().emit(EventName.OPEN_DEFENSE_RANK_PANEL, undefined);
  await until(() => shownIn(panel, DefenseCountryRankItem).length === 3);
  await settle();
  await screenshot('defense-rank-countries');
  expect(textsOf(panel).join()).toContain('本國佔領：4');
  await press(shownIn(shownIn(panel, DefenseCountryRankItem)[0], SimpleButton)[0]);
  expect(shownIn(singleton(CountryWarKillBoxTips), PropsNameGrid).length).toBeGreaterThan(0);
  // The last check of the test expects the tip off the stage, so the one opened above must not
  // stay.
  GameDispatcher.getInstance().emit(EventName.OPEN_PROPS_TIPS_LINK);

  await press(buttonLabelled(panel, '個人排行'));
  await screenshot('defense-rank-players');
  expect(textsOf(panel).join()).toContain('<SS>無雙');
  // The rows carry the same box picture as the footer; the last match is taken as the player's
  // own.
  const [ownBox] = shownIn(panel, SimpleButton)
    .filter(({ source }) => source.includes('box_png'))
    .slice(-1);
  await press(ownBox);
  // This notice comes from showOwnBox when the rank is 0 or less, so the player must be unranked
  // here.
  expect(said().at(-1)).toBe('尚未上榜，沒有獎勵');

  // Counts rows of both kinds, so it serves whichever page is open.
  const rows = () => shownIn(panel, DefensePersonalRankItem).length + shownIn(panel, DefenseCountryRankItem).length;
  const before = rows();
  // An empty message arrives while the players' page is up; that page does not listen, so its rows
  // stay.
  DefenseManager.getInstance().updateRankDataHandler(M_DEFENSE_RANK.of({}));
  expect(rows()).toBe(before);
  await press(buttonLabelled(panel, '國家排行'));
  // Going back to the countries draws from the manager's data, which is now empty.
  expect(rows()).toBe(0);
  await screenshot('defense-rank-empty');
  // This time the open page follows the update at once, without a change of tab.
  DefenseManager.getInstance().updateRankDataHandler(M_DEFENSE_RANK.of({ countryRankList: [{ rank: 9, country: 2 }] }));
  expect(rows()).toBe(1);
  await press(shownIn(shownIn(panel, DefenseCountryRankItem)[0], SimpleButton)[0]);
  // Place 9 brings no award, and showRankAward opens no tip for an empty list.
  expect(singleton(CountryWarKillBoxTips).onStage).toBe(false);
});
