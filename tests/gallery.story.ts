import { readdirSync, readFileSync } from 'node:fs';
import { drag } from './drag';
import { expect, test } from './story';

/** Subjects whose widgets several apps share. The others draw whole pages. */
const domains = readdirSync('domain')
  .filter((subject) => subject !== 'account' && subject !== 'bus')
  .map((subject) => `domain/${subject}`);

const tags = ['framework/widgets', ...domains].flatMap((folder) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    // Starters have whole pages for their views.
    .filter((file) => file.endsWith('.ts') && !/start|Page\.ts|CheckoutView/.test(file))
    .flatMap((file) => /@customElement\('(.*)'\)/.exec(readFileSync(`${folder}/${file}`, 'utf8'))?.[1] ?? []),
);

test.beforeEach(({ phone, page }) => page.goto(`${phone.desk.url}/gallery/`));

test('the gallery shows every widget', async ({ page }) => {
  for (const tag of tags) await expect(page.locator(tag).first(), tag).toBeAttached();
});

test('what only a tap needs comes after the gallery', async ({ page }) => {
  const later = page.waitForResponse(/main\.\w+\.js/);
  await page.reload();
  expect((await later).ok()).toBe(true);
});

test('a finger slides one row open at a time, and from every row the page scrolls both ways', async ({
  page,
}) => {
  const row = page.locator('x-slide-bar').first();
  const button = row.getByRole('button');
  await row.scrollIntoViewIfNeeded();
  await drag(page, row, -120, 0);
  await expect(button).toBeInViewport({ ratio: 1 });
  await drag(page, page.locator('x-slide-bar').last(), -120, 0);
  await expect(button).not.toBeInViewport();

  const scrolled = () => page.evaluate(() => scrollY);
  const start = await scrolled();
  await drag(page, row, 0, -150);
  await expect.poll(scrolled).toBeGreaterThan(start + 100);
  const below = await scrolled();
  await drag(page, row, 0, 150);
  await expect.poll(scrolled).toBeLessThan(below - 100);
});

test('a finger turns a carousel, and scrolls the page from it', async ({ page }) => {
  const carousel = page.locator('z-slider[indicator=number]').first();
  await carousel.scrollIntoViewIfNeeded();
  await drag(page, carousel, -300, 0);
  await expect(carousel.getByRole('group')).toHaveAccessibleName('商品图片 2/3');
  const before = await page.evaluate(() => scrollY);
  await drag(page, carousel, 0, -150);
  await expect.poll(() => page.evaluate(() => scrollY)).toBeGreaterThan(before + 100);
  await expect(carousel.getByRole('group')).toHaveAccessibleName('商品图片 2/3');
});
