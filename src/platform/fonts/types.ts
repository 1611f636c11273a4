/** The font files in the best format for each platform; smaller ones for the web. */
interface FontFiles {
  plain: number;
  bold: number;
  extraBold: number;
  icons: number;
}

export interface FontToLoad {
  /** The name that styles use. */
  family: string;
  file: number;
  /** The style of a system font that can replace it. Icons have no substitute. */
  substitute?: 'plain' | 'bold';
  /** Rarely used, so browsers only load it when a text needs it. */
  isRare?: boolean;
}

export interface Fonts {
  readonly files: FontFiles;
  /** Resolves when text can be drawn with these fonts. */
  load(list: readonly FontToLoad[]): Promise<void>;
}
