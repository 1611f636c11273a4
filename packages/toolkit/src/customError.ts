import { type ErrorLevel } from './crashReport';
import { mergeDeep, mergeExtras, withDefaults } from './merge';

export type UserMessage = { title: string; message: string };

type Skip = {
  /** True: no alert. */
  alert?: boolean;
  /** True: no report. */
  capture?: boolean;
  /** False: the user message shows as a snackbar. */
  snackBar?: boolean;
};

export type ErrorOptions = {
  message?: string;
  /** The place of the error: file and function, joined by a colon. */
  topic?: string;
  level?: ErrorLevel;
  tags?: Record<string, string>;
  extra?: Record<string, unknown>;
  userMessage?: Partial<UserMessage>;
  skip?: Skip;
};

type Fields = {
  topic?: string;
  tags: Record<string, string>;
  level: ErrorLevel;
  extra: Record<string, unknown>;
  extraStack: Record<string, unknown>[];
  userMessage: UserMessage;
  skip: Skip;
};

export const GENERIC_TITLE = 'Fehler';
export const GENERIC_MESSAGE = 'Es ist leider ein generischer Fehler aufgetreten.';

const defaultFields = (): Fields => ({
  topic: undefined,
  tags: {},
  level: 'info',
  extra: {},
  extraStack: [],
  userMessage: { title: GENERIC_TITLE, message: GENERIC_MESSAGE },
  skip: { alert: true, capture: false },
});

const inheritedFields = (cause: unknown): Fields => {
  const defaults = defaultFields();
  if (!(cause instanceof CustomError)) return defaults;
  return {
    topic: cause.topic,
    tags: { ...cause.tags },
    level: cause.level || 'info',
    extra: cause.extra ?? {},
    extraStack: mergeExtras(cause.extraStack, cause.extra),
    userMessage: withDefaults(defaults.userMessage, cause.userMessage),
    skip: withDefaults(defaults.skip, cause.skip),
  };
};

const messageOf = (cause: unknown, options?: ErrorOptions): string | undefined => {
  if (typeof cause !== 'string' && !(cause instanceof Error)) return undefined;
  return options?.message || (typeof cause === 'string' ? cause : cause.message);
};

/**
 * The error type of the whole app. Wrapping a `CustomError` keeps the fields of the lower layers.
 * If the cause is neither a text nor an error, only the message is set, so all fields are optional.
 */
export class CustomError extends Error {
  topic?: string;
  tags?: Record<string, string>;
  level?: ErrorLevel;
  extra?: Record<string, unknown>;
  /** The `extra` of every wrapped cause, innermost first. */
  extraStack?: Record<string, unknown>[];
  userMessage?: UserMessage;
  skip?: Skip;

  constructor(cause: unknown, options?: ErrorOptions) {
    const message = messageOf(cause, options);
    super(message ?? 'args parameter of CustomError is unknown');
    this.name = 'CustomError';
    if (message === undefined) return;

    const inherited = inheritedFields(cause);
    const fields = options ? (mergeDeep(inherited, options) as Fields) : inherited;
    this.topic = fields.topic;
    this.tags = fields.tags;
    this.level = fields.level;
    this.extra = fields.extra;
    this.extraStack = mergeExtras(inherited.extraStack, options?.extra);
    this.userMessage = fields.userMessage;
    this.skip = fields.skip;
    // Reports must show where the error happened, not where it was wrapped.
    if (cause instanceof Error && cause.stack) this.stack = cause.stack;
  }
}
