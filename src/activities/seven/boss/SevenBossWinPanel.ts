import { FightEndPanel } from '#battle/shared/FightEndPanel';

/** The victory over a boss of the first seven days. */
export class SevenBossWinPanel extends FightEndPanel {}
