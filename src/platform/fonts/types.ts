/** The font files in the format that fits the target: small ones for the web. */
export interface FontFiles {
  plain: number;
  bold: number;
  extraBold: number;
  icons: number;
}

export interface FontToLoad {
  /** The name that styles use. */
  family: string;
  file: number;
  /** Letters can be read in another face meanwhile; pictograms can't. */
  hasSubstitute: boolean;
  /** Few texts use it: a browser fetches it with the first one that does. */
  isRare?: boolean;
}

export interface Fonts {
  readonly files: FontFiles;
  /** Resolves when text can be drawn with these fonts. */
  load(list: readonly FontToLoad[]): Promise<void>;
}
