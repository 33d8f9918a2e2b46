import { PrepFightBasePanel } from '../../PrepFightBasePanel';

/** The army selection of the arena. */
export class PrepFightArenaReplacePanel extends PrepFightBasePanel {}
