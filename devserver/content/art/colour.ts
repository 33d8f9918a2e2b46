/** The five flat steps of a material, from its dark outline to its rim light. */
export interface Ramp {
  line: string;
  shade: string;
  body: string;
  light: string;
  rim: string;
}

const ramp = (line: string, shade: string, body: string, light: string, rim: string): Ramp => ({
  line,
  shade,
  body,
  light,
  rim,
});

/** Objects never take loose colours: they take one of these materials. */
export const MAT = {
  lacquer: ramp('#0b0605', '#1b0f0c', '#2e1913', '#4a2b20', '#a87a4c'),
  bronze: ramp('#1a1007', '#573a1a', '#946c36', '#c69a56', '#f7e2ac'),
  gold: ramp('#2a1604', '#8f5a17', '#d49a35', '#f0c765', '#fff3c4'),
  jade: ramp('#05191a', '#14463f', '#2b7c6b', '#5fb597', '#d3f5e0'),
  vermilion: ramp('#240706', '#74190f', '#b5301d', '#dc5b38', '#ffca9c'),
  steel: ramp('#0d0f13', '#3c434b', '#6f7a80', '#a9b1ae', '#fbf0d4'),
  paper: ramp('#22150a', '#a5835a', '#d8bd8b', '#efdcb2', '#fff8df'),
  wood: ramp('#170b06', '#472815', '#714525', '#99673b', '#e8ba7e'),
  silk: ramp('#0a0c18', '#222a46', '#3a4670', '#6576a2', '#d5d2dc'),
  plum: ramp('#150818', '#41204a', '#6d3a78', '#9c66a5', '#efcfe4'),
  leaf: ramp('#0a1512', '#1c3a30', '#2f5b45', '#54835a', '#d0cf8c'),
  stone: ramp('#14100f', '#3d3434', '#62544e', '#897668', '#e2c59c'),
  skin: ramp('#2b120a', '#a15f3e', '#d3986c', '#e9b98b', '#ffe7c4'),
  fair: ramp('#2b120a', '#b9775a', '#e4b08a', '#f4cda9', '#fff2da'), // skins, from pale to weathered
  ruddy: ramp('#2b0d08', '#8c3c28', '#c26c49', '#dc8f68', '#ffd3ae'),
  tawny: ramp('#200d07', '#72402a', '#a56a45', '#c48b60', '#f0cda0'),
  hair: ramp('#070405', '#120b0d', '#251a1c', '#3d2c2b', '#9a7350'),
  slate: ramp('#0a0911', '#191a28', '#262a3a', '#363c4c', '#8d7258'), // ordinary roofs at dusk: quiet, so that named buildings stand out
  umber: ramp('#0b070a', '#1f1519', '#302126', '#443034', '#94705a'),
  russet: ramp('#1a0805', '#4a1a0c', '#7d3416', '#a85426', '#e8a468'), // red hair, fur
  ash: ramp('#100d0c', '#302b29', '#4b4541', '#69615b', '#9a9086'),
};
export type Material = keyof typeof MAT;

/** Colours of text and flat fields. */
export const UI = {
  ink: '#0b0605',
  lacquer: '#21120e',
  well: '#140b09',
  field: '#2e1913',
  text: '#dcdcdc',
  cream: '#f3e4c2',
  gold: '#f0c765',
  dim: '#a58d70',
  green: '#05df38',
  red: '#f12b2b',
  jade: '#7fd0b0',
  lamp: '#ffc871',
  night: '#17162b',
};

/** Grey, green, blue, purple, orange, red. */
export type Quality = 1 | 2 | 3 | 4 | 5 | 6;
export const QUALITIES: readonly Quality[] = [1, 2, 3, 4, 5, 6];

/** Only the name of an item has the pure `text` colour. */
export const QUALITY = {
  1: { deep: '#241f1d', body: '#49413c', frame: '#9c9186', bright: '#ebe2d2', text: '#dcdcdc' },
  2: { deep: '#0e2416', body: '#1e4f2c', frame: '#4a9a55', bright: '#b6efae', text: '#05df38' },
  3: { deep: '#0c2031', body: '#194a69', frame: '#3d8fbb', bright: '#b0e6fa', text: '#00b8e0' },
  4: { deep: '#230f2e', body: '#512569', frame: '#9553b8', bright: '#e8bdf8', text: '#cc05e4' },
  5: { deep: '#331a05', body: '#7d4a0e', frame: '#d6932e', bright: '#ffe39a', text: '#edac00' },
  6: { deep: '#350a09', body: '#861d16', frame: '#dc4a36', bright: '#ffc09c', text: '#f12b2b' },
};
