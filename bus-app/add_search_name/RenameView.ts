import { html, LitElement } from 'lit';
import { customElement, query } from 'lit/decorators.js';
import { citySkin } from '../../framework/widgets/styles/citySkin';
import '../../framework/widgets/forms/InputRow';
import type { InputRow } from '../../framework/widgets/forms/InputRow';
import '../../framework/widgets/bars/SkuTitleBar';
import '../../framework/widgets/buttons/XTapButton';
import { statusBarRoom } from '../../domain/bus/host/statusBarRoom';

/** Asks what the user calls a saved address. */
@customElement('rename-view')
export class RenameView extends LitElement {
  static override styles = citySkin;

  /** Takes the name as it was typed and closes the page. */
  rename!: (name: string) => void;

  @query('input-row') private field!: InputRow;

  override async firstUpdated(): Promise<void> {
    await this.field.updateComplete;
    this.field.focus();
  }

  private readonly finish = () => this.rename(this.field.value);

  private onKey({ key, isComposing }: KeyboardEvent): void {
    if (key === 'Enter' && !isComposing) this.finish();
  }

  override render() {
    return html`
      <sku-title-bar heading="自定义名称" style="padding-top: ${statusBarRoom()}">
        <x-tap-button kind="bar" @click=${this.finish}>完成</x-tap-button>
      </sku-title-bar>
      <div class="card">
        <input-row
          placeholder="请输入自定义名称..."
          maxlength="10"
          enterkeyhint="done"
          @keydown=${this.onKey}
        ></input-row>
      </div>
    `;
  }
}
