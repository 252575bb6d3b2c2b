import { afterEach, expect, test } from 'vitest';
import { PictureText } from './PictureText';

afterEach(() => document.body.replaceChildren());

const photo = (localPath: string, name: string) => ({
  localPath,
  objectName: name,
  address: `https://photos.example/${name}`,
});

function write(markup: string): PictureText {
  const text = new PictureText();
  text.innerHTML = markup;
  document.body.append(text);
  return text;
}

test('pictures stand where the user wrote last, in their order, and lead to the storage', () => {
  const text = write('杯子很好<div>会回购</div>');
  getSelection()!.collapse(text.firstChild, 2);
  text.insertPhotos([photo('file:///a&b/1.jpg', '1.jpg'), photo('file:///a&b/2.jpg', '2.jpg')]);
  text.insertPhotos([photo('file:///3.jpg', '3.jpg')]);
  const pictures = [1, 2, 3].map((name) => `<img src="https://photos.example/${name}.jpg" alt="">`).join('');
  expect(text.markup).toBe(`杯子${pictures}很好<div>会回购</div>`);
});

test('pictures come to the end when nobody has written yet', () => {
  const text = write('');
  getSelection()!.removeAllRanges();
  text.insertPhotos([photo('file:///1.jpg', '1.jpg')]);
  expect(text.markup).toBe('<img src="https://photos.example/1.jpg" alt="">');
  expect(text.isEmpty).toBe(false);
});

test.each([
  [' 他说"好"，1 &lt; 2 ', '他说"好"，1 &lt; 2'],
  ['好<img src="file:///lost.jpg">的', '好的'],
  ['<img src="https://a.example/1.jpg">', '<img src="https://a.example/1.jpg">'],
])('%s is published as %s', (written, published) => {
  expect(write(written).markup).toBe(published);
});

test('what is copied elsewhere comes in as text', () => {
  const text = write('好');
  text.focus();
  getSelection()!.selectAllChildren(text);
  const clipboardData = new DataTransfer();
  clipboardData.setData('text/html', '<b onclick="alert(1)">a</b>');
  clipboardData.setData('text/plain', '<b>a</b>');
  text.dispatchEvent(new ClipboardEvent('paste', { clipboardData, cancelable: true }));
  expect(text.markup).toBe('&lt;b&gt;a&lt;/b&gt;');
});
