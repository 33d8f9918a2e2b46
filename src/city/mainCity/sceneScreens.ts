import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { clock } from '#engine';
import { LoadingCloudView } from '../shared/LoadingCloudView';
import { mapScreen } from '../shared/mapScreen';

const CLOUDS_MS = 10_000;

const campaignMap = (isOpenInfo: boolean) =>
  mapScreen(() => GameDispatcher.getInstance().emit(EventName.OPEN_CITY_MAP, { isOpenInfo }));

/** Nothing takes a touch under them, so they open again as after a slow download. */
function showClouds(): void {
  LoadingCloudView.show();
  clock.setTimeout(LoadingCloudView.remove, CLOUDS_MS);
}

export const sceneScreens = {
  cityMap: campaignMap(false),
  cityInfo: campaignMap(true),
  clouds: showClouds,
};
