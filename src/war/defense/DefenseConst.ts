import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';

const word = languageTexts({ firstTeam: 100413, secondTeam: 100414, thirdTeam: 100415 });
const TEAM_NAMES = ['firstTeam', 'secondTeam', 'thirdTeam'] as const;

/** The fixed names of the city defense. */
export class DefenseConst {
  /** Empty for any team but 1 to 3. */
  static getFormationColorName(teamId: number): string {
    const name = TEAM_NAMES[teamId - 1];
    return name ? HtmlUtil.color(word(name), '#edac00') : '';
  }
}
