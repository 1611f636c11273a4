import { type ThemeId } from './types';
import { useTheme } from './theme';

/** The presentational halves of a component, by theme id; `base` serves all others. */
export type TemplateMap<Template> = { base: Template } & Partial<Record<ThemeId, Template>>;

/** The same for components of several shapes; `default`, if given, serves unknown shapes. */
export type ShapedTemplateMap<Template> = Partial<Record<string, TemplateMap<Template>>>;

export const getTemplate = <Template>(
  templates: TemplateMap<Template>,
  themeId: ThemeId = 'base',
): Template => templates[themeId] ?? templates.base;

export const useTemplate = <Template>(templates: TemplateMap<Template>): Template =>
  getTemplate(templates, useTheme().id);

export const getShapedTemplate = <Template>(
  templates: ShapedTemplateMap<Template>,
  shape: string,
  themeId?: ThemeId,
): Template | undefined => {
  const shaped = templates[shape] ?? templates.default;
  return shaped && getTemplate(shaped, themeId);
};

export const useShapedTemplate = <Template>(
  templates: ShapedTemplateMap<Template>,
  shape: string,
): Template | undefined => getShapedTemplate(templates, shape, useTheme().id);
