/*
 * Registers the palace with the game as one Feature: its controller, its own texts and the ways to
 * open its screens by name. Some screens are opened by an event, which leaves the opening to
 * whoever handles it; the others open their panel directly.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { singleton } from '#core/lib/singleton';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { RoyalPalaceGuildPanel } from './enemy/RoyalPalaceGuildPanel';
import { texts } from './palaceTexts';
import { RoyalPalaceController } from './RoyalPalaceController';
import { RoyalPalaceWorshipPanel } from './RoyalPalaceWorshipPanel';
import { RoyalPalaceChooseCityPanel } from './sacrifice/RoyalPalaceChooseCityPanel';
import { RoyalPalaceSacrificePanel } from './sacrifice/RoyalPalaceSacrificePanel';

/** The royal palace. */
export const royalPalace: Feature = {
  controllers: [RoyalPalaceController],
  texts,
  screens: {
    // Only the event is named here, so whatever its handler does before showing the panel is part
    // of this way too.
    royalPalace: () => OpenLinkUtil.openByEvent(EventName.OPEN_ROYAL_PALACE_PANEL),
    royalPalaceWorship: () => singleton(RoyalPalaceWorshipPanel).open(),
    royalPalaceEnemy: () => OpenLinkUtil.openByEvent(EventName.OPEN_ROYAL_PALACE_ENEMY),
    // Needs no visit to the enemy panel first, as the guild panel fills its list itself when it
    // becomes active.
    royalPalaceGuilds: () => singleton(RoyalPalaceGuildPanel).open(),
    royalPalaceShop: () => OpenLinkUtil.openByEvent(EventName.OPEN_ROYAL_PALACE_SHOP),
    royalPalaceSacrifice: () => singleton(RoyalPalaceSacrificePanel).open(),
    royalPalaceCities: () => singleton(RoyalPalaceChooseCityPanel).open(),
  },
};
