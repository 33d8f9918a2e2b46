/*
 * Walks the specialty panel through its states: the cities served on entering the map, a start
 * that lies ahead, and a running period with other cities. Updates are fed straight into the
 * manager's parseSpecialties, so the open panel has to follow them by its event.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import { clock } from '#engine';
import { M_WAR_SPECIALTY_DATA } from '#protocol';
import { enterCountryMap } from '#testing/countryWar';
import { buttonLabelled, shownIn } from '#testing/find';
import { hudIcon, settle } from '#testing/hud';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { CountryWarManager } from '../CountryWarManager';
import { CityMenu } from '../map/CityMenu';
import { CountryWarSpecialtyItem } from './CountryWarSpecialtyItem';
import { CountryWarSpecialtyPanel } from './CountryWarSpecialtyPanel';

test('lists the cities with a specialty while they have one, and counts down to it before', async () => {
  await enterCountryMap();
  const panel = singleton(CountryWarSpecialtyPanel);
  const cities = () => shownIn(panel, CountryWarSpecialtyItem).map(({ data }) => data.cityId);
  tap(hudIcon(ActivityIconConst.ICON_WAR_SPECIALTY));
  await settle();
  await screenshot('war-specialties');
  expect(cities()).toEqual([5, 9, 16]);

  const startTime = GameManager.getInstance().clientTime + 100;
  const tell = (times: object) => CountryWarManager.getInstance().parseSpecialties(M_WAR_SPECIALTY_DATA.of(times));
  tell({ startTime, endTime: startTime + 100 });
  // Only the clock texts on the panel contain an ASCII colon.
  const countdown = () => textsOf(panel).filter((text) => text.includes(':'));
  const before = countdown();
  // Three seconds off 100 leave 97, and the pattern also accepts 98, so the check does not hang on
  // the exact tick.
  clock.advance(3000);
  await screenshot('war-specialties-before');
  expect([cities(), before, countdown()]).toEqual([[], ['00:01:40'], [expect.stringMatching(/00:01:3[78]/)]]);

  // The start now lies about 100 seconds back and the end nearly 100 ahead, so the list shows
  // again. The ids go in as 16, 4 and are expected in ascending order.
  tell({
    startTime: startTime - 200,
    endTime: startTime,
    warSpecialtyInfo: [16, 4].map((cityId) => ({ cityId, specialtyAward: [{ tid: 130001, num: 1 }] })),
  });
  expect(cities()).toEqual([4, 16]);
  tap(buttonLabelled(shownIn(panel, CountryWarSpecialtyItem)[0], '前往'));
  // The tap must both close the panel and bring up the menu of the first city, 4.
  expect([panel.isPop, CityMenu.vo?.id]).toEqual([false, 4]);
});
