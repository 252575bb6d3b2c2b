import DOMPurify from 'dompurify';
import { webAddress } from '../../runtime/places/webAddress';

/** Text and pictures that lead nowhere. */
const UNLINKED_TAGS =
  'b blockquote br center dd div dl dt em figcaption figure font h1 h2 h3 h4 h5 h6 hr i img li ol p pre s ' +
  'section small span strong sub sup table tbody td tfoot th thead tr u ul';
const TAGS = `a ${UNLINKED_TAGS}`;
const ATTRIBUTES =
  'align alt bgcolor border cellpadding cellspacing color colspan height href rowspan size src style title valign width';

/** Markup from outside without anything that could run, send or lead elsewhere than to the web. */
export function sanitizeMarkup(markup: string, page: string, unlinked = false): DocumentFragment {
  const content = DOMPurify.sanitize(markup, {
    ALLOWED_TAGS: (unlinked ? UNLINKED_TAGS : TAGS).split(' '),
    ALLOWED_ATTR: ATTRIBUTES.split(' '),
    ALLOW_ARIA_ATTR: false,
    ALLOW_DATA_ATTR: false,
    RETURN_DOM_FRAGMENT: true,
  })!;
  // A screen reader would spell the address of a picture that has no words.
  for (const image of content.querySelectorAll('img:not([alt])')) image.setAttribute('alt', '');
  for (const name of ['src', 'href']) {
    for (const element of content.querySelectorAll(`[${name}]`)) {
      const address = webAddress(element.getAttribute(name)!, page);
      if (address) element.setAttribute(name, address);
      else element.removeAttribute(name);
    }
  }
  return content;
}
