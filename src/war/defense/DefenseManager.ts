import { PrepFightDefenseManager } from '#battle/prebattle/kinds/formations/PrepFightDefenseManager';
import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';
import { DefenseStateType } from '#protocol';

export interface DefenseCityVo {
  cityName: string;
  /** The holder, with the name of his server. */
  playerName: string;
}

/** One of the player's teams, as the server holds it. */
export interface DefenseFormationInfoVo {
  /** 1 to 3. */
  id: number;
  /** The adviser; 0 for none. */
  counsellor: number;
  generalList: number[];
  /** Where the team stands; 0 for nowhere. */
  cityId: number;
  /** The server second at which it may fight again. */
  canFightTime: number;
}

/** The state of the city defense. */
export class DefenseManager extends Emitter {
  actState: DefenseStateType = DefenseStateType.UnOpen;
  private readonly cities = new Map<number, DefenseCityVo>();
  private readonly teams = new Map<number, DefenseFormationInfoVo>();

  static getInstance(): DefenseManager {
    return singleton(DefenseManager);
  }

  getCityVo(cityId: number): DefenseCityVo | undefined {
    return this.cities.get(cityId);
  }

  getFormationInfo(teamId: number): DefenseFormationInfoVo | undefined {
    return this.teams.get(teamId);
  }

  /** The team that holds the general. */
  getGeneralStateById(generalId: number): DefenseFormationInfoVo | undefined {
    return [...this.teams.values()].find((team) => team.generalList.includes(generalId));
  }

  /** Puts the server's teams into the army selection. */
  updateFormationData(): void {
    PrepFightDefenseManager.getInstance().setFormations(this.teams.values());
  }
}
