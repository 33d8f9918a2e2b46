/*
 * Describes the mail box to the game as a feature: its controller, its texts, and the links and
 * screens that open it by way of an event.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MailType } from '#protocol';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { MailController } from './MailController';
import { mailTexts } from './mailTexts';

/**
 * Returns the opener rather than opening at once; without a type the panel picks the tab.
 */
const openTab = (type?: MailType) => () => {
  GameDispatcher.getInstance().emit(EventName.OPEN_MAIl_INFO_PANEL, type);
};

/** The mail box. */
export const mail: Feature = {
  controllers: [MailController],
  links: {
    [OpenLinkUtil.CODE_MAIL_SYSTEM]: openTab(MailType.System),
    [OpenLinkUtil.CODE_MAIL_LEGION]: openTab(MailType.Legion),
    [OpenLinkUtil.CODE_MAIL_WARS]: openTab(MailType.System),
  },
  texts: mailTexts,
  screens: { mail: openTab(), mailGuild: openTab(MailType.Legion) },
};
