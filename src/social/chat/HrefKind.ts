import { HtmlUtil } from '#ui/util/HtmlUtil';

/** The links of chat lines and notices. A link's text is its kind, ":" and the payload. */
export const HrefKind = {
  /** The player's id. */
  HREF_ROLE: 'HREF_ROLE',
  /** The guild's id. */
  HREF_APPLY_GUILD: 'HREF_GUILD_PANEL',
  /** Item id and template id, joined by `ChatUtil.OPERATOR`. */
  HREF_PROPS: 'HREF_PROPS',
  /** Player id and general id, joined likewise. */
  HREF_MASTER: 'HREF_MASTER',
} as const;

/**
 * A link that refers to something by its id, under a text that is markup already. An id that is no number could end
 * the attribute that it stands in, so it gives the coloured text alone.
 */
export function idLink(kind: string, id: string, html: string, color: string): string {
  return /^\d+$/.test(id) ? HtmlUtil.hrefAndU(html, `${kind}:${id}`, color) : HtmlUtil.color(html, color);
}
