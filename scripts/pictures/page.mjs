/*
 * Starts one Chromium browser and returns functions that share a single page in it. Drawing and
 * measuring replace the page's content, so callers must await each call before the next. Callers
 * also have to close the browser when they finish.
 */
import { chromium } from '@playwright/test';
import { findChromium } from '../lib/chromium.mjs';

/** Opens a browser page that converts vector drawings to pictures. */
export const openPage = async () => {
  const executablePath = await findChromium();
  const browser = await chromium.launch({ executablePath, args: ['--no-sandbox'] });
  const page = await browser.newPage();
  return {
    draw: async (svg, width, height) => {
      await page.setViewportSize({ width, height });
      // Fills the viewport's width from the corner; the screenshot contains just the viewport.
      await page.setContent(`<style>body{margin:0}svg{display:block;width:100vw}</style>${svg}`);
      return page.screenshot({ omitBackground: true });
    },
    /** Creates much smaller files, for pictures with soft colour gradients. */
    compress: async (svg, width, height, type = 'image/webp') => {
      // The callback runs in the browser and can't see outer variables, so values go in as one
      // argument and the bytes return as a plain array.
      const bytes = await page.evaluate(
        async ([text, format, ...size]) => {
          const image = new Image();
          // Encoding is necessary because the "#" of a colour would end the data URL.
          image.src = `data:image/svg+xml,${encodeURIComponent(text)}`;
          await image.decode();
          const canvas = new OffscreenCanvas(...size);
          // Draws at the image's own size, so the SVG's width and height must match the canvas.
          canvas.getContext('2d').drawImage(image, 0, 0);
          const blob = await canvas.convertToBlob({ type: format, quality: 0.62 });
          return Array.from(new Uint8Array(await blob.arrayBuffer()));
        },
        [svg, type, width, height],
      );
      return Buffer.from(bytes);
    },
    /** The bounds of a drawing: left, top, right, bottom. */
    measure: async (content) => {
      await page.setContent(`<svg xmlns="http://www.w3.org/2000/svg"><g>${content}</g></svg>`);
      // The locator must match exactly one group, so `content` can't contain its own. The box
      // ignores stroke widths.
      return page.locator('g').evaluate((group) => {
        const { x, y, width, height } = group.getBBox();
        return [x, y, x + width, y + height];
      });
    },
    close: () => browser.close(),
  };
};
