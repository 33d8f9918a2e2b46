import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { playUntil } from './dungeons';
import type { TestPlayer } from './game';
import { enterHud, settle } from './hud';

/** Enters the world and waits until the country map shows with its icons. The clock is then frozen. */
export async function enterCountryMap(): Promise<TestPlayer> {
  const player = await enterHud();
  GameDispatcher.getInstance().emit(EventName.ENTER_COUNTRY_WAR_SCENE);
  await playUntil(() => MainUIManager.getInstance().curMapType === MAP_TYPE.COUNTRY_WAR);
  await settle(2000);
  return player;
}
