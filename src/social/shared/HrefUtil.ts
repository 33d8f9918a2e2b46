/*
 * Turns a tapped link into an action. A link reads as a kind, a colon and a payload; parseTxt
 * picks the handler by the kind, and an unknown kind does nothing. The handlers either show
 * something at once, such as a message, a player menu or item tips, or emit an event that leaves
 * the request to its listeners.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RoleManager } from '#core/role/RoleManager';
import { GuildApplication } from '#protocol';
import { Message } from '#ui/base/Message';
import { ItemTips } from '#ui/util/ItemTips';
import { languageTexts } from '#ui/util/languageTexts';
import { ChatUtil } from '../chat/ChatUtil';
import { HrefKind } from '../chat/HrefKind';
import { GuildManager } from '../GuildManager';
import { NoticeParamVo } from '../notice/NoticeParamVo';
import { openPlayerMenu } from './openPlayerMenu';

const word = languageTexts({ inGuildAlready: 628, thatIsYou: 101537 });

/** Does what the links of chat lines and notices promise. */
export class HrefUtil {
  /** The `linkHandler` of all rich labels: `params` are those of the tapped line. */
  static parseTxt(link: string, x: number, y: number, params: readonly unknown[]): void {
    // Only the first two parts count: a:b:c gives the payload b, and a link without a colon gives
    // an empty one.
    const [kind, payload = ''] = link.split(':');
    if (kind === HrefKind.HREF_ROLE) HrefUtil.playerLink(payload, x, y);
    else if (kind === HrefKind.HREF_APPLY_GUILD) HrefUtil.guildLink(payload);
    else if (kind === HrefKind.HREF_PROPS) HrefUtil.itemLink(payload, params);
    else if (kind === HrefKind.HREF_MASTER) HrefUtil.masterLink(payload);
  }

  static playerLink(playerId: string, x: number, y: number): void {
    if (playerId === RoleManager.getInstance().roleInfo.playerID) Message.show(word('thatIsYou'));
    else openPlayerMenu({ playerId }, x + 65, y + 20);
  }

  static guildLink(id: string): void {
    if (GuildManager.getInstance().hasGuild) Message.show(word('inGuildAlready'));
    else GameDispatcher.getInstance().emit(EventName.REQ_JOIN_GUILD, { id, type: GuildApplication.APPLY });
  }

  static itemLink(payload: string, params: readonly unknown[]): void {
    // A part that is missing or no number becomes NaN, which equals nothing, so the search below
    // finds no item.
    const [id, tid] = payload.split(ChatUtil.OPERATOR).map(Number);
    // Params of other kinds, and notice params without an item, become an empty array, which
    // flatMap drops.
    const items = params.flatMap((param) => (param instanceof NoticeParamVo && param.propsVo) || []);
    const item = items.find((it) => it.id === id && it.tid === tid);
    if (item) ItemTips.show(item);
  }

  static masterLink(payload: string): void {
    const [playerId, generalPart] = payload.split(ChatUtil.OPERATOR);
    const generalId = Number(generalPart);
    // Without a second part generalId is NaN, which fails this test just as 0 does, so no request
    // goes out.
    if (generalId > 0) GameDispatcher.getInstance().emit(EventName.SEND_OTHER_MASTER_INFO, { playerId, generalId });
  }
}
