/** The generals who play the world bosses. Each borrows the row of `baseTid`; only the server knows his attributes. */
export const bossTemplates = [
  { tid: 190_001, baseTid: 1008, name: '鐵面魔君', level: 80, hp: 1_650_000 },
  { tid: 190_002, baseTid: 1011, name: '蠻荒巨帥', level: 90, hp: 1_900_000 },
];
