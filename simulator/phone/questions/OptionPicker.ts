/*
 * A bottom sheet that lists options and settles on the first tap, with no confirm step. The
 * options come in through the constructor and are never changed: the initial selection only
 * decides which rows carry a tick. Closing by the bar's button or the shade goes through the
 * inherited cancel and rejects, so a caller can tell it from a choice.
 */
import { css, html, nothing } from 'lit';
import { customElement } from 'lit/decorators.js';
import { Question } from './Question';

export interface PickerOption {
  oid: string;
  oname: string;
  /** A picture's address, or the name of one of the phone's own. */
  oimgurl?: string;
  /** 1: chosen at first. */
  selected?: number | boolean;
}

/** A list of options with pictures, as tall as six of them. Answers the "oid" of the tapped one. */
@customElement('option-picker')
export class OptionPicker extends Question<string> {
  /**
   * The list's height limit follows from the row height: 6 × 56px = 336px. Change both together,
   * or the sheet cuts a row at another place.
   */
  static override styles = [
    Question.styles,
    css`
      .description {
        padding: 12px 20px;
        font-size: 14px;
        color: #666;
      }
      .list {
        max-height: 336px;
        overflow-y: auto;
        padding-bottom: 12px;
      }
      .option {
        display: flex;
        align-items: center;
        gap: 12px;
        width: 100%;
        height: 56px;
        padding: 0 20px;
        color: #333;
        text-align: left;
      }
      .option + .option {
        border-top: 0.5px solid #e5e8ea;
      }
      .option span {
        flex: 1;
      }
      .option img {
        width: 26px;
        height: 26px;
      }
      i {
        width: 10px;
        height: 5px;
        margin-top: -5px;
        border: solid #28acff;
        border-width: 0 0 2px 2px;
        transform: rotate(-45deg);
      }
    `,
  ];

  protected readonly label = this.heading;

  constructor(
    private readonly heading: string,
    private readonly description: string,
    private readonly options: PickerOption[],
  ) {
    super();
  }

  /**
   * The empty inert button on the right is as wide as the cancel button on the left, which keeps
   * the heading in the middle; inert keeps it out of reach of taps and focus.
   */
  protected override content() {
    return html`
      <div class="bar">
        <button @click=${this.cancel}>取消</button>
        <h2>${this.heading}</h2>
        <button inert></button>
      </div>
      ${this.description ? html`<p class="description">${this.description}</p>` : nothing}
      <div class="list" role="listbox" aria-label=${this.heading}>${this.options.map((each) => this.option(each))}</div>
    `;
  }

  /**
   * Boolean() turns a missing selected or a 0 into false, so that aria-selected gets "true" or
   * "false" and not a number or an empty text.
   */
  private option({ oid, oname, oimgurl, selected }: PickerOption) {
    return html`
      <button class="option" role="option" aria-selected=${Boolean(selected)} @click=${() => this.resolve(oid)}>
        ${oimgurl ? html`<img src=${pictureAddress(oimgurl)} alt="" />` : nothing}
        <span>${oname}</span>${selected ? html`<i></i>` : nothing}
      </button>
    `;
  }
}

/**
 * A slash or a dot marks an address, which stays as it is; a bare name gets the folder and ending.
 * So "star" becomes "/phone/pictures/star.svg", while "img/star.png" is unchanged.
 */
const pictureAddress = (name: string) => (/[/.]/.test(name) ? name : `/phone/pictures/${name}.svg`);
