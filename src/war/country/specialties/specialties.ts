import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { CountryWarSpecialtyController } from './CountryWarSpecialtyController';

/** The specialties that some cities carry for a while. */
export const specialties: Feature = {
  controllers: [CountryWarSpecialtyController],
  screens: { warSpecialties: () => OpenLinkUtil.openByEvent(EventName.OPEN_COUNTRY_WAR_SPECIALTY) },
};
