import { ColorType } from './items';

const WASH_ROWS = 3;

/** How many wash attributes a piece of equipment of this quality has. */
export const openWashRows = (quality: number) => Math.min(Math.max(quality - ColorType.GREEN, 0), WASH_ROWS);
