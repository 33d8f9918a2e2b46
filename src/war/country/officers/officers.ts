/*
 * Registers the officer controller, hands the `guild_officer` table to the manager, and offers two
 * screens: the panel, opened by its event, and the card of a single post.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { GuildOfficerController } from './GuildOfficerController';
import { GuildOfficerManager } from './GuildOfficerManager';
import { GuildOfficerTips } from './GuildOfficerTips';

const manager = () => GuildOfficerManager.getInstance();

function openPost(): void {
  // Takes the first post of tier 1. Without a list nothing opens.
  const [post] = manager().getOfficerListByType(1) ?? [];
  if (post) GuildOfficerTips.showTip(post);
}

/** The posts that a guild fills in the country war. */
export const officers: Feature = {
  controllers: [GuildOfficerController],
  tables: { guild_officer: (table) => manager().parseConfigData(table) },
  screens: {
    warOfficers: () => OpenLinkUtil.openByEvent(EventName.OPEN_COUNTRY_WAR_OFFICER),
    warOfficerPost: openPost,
  },
};
