import type { Contract } from './device/expoModules';

/** What the build knows about the app and the phones' native code. */
interface Facts {
  /** The app's configuration, as text. */
  config: string;
  modules: Contract;
  /** React Native's switches. */
  flags: Record<string, unknown>;
}

interface Metadata {
  fileMetadata: Record<string, { bundle: string }>;
}

/** The address of the services in a build that names none. */
const USUAL_SERVICES = 'http://localhost:8080';

const ask = async <Answer>(path: string): Promise<Answer> => {
  const answer = await fetch(path);
  if (!answer.ok) throw new Error(`${path} isn’t built`);
  return answer.json() as Promise<Answer>;
};

/** Loads the app's code for one kind of phone. Its services are where this page comes from. */
export const loadApp = async (os: string): Promise<Facts & { code: string }> => {
  const [facts, { fileMetadata }] = await Promise.all([
    ask<Facts>('/facts.json'),
    ask<Metadata>(`/${os}/metadata.json`),
  ]);
  const answer = await fetch(`/${os}/${fileMetadata[os]?.bundle}`);
  const code = await answer.text();
  return { ...facts, code: code.replaceAll(USUAL_SERVICES, location.origin) };
};
