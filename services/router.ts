import type { Route } from './http';

interface Match {
  route: Route;
  params: Record<string, string>;
}

interface Compiled {
  route: Route;
  segments: string[];
}

/** Names like "constructor", which a lookup in any plain object would find. */
const isInherited = (part: string): boolean => decodeURIComponent(part) in Object.prototype;

/** Ignores double slashes, because some configured addresses already end in a slash. */
const split = (path: string): string[] => path.split('/').filter(Boolean);

const matchSegments = (pattern: string[], path: string[]): Record<string, string> | null => {
  const params: Record<string, string> = {};
  for (const [index, part] of pattern.entries()) {
    if (part === '*') {
      params['*'] = path.slice(index).map(decodeURIComponent).join('/');
      return params;
    }
    const value = path[index];
    if (value === undefined) return null;
    if (part.startsWith(':')) params[part.slice(1)] = decodeURIComponent(value);
    else if (part !== value) return null;
  }
  return pattern.length === path.length ? params : null;
};

export const createRouter = (routes: readonly Route[]) => {
  const byStart = new Map<string, Compiled[]>();
  for (const route of routes) {
    const segments = split(route.path);
    const start = segments[0] ?? '';
    byStart.set(start, [...(byStart.get(start) ?? []), { route, segments }]);
  }
  return {
    /** Whether the path belongs to the services; all other paths belong to the web app. */
    owns: (path: string): boolean => byStart.has(split(path)[0] ?? ''),
    /** Throws a `URIError` if the path can't be decoded. */
    find: (method: string, path: string): Match | null => {
      const wanted = split(path);
      if (wanted.some(isInherited)) return null;
      const candidates = byStart.get(wanted[0] ?? '') ?? [];
      for (const { route, segments } of candidates) {
        const isMethod = route.method === method || (method === 'HEAD' && route.method === 'GET');
        const params = isMethod ? matchSegments(segments, wanted) : null;
        if (params) return { route, params };
      }
      return null;
    },
  };
};
