/**
 * Separates the ways in which loading weather can fail, so that a caller can tell them apart by
 * class or by `name`. Each error keeps the time of its creation. Three of them also carry what
 * failed: the request, the XML text or the data.
 */
export interface RequestInterface {
  method: string;
  headers: Record<string, string>;
}

/** The service has answered, but without usable data. */
export class WeatherError extends Error {
  override readonly name = 'WeatherError';
  readonly date = new Date();
}

export class WeatherNetworkError extends Error {
  override readonly name = 'WeatherNetworkError';
  readonly date = new Date();

  constructor(
    message: string,
    readonly url: string,
    readonly config: RequestInterface,
  ) {
    super(message);
  }
}

export class WeatherXMLParsingError extends Error {
  override readonly name = 'WeatherXMLParsingError';
  readonly date = new Date();

  constructor(
    message: string,
    readonly xml: string,
  ) {
    super(message);
  }
}

export class WeatherDataProcessingError extends Error {
  override readonly name = 'WeatherDataProcessingError';
  readonly date = new Date();

  constructor(
    message: string,
    readonly data: unknown,
  ) {
    super(message);
  }
}
