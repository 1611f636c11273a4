/**
 * A browser opens a dropped file or link, and many do so in place of the app: the radio would stop,
 * and a recording be lost. Texts and links can still be dropped into a field.
 */
const refuse = (event: DragEvent): void => {
  const { target, dataTransfer } = event;
  const isField = target instanceof Element && target.matches(':read-write');
  if (isField && !dataTransfer?.types.includes('Files')) return;
  event.preventDefault();
  if (dataTransfer) dataTransfer.dropEffect = 'none';
};

export const refuseDrops = (): void => {
  document.addEventListener('dragover', refuse);
  document.addEventListener('drop', refuse);
};
