/** A file that is uploaded as one part of a multipart form. */
export type FileUpload = {
  url: string;
  /** "file:///…" */
  path: string;
  /** The name of the file's field in the form. */
  field: string;
  mimeType?: string;
  /** The form's text fields; they are sent before the file. */
  fields: Readonly<Record<string, string>>;
  headers?: Readonly<Record<string, string>>;
  /** Milliseconds; there is no time limit without it. */
  timeout?: number;
  /** Cancels the upload, which then rejects. */
  signal?: AbortSignal;
  onProgress?: (written: number, total: number) => void;
};

/** Any answer, including error statuses; the upload rejects only if there is no answer. */
export type FileUploadAnswer = { status: number; body: string };

export type UploadFile = (upload: FileUpload) => Promise<FileUploadAnswer>;

const mimeTypes: Readonly<Record<string, string>> = {
  aac: 'audio/aac',
  aiff: 'audio/aiff',
  au: 'audio/basic',
  avi: 'video/x-msvideo',
  bmp: 'image/bmp',
  flv: 'video/x-flv',
  gif: 'image/gif',
  heic: 'image/heic',
  jpeg: 'image/jpeg',
  jpg: 'image/jpeg',
  m4a: 'audio/mp4',
  mkv: 'video/x-matroska',
  mov: 'video/quicktime',
  movie: 'video/x-sgi-movie',
  mp3: 'audio/mpeg',
  mp4: 'video/mp4',
  mpeg: 'video/mpeg',
  mpg: 'video/mpeg',
  ogg: 'video/ogg',
  pdf: 'application/pdf',
  png: 'image/png',
  wav: 'audio/wav',
  webm: 'video/webm',
  webp: 'image/webp',
  wma: 'audio/x-ms-wma',
  wmv: 'video/x-ms-wmv',
  '3gp': 'video/3gpp',
};

/** The MIME type that belongs to a file name's extension. */
export const getMimeType = (name: string): string | undefined =>
  mimeTypes[/\.([^./]+)$/.exec(name)?.[1]?.toLowerCase() ?? ''];

/** iPhones move the app's folders with each update, so stored paths may point to the old folder. */
const OLD_DOCUMENTS = /^.*\/Containers\/Data\/Application\/[^/]+\/Documents\//;

/**
 * The current path of a stored path or name in the documents folder; undefined if the file is in
 * another folder. `documentsPath` ends in a slash.
 */
export const toDocument = (path: string, documentsPath: string): string | undefined => {
  const folder = documentsPath.replace(/^file:\/\//, '');
  const start = path.indexOf(folder);
  const name = start >= 0 ? path.slice(start + folder.length) : path.replace(OLD_DOCUMENTS, '');
  const isInside = name !== '' && !/^\/|^[a-z][\w+.-]*:|(^|\/)\.\.(\/|$)/i.test(name);
  return isInside ? `${documentsPath}${name}` : undefined;
};
