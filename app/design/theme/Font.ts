/** The sizes and line heights of one kind of text, by level. 500 is the default. */
export class Font<Level extends number = never> {
  private readonly sizes: Partial<Record<number, number>>;
  private readonly lineHeights: Partial<Record<number, number>>;

  constructor(
    size: number,
    lineHeight: number,
    sizes?: Record<Level, number>,
    lineHeights?: Record<Level, number>,
  ) {
    this.sizes = { 500: size, ...sizes };
    this.lineHeights = { 500: lineHeight, ...lineHeights };
  }

  size(level?: Level | 500): number;
  size(level: number): number | undefined;
  size(level = 500): number | undefined {
    return this.sizes[level];
  }

  lineHeight(level?: Level | 500): number;
  lineHeight(level: number): number | undefined;
  lineHeight(level = 500): number | undefined {
    return this.lineHeights[level];
  }
}
