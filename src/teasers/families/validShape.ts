import { type CDSDocument } from '@/api/model';

/** The shape of a legacy card: the requested one if its family has it, otherwise the first one. */
export const getValidTeaserShape = <Shape extends string>({
  item,
  templates,
  forcedShape,
}: {
  item: CDSDocument;
  templates: Partial<Record<Shape, unknown>>;
  forcedShape?: string;
}): Shape | undefined => {
  const wanted = forcedShape || item.teaserFormat?.teaserShape || 'default';
  const shapes = Object.keys(templates) as Shape[];
  return shapes.find((shape) => shape === wanted) ?? shapes[0];
};
