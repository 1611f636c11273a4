const { readFileSync } = require('node:fs');
const { basename, join } = require('node:path');

const PLACEHOLDER = /(["'`])@@licences@@\1/;

/** Converts short forms and Git addresses from package files to web addresses. */
const toWebAddress = (text) => {
  const [, host = 'github', path] =
    /^(?:(github|gitlab|bitbucket):)?([\w.-]+\/[\w.-]+)$/.exec(text) ?? [];
  if (path) return `https://${host}.${host === 'bitbucket' ? 'org' : 'com'}/${path}`;
  const address = text
    .replace(/^git\+/, '')
    .replace(/^(?:ssh:\/\/)?git@([^:/]+)[:/]/, 'https://$1/')
    .replace(/^(?:git|http):/, 'https:')
    .replace(/\.git(?=$|#|\/)/, '');
  return address.startsWith('https://') ? address : undefined;
};

const getRepository = ({ repository, homepage }) => {
  const address = typeof repository === 'string' ? repository : repository?.url;
  return (address && toWebAddress(address)) ?? homepage;
};

const getLicence = ({ license, licenses }) => {
  const named = license ?? licenses;
  return [named].flat().map((entry) => entry?.type ?? entry)[0] ?? 'UNKNOWN';
};

/** The folder of a module's package; undefined for the app's own modules. */
const getPackageFolder = (path) =>
  /^.*\/node_modules\/(?:@[^/]+\/)?[^/]+/.exec(path.replaceAll('\\', '/'))?.[0];

/** The packages that these modules belong to. */
const listPackages = (paths, parents) => {
  const folders = new Set(paths.map(getPackageFolder).filter(Boolean));
  const entries = [...folders].map((folder) => {
    const file = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));
    const record = { licenses: getLicence(file), repository: getRepository(file), parents };
    return [`${file.name ?? basename(folder)}@${file.version}`, record];
  });
  return Object.fromEntries(entries);
};

const fill = (graph, projectRoot) => {
  for (const [path, module] of graph.dependencies) {
    const isTable = path.replaceAll('\\', '/').endsWith('/src/screens/developer/licences.ts');
    if (!isTable) continue;
    const { name } = JSON.parse(readFileSync(join(projectRoot, 'package.json'), 'utf8'));
    const text = JSON.stringify(JSON.stringify(listPackages([...graph.dependencies.keys()], name)));
    module.output = module.output.map((output) => ({
      ...output,
      data: { ...output.data, code: output.data.code.replace(PLACEHOLDER, () => text) },
    }));
  }
};

/**
 * Fills the app's list of licences when the bundler knows all modules. During development the
 * bundler loads most pages later, so the list is short.
 */
const withLicences = (config) => {
  const serialize = config.serializer.customSerializer;
  const serializeWithLicences = async (entry, modules, graph, options) => {
    fill(graph, config.projectRoot);
    return serialize(entry, modules, graph, options);
  };
  // Expo's tools recognise their own serializer by its properties.
  config.serializer.customSerializer = Object.assign(serializeWithLicences, serialize);
};

module.exports = { withLicences, listPackages, toWebAddress };
