/*
 * Ties the leaderboards into the program: their controller, their texts, and the link codes and
 * named screens that lead to them. Each way in sends the same open event and differs only in the
 * page it carries.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { RankConst } from './RankConst';
import { RankController } from './RankController';
import { texts } from './rankTexts';

/**
 * Returns a function, so that building the tables below opens nothing yet.
 */
const open = (page: number) => () => OpenLinkUtil.openByEvent(EventName.OPEN_RANK_PANEL, { page });

/** The leaderboards, whose leaders can be worshipped. */
export const rank: Feature = {
  controllers: [RankController],
  links: {
    [OpenLinkUtil.CODE_RANK]: open(RankConst.PAGE_LV),
    [OpenLinkUtil.CODE_RANK_FIGHT]: open(RankConst.PAGE_FIGHT),
    [OpenLinkUtil.CODE_RANK_FORCE]: open(RankConst.PAGE_FORCE),
    [OpenLinkUtil.CODE_RANK_INELLECT]: open(RankConst.PAGE_INTELLECT),
    [OpenLinkUtil.CODE_RANK_COMMANDER]: open(RankConst.PAGE_COMMANDER),
  },
  texts,
  screens: { leaderboards: open(RankConst.PAGE_LV), generalLeaderboards: open(RankConst.PAGE_FORCE) },
};
