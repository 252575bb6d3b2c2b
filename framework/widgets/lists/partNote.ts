import { html } from 'lit';
import '../buttons/XTapButton';

/** Stands where a part of a page belongs that is on its way, or did not come. The view has the city's skin. */
export const partNote = (isLoading: boolean, retry: () => unknown) =>
  html`<p class="inside third" role="status" style="text-align: center">
    ${
      isLoading
        ? '加载中...'
        : html`加载失败
            <x-tap-button small kind="outline" style="margin-left: calc(16 * var(--px))" .act=${retry}>重试</x-tap-button>`
    }
  </p>`;
