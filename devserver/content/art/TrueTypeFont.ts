/**
 * Turns characters into outlines by reading a font's bytes on demand. The constructor notes where
 * each table starts; glyph() then maps a character to a glyph id, reads its contours and advance,
 * and caches the result, so callers share one object and must not alter it. Outline reading goes
 * through a single cursor that byte() and short() advance, so the order of those calls is the
 * order of the file's fields.
 */
export type ContourPoint = [x: number, y: number, onCurve: boolean];
export type Contour = ContourPoint[];

/** Outlines and advance in font units; y points up. */
export interface Glyph {
  contours: Contour[];
  advance: number;
}

/** Reads glyph outlines from a TrueType file, so that lettering needs no system font and costs microseconds. */
export class TrueTypeFont {
  readonly unitsPerEm: number;
  private readonly tables: Record<string, number> = {};
  private readonly glyphs = new Map<number, Glyph>();
  private unicodeMap = 0;
  private cursor = 0;

  constructor(private readonly data: Buffer) {
    for (let i = 0; i < data.readUInt16BE(4); i++) {
      const entry = 12 + i * 16;
      this.tables[data.toString('latin1', entry, entry + 4)] = data.readUInt32BE(entry + 8);
    }
    const { cmap, head } = this.tables;
    for (let i = 0; i < data.readUInt16BE(cmap + 2); i++) {
      const subtable = cmap + data.readUInt32BE(cmap + 8 + i * 8);
      // Format 12 holds all of Unicode.
      if (data.readUInt16BE(subtable) === 12) this.unicodeMap = subtable;
    }
    this.unitsPerEm = data.readUInt16BE(head + 18);
  }

  glyph(character: string): Glyph {
    const code = character.codePointAt(0) ?? 0;
    let glyph = this.glyphs.get(code);
    if (!glyph) {
      const id = this.glyphId(code);
      if (id === 0) throw new Error(`The font has no glyph for "${character}"`);
      // Glyphs past the last full metric share its advance: with 3 metrics, id 7 reads the one at
      // index 2.
      const metric = Math.min(id, this.data.readUInt16BE(this.tables.hhea + 34) - 1);
      glyph = { contours: this.contours(id), advance: this.data.readUInt16BE(this.tables.hmtx + metric * 4) };
      this.glyphs.set(code, glyph);
    }
    return glyph;
  }

  /**
   * Binary search over groups sorted by code. A group starting at code 65 with glyph 36 maps 67 to
   * 38; 0 means that no group holds the code.
   */
  private glyphId(code: number): number {
    let low = 0;
    let high = this.data.readUInt32BE(this.unicodeMap + 12) - 1;
    while (low <= high) {
      const middle = (low + high) >> 1;
      const group = this.unicodeMap + 16 + middle * 12;
      const first = this.data.readUInt32BE(group);
      if (code < first) high = middle - 1;
      else if (code > this.data.readUInt32BE(group + 4)) low = middle + 1;
      else return this.data.readUInt32BE(group + 8) + code - first;
    }
    return 0;
  }

  private contours(id: number): Contour[] {
    const { loca, glyf, head } = this.tables;
    const hasLongOffsets = this.data.readUInt16BE(head + 50);
    // Short offsets are stored halved, hence the doubling.
    const offset = (index: number) =>
      hasLongOffsets ? this.data.readUInt32BE(loca + index * 4) : this.data.readUInt16BE(loca + index * 2) * 2;
    // Equal offsets mean a glyph without outline, such as a space; there is no header to read.
    if (offset(id) === offset(id + 1)) return [];
    const count = this.data.readInt16BE(glyf + offset(id));
    this.cursor = glyf + offset(id) + 10;
    return count < 0 ? this.compositeContours() : this.simpleContours(count);
  }

  private simpleContours(count: number): Contour[] {
    const ends = Array.from({ length: count }, () => this.short());
    const instructionBytes = this.short();
    this.cursor += instructionBytes;
    const flags: number[] = [];
    while (flags.length <= ends[count - 1]) {
      const flag = this.byte();
      // A set bit 8 means that the next byte tells how many more points share this flag.
      const repeats = flag & 8 ? this.byte() : 0;
      for (let i = 0; i <= repeats; i++) flags.push(flag);
    }
    // Coordinates are stored as steps from the previous point. A step is a signed byte, a short,
    // or absent when the value stays the same. All x steps precede the y steps, so xs must be read
    // first.
    const axis = (isByte: number, isSameOrPositive: number) => {
      let value = 0;
      return flags.map((flag) => {
        if (flag & isByte) value += flag & isSameOrPositive ? this.byte() : -this.byte();
        else if (!(flag & isSameOrPositive)) value += this.short();
        return value;
      });
    };
    const xs = axis(2, 16);
    const ys = axis(4, 32);
    const points = flags.map((flag, i): ContourPoint => [xs[i], ys[i], (flag & 1) === 1]);
    return ends.map((end, i) => points.slice(i ? ends[i - 1] + 1 : 0, end + 1));
  }

  private compositeContours(): Contour[] {
    const contours: Contour[] = [];
    let flag: number;
    do {
      flag = this.short();
      const part = this.short() & 0xffff;
      // The shifts restore the sign of a byte: 0xFE becomes -2.
      const [dx, dy] = [0, 1].map(() => (flag & 1 ? this.short() : (this.byte() << 24) >> 24));
      const [a, b, c, d] = this.matrix(flag);
      // Reading the part moves the shared cursor, so the place of the next component is saved here
      // and restored afterwards.
      const next = this.cursor;
      for (const contour of this.contours(part))
        contours.push(contour.map(([x, y, onCurve]) => [x * a + y * c + dx, x * b + y * d + dy, onCurve]));
      this.cursor = next;
    } while (flag & 32);
    return contours;
  }

  /**
   * Must run right after the offsets are read, as the scale follows them. Values are fixed-point
   * with 16384 as 1, so 8192 gives 0.5; without a scale flag nothing is read.
   */
  private matrix(flag: number): number[] {
    const fixed = () => this.short() / 16384;
    if (flag & 8) {
      const scale = fixed();
      return [scale, 0, 0, scale];
    }
    if (flag & 64) return [fixed(), 0, 0, fixed()];
    return flag & 128 ? [fixed(), fixed(), fixed(), fixed()] : [1, 0, 0, 1];
  }

  private byte(): number {
    return this.data[this.cursor++];
  }

  private short(): number {
    this.cursor += 2;
    return this.data.readInt16BE(this.cursor - 2);
  }
}
