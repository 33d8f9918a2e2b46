import { FightEndFailPanel } from '#battle/shared/FightEndFailPanel';

/** The defeat by a boss of the first seven days. */
export class SevenBossFightEndFailPanel extends FightEndFailPanel {}
