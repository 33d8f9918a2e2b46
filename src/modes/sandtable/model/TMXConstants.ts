/** The element names of a tile-map file. */
export const TMXConstants = { TILESET: 'tileset', IMAGE: 'image', LAYER: 'layer', DATA: 'data' } as const;

/** The child elements of one name, in the order of the file. */
export const childrenNamed = (element: Element, name: string): Element[] =>
  [...element.children].filter(({ localName }) => localName === name);
