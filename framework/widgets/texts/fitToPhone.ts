const PIXELS: Record<string, number> = { px: 1, pt: 4 / 3, cm: 37.8 };
const LENGTH = /[\d.]+(px|pt|cm)/g;

/** Of a size that does not depend on the screen; 0 for any other. */
const pixelsOf = (size: string): number =>
  Number.parseFloat(size) * PIXELS[size.replace(/^[\d.]+/, '')]! || 0;

const hasWords = ({ textContent }: Node): boolean => /\S/.test(textContent!);

const isPicture = (node: Node): boolean =>
  node instanceof HTMLElement && (node.localName === 'img' || node.querySelector('img') !== null);

const isStrip = ({ style }: HTMLElement): boolean => /auto|scroll/.test(style.overflowX);

/** Whether it can be pushed aside. */
const isInStrip = ({ parentElement }: Element): boolean =>
  parentElement !== null && (isStrip(parentElement) || isInStrip(parentElement));

/** Whether it has its children side by side, however little room there is. */
function isRow(block: HTMLElement): boolean {
  const { display, flexDirection, flexWrap } = block.style;
  const isFlex = display.endsWith('flex') && !flexDirection.startsWith('column') && flexWrap !== 'wrap';
  return block.localName === 'tr' || (isFlex && !isStrip(block));
}

/** Whatever its author has used, the sizes of an element are in its style. */
function takeAttributes(content: DocumentFragment): void {
  // On a phone cells need their room for words.
  for (const table of content.querySelectorAll('[cellpadding]:not([cellpadding="0"])'))
    table.removeAttribute('cellpadding');
  for (const side of ['width', 'height'] as const) {
    for (const element of content.querySelectorAll<HTMLElement>(`[${side}]`)) {
      element.style[side] ||= element.getAttribute(side)!.replace(/\d$/, '$&px');
      element.removeAttribute(side);
    }
  }
}

/** It keeps its proportions where it has to get narrower, and its place until it is there. */
function fitPicture(image: HTMLImageElement): void {
  const { style } = image;
  const { width, height, minWidth, maxWidth } = style;
  style.minWidth = minWidth && `min(${minWidth}, 100%)`;
  // Without a limit of its own, such as "none", the one of all pictures counts.
  style.maxWidth = '';
  style.maxWidth = `min(${maxWidth}, 100%)`;
  // Paragraphs are indented, also those that are only a picture.
  const line = image.closest<HTMLElement>('[style*=text-indent]');
  if (line && !hasWords(line)) line.style.textIndent = '0';
  // Words that flow around it need as much room as it does.
  const { parentElement: text } = image;
  const isAside = /left|right/.test(style.float || image.align);
  if (isAside && text && hasWords(text) && text.querySelectorAll('img').length === 1) style.maxWidth = '50%';

  if (!/^\d[^%]*$/.test(height)) return;
  if (pixelsOf(width) && pixelsOf(height)) style.aspectRatio = `${pixelsOf(width)} / ${pixelsOf(height)}`;
  // It is cropped to its place.
  else if (style.objectFit) return;
  if (!/\d/.test(width)) style.maxHeight = height;
  style.height = 'auto';
}

/** In pixels: an icon, a label or a button has room on any phone. */
const SMALL = 100;
const LARGE_TEXT = 32;
const SIZES = [
  'width',
  'minWidth',
  'maxWidth',
  'height',
  'minHeight',
  'lineHeight',
  'flexBasis',
  'marginTop',
  'marginBottom',
  'paddingTop',
  'paddingBottom',
] as const;
const INDENTS = ['marginLeft', 'marginRight', 'paddingLeft', 'paddingRight', 'textIndent'] as const;
const PLACES = [
  'left',
  'right',
  'top',
  'bottom',
  'columnGap',
  'gridTemplateColumns',
  'backgroundSize',
] as const;

/** For which its author has made it, in pixels; 0 when it takes the room that there is. */
function widthOf(block: HTMLElement): number {
  const own = pixelsOf(block.style.width);
  if (own || !isRow(block)) return own;
  const columns = [...block.querySelectorAll<HTMLElement>(':scope > :not(img)')];
  return columns.reduce((sum, { style }) => sum + pixelsOf(style.width), 0);
}

/** What was made for a wider screen gets smaller with all that it holds, but for texts and small things. */
function shrink(block: HTMLElement, room: number): void {
  const width = widthOf(block);
  if (width <= room) return;
  const inVw = (size: string) => `${(pixelsOf(size) * 100 * room) / width / innerWidth}vw`;
  const unlessSmall = (size: string) => (pixelsOf(size) > SMALL ? inVw(size) : size);
  /** Without another size a picture has that of its file. */
  const fitOwnSize = (picture: HTMLImageElement, setWidth: (width: string) => void) =>
    picture.addEventListener('load', () => setWidth(unlessSmall(`${picture.naturalWidth}px`)));
  for (const { style, localName } of [block, ...block.querySelectorAll<HTMLElement>('[style]')]) {
    for (const side of SIZES) style[side] = style[side].replace(LENGTH, unlessSmall);
    for (const side of [...INDENTS, ...PLACES]) style[side] = style[side].replace(LENGTH, inVw);
    const [, background] = /^url\("(.*)"\)$/.exec(style.backgroundImage) ?? [];
    if (background && /^(auto|initial)?$/.test(style.backgroundSize)) {
      const picture = new Image();
      fitOwnSize(picture, (width) => {
        style.backgroundSize = width;
      });
      picture.src = background;
    }
    if (pixelsOf(style.fontSize) > LARGE_TEXT) style.fontSize = `max(24px, ${inVw(style.fontSize)})`;
    // Texts that take more lines make it higher, as they do in a table.
    if (/^(t|img)/.test(localName)) continue;
    style.minHeight ||= style.height;
    style.height = '';
  }
  for (const image of block.querySelectorAll('img')) {
    const { style } = image;
    if (style.width || style.height) continue;
    fitOwnSize(image, (width) => {
      style.width = width;
    });
  }
  block.style.tableLayout = '';
}

/** What is no wider than the phone may still lack room where it stands. */
function fitBlock({ style, localName }: HTMLElement, room: number): void {
  // A signature stands at the right of a page that was 750 pixels wide.
  for (const side of INDENTS)
    if (pixelsOf(style[side]) > room / 2) style[side] = `${pixelsOf(style[side]) / 7.5}%`;
  style.gridTemplateColumns = style.gridTemplateColumns.replace(LENGTH, 'minmax(0, $&)');
  if (localName === 'table') return;
  if (style.width && style.position !== 'absolute') style.maxWidth = '-webkit-fill-available';
  if (style.minWidth) style.minWidth = `min(${style.minWidth}, 100%)`;
}

const grows = ({ style }: HTMLElement): boolean => Number(style.flexGrow) > 0;

/** Beside words a picture keeps its size, up to an equal part of the row. */
function fitBesideWords(column: HTMLElement, columns: HTMLElement[], room: number): void {
  const { style, localName } = column;
  const isBare = localName === 'img';
  const part = `${100 / columns.length}%`;
  if (!isBare && grows(column)) {
    // It takes what the words leave, which may be nothing.
    const { width } = column.querySelector('img')!.style;
    if (!columns.every(grows)) style.minWidth = `min(${width || part}, ${part})`;
    return;
  }
  // A part that its author gave it stays, if it leaves one for the words.
  const shareOf = ({ style: { width } }: HTMLElement) =>
    pixelsOf(width) / room || Number.parseFloat(width) / 100;
  const hasRoom = columns.reduce((sum, each) => sum + shareOf(each), 0) < 1.2;
  const isWide = !isBare && shareOf(column) > 0.75;
  style.flexShrink = isWide && hasRoom ? '1' : '0';
  if (isWide && !hasRoom) style.width = '';
  if (!isBare && style.width) return;
  style.maxWidth = `min(${style.maxWidth || part}, ${part})`;
  if (!/^t[dh]$/.test(localName)) return;
  // Cells have no such limit.
  for (const image of column.querySelectorAll('img')) {
    image.style.maxWidth = `${80 / columns.length}vw`;
    if (image.style.width.endsWith('%')) image.style.width = image.style.maxWidth;
  }
}

/** Longer than a time, a price or a telephone number. */
const hasLongWord = (node: Node): boolean =>
  node.hasChildNodes() ? [...node.childNodes].some(hasLongWord) : /[!-,.-~]{15}/.test(node.textContent!);

/** Side by side, pictures share the room. */
function fitRow(row: HTMLElement, room: number): void {
  const columns = [...row.children] as HTMLElement[];
  const hasWordsBeside = [...row.childNodes].some((node) => hasWords(node) && !isPicture(node));
  // It would leave the words of other cells one letter a line.
  for (const cell of row.localName === 'tr' ? columns.filter(hasLongWord) : [])
    cell.style.overflowWrap = 'anywhere';
  for (const column of columns.filter(isPicture)) {
    if (column.localName === 'img' && !row.style.alignItems) column.style.alignSelf = 'flex-start';
    if (hasWordsBeside) fitBesideWords(column, columns, room);
    else column.style.minWidth = '0';
  }
}

/** Many documents were made for a wider screen: what has no room gets smaller. All else stays as its author made it. */
export function fitToPhone(content: DocumentFragment, room: number): void {
  takeAttributes(content);
  content.querySelectorAll('img').forEach(fitPicture);
  for (const block of content.querySelectorAll<HTMLElement>('tr, [style]:not(img)')) {
    if (isInStrip(block)) continue;
    shrink(block, room);
    fitBlock(block, room);
    if (isRow(block)) fitRow(block, room);
  }
}
