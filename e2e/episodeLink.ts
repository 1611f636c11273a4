import { type Page } from '@playwright/test';
import { episode } from './catalogue';
import { expect } from './fixtures';

/** An editor's text with a link to an episode. */
export const linkingText = `Mehr in <a rel="${episode}">dieser Folge</a>.`;

export const followEpisodeLink = async (page: Page): Promise<void> => {
  await page.getByRole('link', { name: 'dieser Folge' }).click();
  await expect(page).toHaveURL(new RegExp(`/audio/${episode}`));
};
