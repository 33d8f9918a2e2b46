import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LoadingCloudView } from '../shared/LoadingCloudView';

const campaignMap = (isOpenInfo: boolean) => () =>
  GameDispatcher.getInstance().emit(EventName.OPEN_CITY_MAP, { isOpenInfo });

export const sceneScreens = {
  cityMap: campaignMap(false),
  cityInfo: campaignMap(true),
  clouds: LoadingCloudView.show,
};
