import { HtmlUtil } from '#ui/util/HtmlUtil';
import { AdviserManager } from '../data/growth/AdviserManager';
import { DescriptionList } from '../shared/DescriptionList';

/** Only the line of a level that the general has reached carries markup. */
const isReached = (line: string) => line.includes('<');

/** What a general's adviser skill does at each level; those not reached are grey. */
export class AdviserSkillDesSubView extends DescriptionList {
  constructor(width: number, height: number) {
    super(width, height, 20, 0x616b7a);
  }

  setData(masterId: number): void {
    const lines = AdviserManager.getInstance().getSkillDesList(masterId);
    const lit = lines.map((line) => (isReached(line) ? HtmlUtil.white(line) : line));
    this.show(lit, lines.filter(isReached).length);
  }
}
