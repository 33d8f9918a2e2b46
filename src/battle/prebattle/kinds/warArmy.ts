import type { MasterVo } from '#generals/data/MasterVo';
import { ColorType } from '#protocol';

/** An army of the wars goes out whole or not at all, however few slots are open. */
export const WAR_ARMY_SIZE = 5;

/** The height of the list where a line of explanation stands below it. */
export const WAR_LIST_HEIGHT = 290;

export const isFitForWar = ({ color }: MasterVo) => color >= ColorType.VIOLET;
