import { RoleManager } from '#core/role/RoleManager';
import { FilterDirtyUtil } from '#ui/util/FilterDirtyUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { ChatConst } from './ChatConst';
import type { ChatVo } from './ChatVo';
import { HrefKind, idLink } from './HrefKind';

/** Far more than the input sends. Another client may send any length, and the filter would hold up the game. */
const LONGEST_LINE = 1000;

/** The text forms of chat lines. */
export class ChatUtil {
  /** Shows as the VIP mark. */
  static readonly VIP_FLAG = '@01';
  /** Between the parts of a link's payload. */
  static readonly OPERATOR = '|';
  /** Between the parts of a notice's parameter. */
  static readonly SERVER_OPERATOR = '#&';
  static readonly SELF_NAME_COLOR = '#05df38';
  static readonly OTHER_NAME_COLOR = '#05df38';
  /** Of links that do something. */
  static readonly EVENT_STR_COLOR = '#05df38';

  /** The code that shows as a face, numbered from 1. */
  static getFaceCode(face: number): string {
    return `#${String(face).padStart(3, '0')}`;
  }

  /** What to show of a raw text. The server's own words are not filtered. */
  static parseContent({ channel, isSystem }: ChatVo, text: string): string {
    if (channel === ChatConst.SYSTEM || isSystem) return text;
    return FilterDirtyUtil.filterDirty(text.slice(0, LONGEST_LINE));
  }

  /** The sender, in front of his words. */
  static makeName({ sendId, sendName, vipLevel }: ChatVo): string {
    return ChatUtil.nameLink(sendId, sendName, vipLevel, ':');
  }

  /** A name that opens the player's menu, after the VIP mark if he has earned it. */
  static nameLink(playerId: string, name: string, vipLevel: number, suffix = ''): string {
    const isSelf = playerId === RoleManager.getInstance().roleInfo.playerID;
    const color = isSelf ? ChatUtil.SELF_NAME_COLOR : ChatUtil.OTHER_NAME_COLOR;
    const text = HtmlUtil.escape(name.trim().replace(/[\r\n]/g, '')) + suffix;
    return (vipLevel > 0 ? ChatUtil.VIP_FLAG : '') + idLink(HrefKind.HREF_ROLE, playerId, text, color);
  }

  /** What to send of a typed text; empty when it says nothing. */
  static checkMessage(text: string): string {
    return text.trim() && text.replaceAll('<', '&lt;').replaceAll('>', '&gt;');
  }
}
