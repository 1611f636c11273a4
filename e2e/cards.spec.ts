/*
 * Checks how cards look and react to a mouse, partly in the gallery page, which shows the layouts
 * side by side, and partly in the app itself. The gallery tests work with geometry: they read
 * boxes in the page and compare edges, centres or the element hit at a point. The tests in the app
 * press a card or its button and then look at what did or didn't open.
 */
import { type Page } from '@playwright/test';
import { getCardsAddress } from './catalogue';
import { expect, openApp, settledBox, test } from './fixtures';
import { inApp } from './inApp';

/** Finds cards where a press hits something other than the card or its buttons. */
const findDeadCards = (page: Page, layout: string) =>
  page.getByTestId(`layout-${layout}`).evaluate((section) => {
    // Makes a grid of 16 × 16, so 256 points are tried for each card.
    const STEPS = 16;
    // Among the cards of all layouts, the browser takes fifty times as long to find what is hit.
    for (const other of document.querySelectorAll<HTMLElement>('[data-testid^="layout-"]')) {
      // Each call sets the display of all layouts anew, so the one hidden by the previous call
      // comes back when its turn arrives.
      other.style.display = other === section ? '' : 'none';
    }
    const isDead = (area: Element): boolean => {
      const card = area.parentElement;
      // Points outside the window hit nothing, so the card has to be scrolled into view before it
      // is measured.
      area.scrollIntoView({ block: 'center' });
      const { left, top, width, height } = area.getBoundingClientRect();
      // Takes the centre of each cell. Index 17 is column 1 in row 1, and in an area 160 wide that
      // is 160 * 1.5 / 16 = 15 pixels from the left.
      const points = Array.from({ length: STEPS ** 2 }, (_, index) => [
        left + (width * ((index % STEPS) + 0.5)) / STEPS,
        top + (height * (Math.floor(index / STEPS) + 0.5)) / STEPS,
      ]);
      return points.some(([x = 0, y = 0]) => {
        const hit = document.elementFromPoint(x, y);
        // This point belongs to another card, or is outside the window.
        if (!hit || !card?.contains(hit)) return false;
        // A point is dead if it hits the card but has no link or button around it, or only one
        // that encloses the card from outside.
        const control = hit.closest('[role=link], [role=button]');
        return !control || !card.contains(control);
      });
    };
    // Keeps only controls that come first in their parent, which are the areas that cover a card.
    // Buttons further inside aren't tested on their own.
    return [...section.querySelectorAll('[role=link], [role=button]')]
      .filter((control) => control.parentElement?.firstElementChild === control)
      .filter(isDead)
      .map((control) => control.getAttribute('aria-label'));
  });

test('every point of every card reaches the card or one of its buttons', async ({ page }) => {
  await page.goto('/__gallery?teasers=1&size=XL');
  const sections = page.getByTestId(/^layout-/);
  // Waits for the full number, because all() below takes the sections that exist at that moment
  // and doesn't wait.
  await expect(sections).toHaveCount(8);
  await expect(page.getByRole('link').first()).toBeVisible();
  for (const section of await sections.all()) {
    const layout = ((await section.getAttribute('data-testid')) ?? '').replace('layout-', '');
    expect(await findDeadCards(page, layout), layout).toEqual([]);
  }
});

test('a long call to action ends before its card does', async ({ page }) => {
  await page.goto('/__gallery?teasers=1');
  for (const layout of ['minihighlight', 'teasernormal']) {
    const section = page.getByTestId(`layout-${layout}`);
    const card = await section.getByRole('link', { name: /So hat das Land/ }).boundingBox();
    // The round icon comes last.
    const icon = section.getByRole('button', { name: /^Zur Tabelle/ }).locator('> :last-child');
    // The right edges are compared: an icon at 250 that is 40 wide ends at 290, and the card must
    // not end before that.
    const { x, width } = (await icon.boundingBox())!;
    expect(x + width, layout).toBeLessThanOrEqual(card!.x + card!.width);
  }
});

test('the round buttons of audios, videos, links and stories are in line', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await page.goto('/__gallery?teasers=1&size=XL');
  const section = page.getByTestId('layout-teasernormal');
  const story = section.getByText('Story ansehen').locator('..');
  await expect(story).toHaveCount(1);
  const buttons = section
    .getByRole('button', { name: /^(Abspielen|Video abspielen|Mehr erfahren)$/ })
    .or(story);
  await expect(buttons.first()).toBeVisible();
  // Measures from the card's lower right corner to the centre of the circle, so cards in different
  // places can be compared. With the card's right edge at 300 and a circle at 250 that is 40 wide,
  // the distance is 300 - 250 - 20 = 30.
  const places = await buttons.evaluateAll((found) =>
    found.map((button) => {
      const card = button.closest('[data-card]')!.getBoundingClientRect();
      const { x, y, width, height } = button.lastElementChild!.getBoundingClientRect();
      // A story's circle doesn't grow with the text, so their centres count.
      return [card.right - x - width / 2, card.bottom - y - height / 2].map(Math.round).join();
    }),
  );
  // A single button would always be in line with itself, so there have to be several.
  expect(places.length).toBeGreaterThan(5);
  // The pairs were joined to strings because a set compares arrays by identity and would count
  // each one separately.
  expect(new Set(places).size).toBe(1);
});

test('with a mouse over it, a card dims as a whole, and its button alone', async ({ page }) => {
  await page.goto('/__gallery?teasers=1');
  const card = page.getByTestId('layout-teasernormal').getByRole('link').first();
  // The link and the content it covers are siblings, so the content is the element right after the
  // link.
  const content = card.locator('+ *');
  // The corner is chosen to keep the pointer off the buttons, which dim by themselves.
  await card.hover({ position: { x: 5, y: 5 } });
  await expect(content).toHaveCSS('filter', 'opacity(0.85)');
  const button = content.getByRole('button').first();
  await button.hover();
  await expect(button).toHaveCSS('filter', 'opacity(0.85)');
  // If the card stayed dimmed as well, both filters would apply to the button: 0.85 * 0.85 is
  // about 0.72.
  await expect(content).toHaveCSS('filter', 'none');
});

test('a mouse also presses a card’s narrow button a little beside it', async ({ page }) => {
  await openApp(page, '/home/alle-sendungen');
  const { x, y, height } = await settledBox(
    page.getByRole('button', { name: 'Podcast abonnieren' }).first(),
  );
  // Two pixels to the left of the button's box and halfway down. The unchanged address below shows
  // that the press didn't go to the card instead.
  await page.mouse.click(x - 2, y + height / 2);
  await expect(page.getByRole('button', { name: 'Podcast nicht mehr abonnieren' })).toBeVisible();
  await expect(page).toHaveURL(/alle-sendungen$/);
});

test('with "only on Wi-Fi" a stream’s card says why it stays silent, and opens no player', async ({
  page,
  services,
}) => {
  await openApp(page, getCardsAddress(services));
  await inApp(page, ({ device, engine }) => {
    engine.setSetting('DISABLEWIFIPLAYBACK', true);
    device.connection('cellular');
  });
  await page.getByRole('link', { name: 'Orbela', exact: true }).first().click();
  await expect(page.getByText('Streaming außerhalb des WLAN')).toBeVisible();
  // An inert player is a closed one, so this shows that the press brought up the notice alone.
  await expect(page.getByTestId('maxi-player')).toHaveAttribute('inert');
});

test('a live video among the streams is as small as its neighbours until it is the middle one', async ({
  page,
  services,
}) => {
  await openApp(page, getCardsAddress(services));
  const bubble = page.getByRole('button', { name: /Video, Blick ins Studio$/ }).locator('..');
  // Only the bubble in the middle shows its button.
  await expect(bubble.getByLabel('Video abspielen')).toHaveCSS('visibility', 'hidden');
});
