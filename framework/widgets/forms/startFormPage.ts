import { css, html, LitElement } from 'lit';
import { customElement, query } from 'lit/decorators.js';
import { type PageOptions, startPage } from '../../page/startPage';
import { citySkin } from '../styles/citySkin';
import './InputForm';
import type { FormValues, InputForm } from './InputForm';

interface FormPageOptions<Name extends string> extends Omit<PageOptions, 'view'> {
  /** Cards with input rows, each with a name. */
  fields: (page: FormPage) => unknown;
  /** Sends the form off once each row is right, and closes the page or says what comes next. */
  send: (values: FormValues<Name>) => Promise<unknown>;
  button?: string;
  /** The button stays at the bottom of the screen. */
  bottom?: boolean;
}

/** The view of a page that is one form. Ask it for an update when the fields have to be drawn anew. */
@customElement('form-page')
export class FormPage extends LitElement {
  static override styles = [
    citySkin,
    css`
      /* What else can be done than to send the form off. */
      x-tap-button {
        margin: calc(20 * var(--px)) calc(30 * var(--px));
      }
    `,
  ];

  options!: Pick<FormPageOptions<string>, 'fields' | 'send' | 'button' | 'bottom'>;

  @query('input-form') private form!: InputForm;

  /** What stands in the rows by now. */
  get values(): FormValues {
    return this.form.values;
  }

  /** Sends the form off from elsewhere, such as the title bar. */
  submit(): Promise<void> {
    return this.form.submit();
  }

  override render() {
    const { fields, send, button = '确定', bottom = false } = this.options;
    return html`<input-form button=${button} ?bottom=${bottom} .send=${send}>${fields(this)}</input-form>`;
  }
}

/** Starts a page that is one form: its fields, and what becomes of them. */
export function startFormPage<Name extends string>({
  fields,
  send,
  button,
  bottom,
  ...page
}: FormPageOptions<Name>): FormPage {
  const view = new FormPage();
  view.options = { fields, send, button, bottom };
  startPage({ ...page, view });
  return view;
}
