import { PrepFightBasePanel } from '../../PrepFightBasePanel';

/** The army selection for a boss of the seven days. */
export class PrepFightSevenBossPanel extends PrepFightBasePanel {}
