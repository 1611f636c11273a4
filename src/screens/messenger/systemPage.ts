/** How many of the system's pages the chat has opened itself. */
let openPages = 0;

/**
 * For the system's camera, its pictures and its questions: Android reports that the listener has left
 * the app, although they are still busy with their message.
 */
export const onSystemPage = async <Answer>(ask: () => Promise<Answer>): Promise<Answer> => {
  openPages += 1;
  try {
    return await ask();
  } finally {
    openPages -= 1;
  }
};

export const isOnSystemPage = (): boolean => openPages > 0;
