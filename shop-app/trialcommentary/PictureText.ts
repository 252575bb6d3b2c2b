import { customElement } from 'lit/decorators.js';
import { webAddress } from '../../framework/runtime/places/webAddress';
import type { UploadFileBean } from '../../framework/server/uploadPhotos';

/**
 * A text with pictures in it, to be written here. It has no shadow root and must stand in none: there browsers do not
 * say where the caret is.
 */
@customElement('picture-text')
export class PictureText extends HTMLElement {
  private readonly photos: UploadFileBean[] = [];
  /** Where the user wrote last. */
  private caret?: Range;

  connectedCallback(): void {
    this.contentEditable = 'true';
    this.noteEmpty();
    this.addEventListener('input', this.noteEmpty);
    this.addEventListener('paste', this.pasteText);
    document.addEventListener('selectionchange', this.noteCaret);
  }

  disconnectedCallback(): void {
    document.removeEventListener('selectionchange', this.noteCaret);
  }

  get isEmpty(): boolean {
    return !this.textContent!.trim() && !this.querySelector('img');
  }

  /** For everybody to read: pictures have the addresses where they were uploaded to. */
  get markup(): string {
    // In a document of its own, where no picture is loaded for this.
    const { body } = new DOMParser().parseFromString(this.innerHTML, 'text/html');
    for (const picture of body.querySelectorAll('img')) {
      const source = picture.getAttribute('src') ?? '';
      const photo = this.photos.find(({ localPath }) => source.includes(localPath));
      if (photo) picture.setAttribute('src', photo.address);
      else if (!webAddress(source)) picture.remove();
    }
    return body.innerHTML.trim();
  }

  /** Puts uploaded photos where the user wrote last, as the phone has them: nothing is loaded again. */
  insertPhotos(photos: readonly UploadFileBean[]): void {
    this.photos.push(...photos);
    this.noteCaret();
    const place = this.caret ?? document.createRange();
    if (!this.caret) place.selectNodeContents(this);
    for (const { localPath } of photos) {
      place.collapse(false);
      const picture = document.createElement('img');
      picture.setAttribute('src', localPath);
      picture.alt = '';
      place.insertNode(picture);
    }
    place.collapse(false);
    // Whoever is writing goes on after the pictures.
    if (this.caret) getSelection()?.collapse(place.endContainer, place.endOffset);
    this.noteEmpty();
  }

  private readonly noteCaret = (): void => {
    const selection = getSelection();
    if (selection?.rangeCount && this.contains(selection.anchorNode)) {
      this.caret = selection.getRangeAt(0).cloneRange();
    }
  };

  private readonly noteEmpty = (): void => {
    // An editor that was emptied still holds a line break.
    this.toggleAttribute('empty', !this.textContent && !this.querySelector('img'));
  };

  /** What is copied elsewhere brings no markup along. */
  private readonly pasteText = (event: ClipboardEvent): void => {
    event.preventDefault();
    document.execCommand('insertText', false, event.clipboardData?.getData('text/plain'));
  };
}
