/*
 * Declares the social feature: its controller, its texts and the ways to each tab, by link code or
 * by screen name. They all end in one event, which SocialController answers by opening the panel.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { friendTexts } from './friendTexts';
import { SocialController } from './SocialController';
import { SOCIAL_TYPE } from './SocialManager';

/**
 * Returns a function, because the tables below are built on loading and a tab may open only when
 * its entry is called.
 */
const openTab = (index: SOCIAL_TYPE) => () => {
  OpenLinkUtil.openByEvent(EventName.OPEN_FRIEND_PANEL, { index });
};

/** Friends, and the private chats with them. */
export const friends: Feature = {
  controllers: [SocialController],
  links: {
    [OpenLinkUtil.CODE_FRIEND_MESSAGE]: openTab(SOCIAL_TYPE.MESSAGE),
    [OpenLinkUtil.CODE_FRIEND_LIST]: openTab(SOCIAL_TYPE.FRIEND),
    [OpenLinkUtil.CODE_FRIEND_APPLY]: openTab(SOCIAL_TYPE.APPLY),
    [OpenLinkUtil.CODE_FRIEND_BLACK]: openTab(SOCIAL_TYPE.BLACK),
  },
  texts: friendTexts,
  screens: {
    privateChats: openTab(SOCIAL_TYPE.MESSAGE),
    friends: openTab(SOCIAL_TYPE.FRIEND),
    friendApplications: openTab(SOCIAL_TYPE.APPLY),
    blackList: openTab(SOCIAL_TYPE.BLACK),
  },
};
