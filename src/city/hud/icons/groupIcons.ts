/*
 * Ties the id of each war map icon to what its tap does. SceneIconView looks the entry up once,
 * when it makes the icon, and registers it as the listener for the icon's tap event. All entries
 * but the defense help go through an event, so this table need not import the panels.
 */
import { EventName } from '#core/app/EventName';
import { StoreConst } from '#protocol';
import { HelpTipView } from '#ui/base/HelpTipView';
import { languageTexts } from '#ui/util/languageTexts';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { ActivityIconConst } from '../../ActivityIconConst';

const word = languageTexts({ defenseRules: 1650 });
/**
 * Taken off its class, so it runs without `this` and must not come to depend on it.
 */
const { openByEvent } = OpenLinkUtil;

/** What a tap on an icon of a war map opens. */
export const GROUP_ICON_OPENERS: Readonly<Record<number, () => void>> = {
  // An icon id added to a group needs an entry here: the record's type accepts any number, so the
  // compiler does not report a missing one. The functions take no argument, which keeps the tap
  // event from being passed on as data.
  [ActivityIconConst.ICON_WAR_SCORE_RANK]: () => openByEvent(EventName.OPEN_SCORE_RANK_PANEL),
  [ActivityIconConst.ICON_WAR_KILL_RANK]: () => openByEvent(EventName.OPEN_COUNTRY_WAR_KILL_RANK_PANEL),
  [ActivityIconConst.ICON_WAR_OFFICE]: () => openByEvent(EventName.OPEN_COUNTRY_WAR_OFFICER),
  [ActivityIconConst.ICON_WAR_TERRITORY]: () => openByEvent(EventName.OPEN_COUNTRY_WAR_WORLDMAP),
  [ActivityIconConst.ICON_WAR_HELPER]: () => openByEvent(EventName.OPEN_COUNTRY_WAR_HELPER_PANEL),
  [ActivityIconConst.ICON_WAR_RULE]: () => openByEvent(EventName.OPEN_WAR_TIPS_PANEL),
  [ActivityIconConst.ICON_WAR_GUILD]: () => openByEvent(EventName.OPEN_GUILD_PANEL),
  [ActivityIconConst.ICON_WAR_SPECIALTY]: () => openByEvent(EventName.OPEN_COUNTRY_WAR_SPECIALTY),
  [ActivityIconConst.ICON_WAR_REQORT]: () => openByEvent(EventName.OPEN_COUNTRY_WAR_REPORT_PANEL),
  [ActivityIconConst.ICON_WAR_ROYAL_BATTLE]: () => openByEvent(EventName.OPEN_ROYAL_BATTLE),
  [ActivityIconConst.ICON_WAR_ROYAL_PALACE]: () => openByEvent(EventName.OPEN_ROYAL_PALACE_PANEL),
  [ActivityIconConst.ICON_MELEE_DISPOSE]: () => openByEvent(EventName.OPEN_MELEE_DISPOSE),
  [ActivityIconConst.ICON_MELEE_REPORT]: () => openByEvent(EventName.OPEN_MELEE_REPORT),
  [ActivityIconConst.ICON_MELEE_MAP]: () => openByEvent(EventName.OPEN_MELEE_MINI_MAP),
  [ActivityIconConst.ICON_MELEE_TASK]: () => openByEvent(EventName.OPEN_MELEE_ACTIVITY_PANEL),
  // The one entry that sends data along: the index tells the store panel which view to open.
  [ActivityIconConst.ICON_MELEE_SHOP]: () =>
    openByEvent(EventName.OPEN_STORE_PANEL, { index: StoreConst.VIEW_INDEX_MELEE_MONEY }),
  [ActivityIconConst.ICON_MELEE_GUILD]: () => openByEvent(EventName.OPEN_GUILD_PANEL),
  [ActivityIconConst.ICON_MELEE_HELP]: () => openByEvent(EventName.OPEN_MELEE_ACTIVITY_HELP),
  [ActivityIconConst.ICON_MELEE_BOX]: () => openByEvent(EventName.OPEN_MELEE_ACTIVE_BOX),
  [ActivityIconConst.ICON_DEFENSE_MINI_MAP]: () => openByEvent(EventName.OPEN_DEFENSE_MINI_MAP),
  // Shows a text instead of raising an event; the text is looked up at the tap, not when the
  // module loads.
  [ActivityIconConst.ICON_DEFENSE_HELP]: () => HelpTipView.show(word('defenseRules')),
  [ActivityIconConst.ICON_DEFENSE_ADDITION]: () => openByEvent(EventName.OPEN_DEFENSE_CENTER_PANEL),
  [ActivityIconConst.ICON_DEFENSE_CITY_AWARD]: () => openByEvent(EventName.OPEN_DEFENSE_CITY_AWARD_PANEL),
};
