import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { CountryWarManager } from '#war/country/CountryWarManager';
import { playUntil } from './dungeons';
import type { TestPlayer } from './game';
import { enterHud, settle } from './hud';

/** Enters the world and waits until the country map shows with its icons and the cities' states. The clock is then frozen. */
export async function enterCountryMap(): Promise<TestPlayer> {
  const player = await enterHud();
  GameDispatcher.getInstance().emit(EventName.ENTER_COUNTRY_WAR_SCENE);
  const [city] = CountryWarManager.getInstance().cityDic.values();
  await playUntil(() => MainUIManager.getInstance().curMapType === MAP_TYPE.COUNTRY_WAR && city.state !== undefined);
  await settle(2000);
  return player;
}
