import type { BuildingVo } from '../model/BuildingVo';
import { word } from '../sandTableTexts';

/** Names a building after its owner, or by its own name. As plain text: escape it for markup. */
export const buildingTitle = ({ belongName, baseVo }: BuildingVo) =>
  belongName ? word('domainOf', belongName) : baseVo.name;
