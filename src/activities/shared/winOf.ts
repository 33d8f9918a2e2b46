import type { PropsVo } from '#items/PropsVo';
import { HtmlUtil } from '#ui/util/HtmlUtil';

interface Win {
  readonly playerName: string;
  readonly award: PropsVo;
}

/** Who has won what, marked up for the line of a log. `you` takes the place of the player's own name. */
export function winOf({ playerName, award }: Win, you?: string): [who: string, what: string] {
  const who = HtmlUtil.white(you ?? HtmlUtil.escape(playerName));
  return [who, HtmlUtil.quality(`${award.name}x${award.count}`, award.color)];
}
