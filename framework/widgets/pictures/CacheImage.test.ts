import { expect, test } from 'vitest';
import { beginVisit } from '../../runtime/visit';
import { withValues } from '../../runtime/withValues';
import { CacheImage } from './CacheImage';

test('a picture that failed is tried again when the page is seen anew', async () => {
  const picture = withValues(new CacheImage(), { src: 'data:image/png;base64,broken', eager: true });
  document.body.append(picture);
  const address = () => picture.renderRoot.querySelector('img')!.getAttribute('src');
  await expect.poll(() => address()).toBeNull();
  beginVisit();
  await picture.updateComplete;
  expect(address()).toBe(picture.src);
});
