/*
 * Fills a notice template with markup made from its parameters. `parseParamList` picks a decoder
 * by the type of each parameter, and the texts then go into the placeholders by position. Most
 * decoders split the raw value at `ChatUtil.SERVER_OPERATOR` and read the parts by their place; an
 * item comes ready made as `propsVo` instead. Links get their payload in the forms that `HrefKind`
 * describes.
 */
import { RoleManager } from '#core/role/RoleManager';
import { MasterManager } from '#generals/data/MasterManager';
import type { PropsVo } from '#items/PropsVo';
import { LinkType } from '#protocol';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { StringUtil } from '#ui/util/StringUtil';
import type { NoticeParamVo } from '../notice/NoticeParamVo';
import { ChatUtil } from './ChatUtil';
import { HrefKind, idLink } from './HrefKind';

const word = languageTexts({ applyToGuild: 101538 });

/** A part that is missing reads as empty. */
const partsOf = (value: string): string[] => value.split(ChatUtil.SERVER_OPERATOR);

/**
 * Gives an empty text when the template id is not in the configuration, so that the parameter
 * still holds its place.
 */
const bracketed = (thing: { name: string; color: number } | undefined) =>
  thing ? HtmlUtil.quality(`[${thing.name}]`, thing.color) : '';

/** Makes the text of a notice from the server's template and typed parameters. */
export class LinkHelp {
  private static readonly DECODERS: Record<number, ((param: NoticeParamVo) => string) | undefined> = {
    [LinkType.MSG_TYPE_NUM]: ({ value }) => LinkHelp.decodeNumOrStr(value),
    [LinkType.MSG_TYPE_STRING]: ({ value }) => LinkHelp.decodeNumOrStr(value),
    [LinkType.MSG_TYPE_PLAYER]: ({ value }) => LinkHelp.decodePlayer(value),
    [LinkType.MSG_TYPE_CROSS_PLAYER]: ({ value }) => LinkHelp.decodeCrossPlayer(value),
    [LinkType.MSG_TYPE_GUILD]: ({ value }) => LinkHelp.decodeGuildLink(value),
    [LinkType.MSG_TYPE_PROPS]: ({ propsVo }) => LinkHelp.decodePropsLink(propsVo),
    [LinkType.MSG_TYPE_MASTER]: ({ value }) => LinkHelp.decodeMaster(value),
    [LinkType.MSG_TYPE_SUB_MASTER]: ({ value }) => LinkHelp.decodeSubMaster(value),
  };

  /** Marked-up text. A parameter of an unknown kind takes no placeholder; one that cannot be shown leaves its own empty. */
  static parseParamList(template: string, params: readonly NoticeParamVo[]): string {
    // `flatMap` drops the empty array of an unknown type, and later texts move up by one. An empty
    // string stays in the list and fills its placeholder with nothing.
    const texts = params.flatMap((param) => LinkHelp.DECODERS[param.type]?.(param) ?? []);
    return StringUtil.substituteArr(template, texts);
  }

  /** A word, in the colour of a quality if one follows. */
  static decodeNumOrStr(value: string): string {
    // "5#&5" is the word 5 in the colour of quality 5; a plain "5" has no second part and stays
    // uncoloured.
    const [text, quality] = partsOf(value);
    return quality ? HtmlUtil.quality(HtmlUtil.escape(text), Number(quality)) : HtmlUtil.escape(text);
  }

  static decodePlayer(value: string): string {
    // A missing VIP level becomes NaN, which is not above 0, so the name goes without the VIP
    // mark. The name needs its default because `nameLink` trims it.
    const [playerId, name = '', vipLevel] = partsOf(value);
    return ChatUtil.nameLink(playerId, name, Number(vipLevel));
  }

  /** A player of another server, with the number of that. */
  static decodeCrossPlayer(value: string): string {
    // "20#&甲#&0#&900005" shows as "[5]甲" and links to player 20.
    const [playerId, name = '', vipLevel, gameId = ''] = partsOf(value);
    const fullName = RoleManager.getInstance().getSerPlayerName(name, gameId);
    return ChatUtil.nameLink(playerId, fullName, Number(vipLevel));
  }

  /** An invitation to apply. */
  static decodeGuildLink(value: string): string {
    // Parts after the id are ignored; the link shows a fixed text, not the guild's name.
    const [guildId] = partsOf(value);
    return idLink(HrefKind.HREF_APPLY_GUILD, guildId, word('applyToGuild'), ChatUtil.EVENT_STR_COLOR);
  }

  static decodePropsLink(item: PropsVo | undefined): string {
    if (!item) return '';
    // Item 3 of template 133007 gives "HREF_PROPS:3|133007".
    const target = `${HrefKind.HREF_PROPS}:${item.id}${ChatUtil.OPERATOR}${item.tid}`;
    return HtmlUtil.hrefAndU(`[${item.name}]`, target, ColorUtil.getPropsColorStr(item.color));
  }

  static decodeMaster(value: string): string {
    // The template id is the third part: "20#&5#&1001" looks up 1001. The result is coloured text
    // without a link.
    const [, , templateId] = partsOf(value);
    return bracketed(MasterManager.getInstance().getMasterConfigVo(Number(templateId)));
  }

  static decodeSubMaster(value: string): string {
    // Here the template id comes first, unlike in `decodeMaster`.
    const [templateId] = partsOf(value);
    return bracketed(SubMasterManager.getInstance().getSubMasterConfigVo(Number(templateId)));
  }
}
