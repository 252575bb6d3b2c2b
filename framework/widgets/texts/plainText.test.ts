import { expect, test } from 'vitest';
import { plainText } from './plainText';

test.each([
  ['<b>赞</b> 价格 < 预期 &amp; 质量好', '赞 价格 < 预期 & 质量好'],
  ['早上灌的水<div>晚上还热</div>很好<br><br>会回购\n\n', '早上灌的水\n晚上还热\n很好\n会回购'],
  ['好<script>hasRun = true</script><style>p {}</style>', '好'],
  ['', ''],
])('%j says %j', (markup, said) => {
  expect(plainText(markup)).toBe(said);
});

test('a comment of nothing but blanks does not hold the page up', () => {
  const start = performance.now();
  expect(plainText(`好${' '.repeat(100_000)}用`)).toHaveLength(100_002);
  expect(performance.now() - start).toBeLessThan(500);
});

test('nothing in the markup runs', async () => {
  plainText('<img src="missing.jpg" onerror="hasRun = true"><svg onload="hasRun = true">');
  await new Promise((done) => setTimeout(done, 50));
  expect(window).not.toHaveProperty('hasRun');
});
