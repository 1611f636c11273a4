type Size = { width: number; height: number };
type Area = Size & { left: number; top: number };

/** Draws an area of the picture in another size, and releases the picture. */
export const toJpeg = (
  picture: ImageBitmap,
  { left, top, ...area }: Area,
  { width, height }: Size,
  quality: number,
): Promise<Blob | null> => {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const context = canvas.getContext('2d');
  if (context) {
    // The format has no transparency, so transparent areas would become black.
    context.fillStyle = 'white';
    context.fillRect(0, 0, width, height);
    context.drawImage(picture, left, top, area.width, area.height, 0, 0, width, height);
  }
  picture.close();
  return new Promise((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality));
};
