import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { DefenseRankController } from './DefenseRankController';

/** The rankings of the city defense. */
export const defenseRanks: Feature = {
  controllers: [DefenseRankController],
  screens: { defenseRank: () => OpenLinkUtil.openByEvent(EventName.OPEN_DEFENSE_RANK_PANEL) },
};
