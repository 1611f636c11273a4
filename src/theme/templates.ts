import { type ThemeId } from './types';
import { useTheme } from './theme';

/** A component's templates by theme id; all other themes use `base`. */
export type TemplateMap<Template> = { base: Template } & Partial<Record<ThemeId, Template>>;

/** The same for components with several shapes; unknown shapes use `default`, if there is one. */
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
