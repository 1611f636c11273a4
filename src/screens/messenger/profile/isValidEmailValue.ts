const RUN = String.raw`[^<>()[\]\\.,;:\s"@]+`;
const LOCAL_PART = String.raw`(?:${RUN}(?:\.${RUN})*|".+")`;
const NUMBERS = String.raw`\[\d{1,3}(?:\.\d{1,3}){3}\]`;
const NAMES = String.raw`(?:[a-zA-Z\d-]+\.)+[a-zA-Z]{2,}`;

const ADDRESS = new RegExp(`^${LOCAL_PART}@(?:${NUMBERS}|${NAMES})$`);

/** Whether the whole text is an e-mail address. */
export const isValidEmailValue = (text: string): boolean => ADDRESS.test(text);
