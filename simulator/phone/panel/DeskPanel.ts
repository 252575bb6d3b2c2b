/*
 * Draws the desk's controls and keeps a running record. Two streams feed the record: "asked"
 * events on the window, and desk events that main.ts hands to addEvent; both are turned into lines
 * and pass through add. The controls also take two ways. Opening a page, pushing, scanning and
 * changing the position act on the phone directly, while the clock and the checkboxes post a
 * change to the desk, and the panel's own copy of the city follows when a scene event comes back.
 */
import { css, html, LitElement } from 'lit';
import { customElement, state } from 'lit/decorators.js';
import { repeat } from 'lit/directives/repeat.js';
import type { CityScene } from '../../CityScene';
import { minutesToNoon } from '../../city/times';
import type { DeskEvent } from '../../DeskEvent';
import { positions } from '../positions';
import type { Asked, SimulatedPhone } from '../SimulatedPhone';
import { fieldStyles } from './fieldStyles';

/** A line of the record: what was asked, and everything that went with it. */
interface Line {
  /**
   * Serves as the text of the first column and as its CSS class. Kinds without a colour rule of
   * their own keep the grey of .of, and the coloured rules must stand after that one to win.
   */
  of: 'phone' | 'page' | 'city' | 'sms' | 'push' | 'bus';
  title: string;
  note: string;
  details: unknown;
}

/** Where the city's clock may stand: its name and how many minutes that is ahead. */
const clocks: [name: string, minutes: number][] = [
  ['City clock: now', 0],
  ['at noon', minutesToNoon()],
  ['in an hour', 60],
  ['tomorrow', 1440],
  ['in a month', 43200],
];

/** The clock's place that comes nearest. */
const clockAt = (minutesAhead: number) =>
  clocks.reduce((best, clock) =>
    Math.abs(clock[1] - minutesAhead) < Math.abs(best[1] - minutesAhead) ? clock : best,
  );

/**
 * Beyond this many the oldest lines drop off, which bounds the record in a long session.
 */
const MOST_LINES = 200;

/** Beside the phone: opens pages, changes how things stand, and shows what was asked of phone and city. */
@customElement('desk-panel')
export class DeskPanel extends LitElement {
  /**
   * The 54 pixels are the first column's 44 plus the gap of 10. They indent the details to the
   * start of the title and keep a long title within its row.
   */
  static override styles = [
    fieldStyles,
    css`
      :host {
        display: flex;
        flex-direction: column;
        gap: 20px;
        padding: 12px 0;
        font-size: 13px;
        line-height: 1.5;
        color: #3b474e;
      }
      ol {
        flex: 1;
        margin: 0;
        padding: 0;
        overflow-y: auto;
        list-style: none;
      }
      li {
        border-top: 1px solid rgb(60 90 110 / 12%);
      }
      summary {
        display: flex;
        gap: 10px;
        padding: 5px 0;
        cursor: pointer;
        list-style: none;
      }
      summary b,
      summary span {
        overflow: hidden;
        text-overflow: ellipsis;
        white-space: nowrap;
      }
      summary b {
        flex: none;
        max-width: calc(100% - 54px);
        font-weight: 500;
      }
      summary span {
        color: #7b8a93;
      }
      .of {
        flex: none;
        width: 44px;
        font-style: normal;
        color: #7b8a93;
      }
      .city {
        color: #1b83d6;
      }
      .sms,
      .push,
      .bus {
        color: #1f9d61;
      }
      pre {
        margin: 0 0 8px 54px;
        font-size: 12px;
        white-space: pre-wrap;
        overflow-wrap: anywhere;
      }
    `,
  ];

  /**
   * Newest first. Each object is also the key of its element in the list, so put in a new array
   * but keep the objects: a copied line would get a new element and fold up again.
   */
  @state() private lines: Line[] = [];
  @state() private pages: { address: string; title: string }[] = [];
  @state() private city: CityScene;

  /**
   * Starts from the phone's city so that the clock and the checkboxes have something to show
   * before the first scene event.
   */
  constructor(private readonly phone: SimulatedPhone) {
    super();
    this.city = phone.city;
    // Without "this" in front, the call listens on the window, not on the panel.
    addEventListener('asked', (event) => this.addAsked((event as CustomEvent<Asked>).detail));
    this.loadPages();
  }

  /**
   * The constructor does not wait for this. Until the answer is there the page field merely lacks
   * suggestions, and setting pages draws them.
   */
  private async loadPages(): Promise<void> {
    const answer = await fetch('/desk/pages');
    this.pages = await answer.json();
  }

  /**
   * The service "address" stands for a page being opened, with the address in action; anything
   * else is a request to the phone, with its values joined for the note.
   */
  private addAsked({ service, action, values }: Asked): void {
    if (service === 'address') this.add({ of: 'page', title: action, note: '', details: action });
    else this.add({ of: 'phone', title: action, note: values.join(', '), details: values });
  }

  /**
   * A scene event updates the controls and leaves no line in the record.
   */
  addEvent(event: DeskEvent): void {
    if (event.type === 'scene') this.city = event.scene;
    else this.add(lineOf(event));
  }

  private add(line: Line): void {
    // A new array is needed here: Lit compares by identity and would not redraw after a push into
    // the old one.
    this.lines = [line, ...this.lines].slice(0, MOST_LINES);
  }

  override render() {
    // Each line of the record keeps its element, and so stays open, while newer ones come above it.
    return html`
      <form @submit=${this.openPage}>
        <input name="page" list="pages" aria-label="Page" placeholder="city-app/login.html" required />
        <datalist id="pages">${this.pages.map((page) => html`<option value=${page.address}>${page.title}</option>`)}</datalist>
        <button>Open page</button>
      </form>
      <form @submit=${this.push}>
        <input name="id" aria-label="Message id" value="90101" required class="short" />
        <input name="text" aria-label="Push message" placeholder="Text of the message" required />
        <button>Push</button>
      </form>
      <form>
        <select aria-label="Position" @change=${this.moveTo}>
          ${positions.map(({ poi }) => html`<option ?selected=${poi === this.phone.scene.position.poi}>${poi}</option>`)}
        </select>
        <select aria-label="City clock" @change=${this.moveClock}>
          ${clocks.map((clock) => html`<option ?selected=${clock === clockAt(this.city.minutesAhead)}>${clock[0]}</option>`)}
        </select>
      </form>
      <form>
        ${this.checkbox('online', 'Network')}
        ${this.checkbox('longNames', 'Long names')}
        <button type="button" @click=${() => this.phone.scanCode()}>Scan code</button>
      </form>
      <form>
        ${this.checkbox('answersAfter', 'Late answers', 4000)}
        ${this.checkbox('paymentsAfter', 'Late payments', 10_000)}
      </form>
      <ol aria-label="Asked of phone and city">${repeat(this.lines, (line) => line, this.line)}</ol>
    `;
  }

  /**
   * Goes to repeat as a bare function, so it must not use "this".
   */
  private line({ of, title, note, details }: Line) {
    const text = typeof details === 'string' ? details : JSON.stringify(details, null, 1);
    return html`
      <li>
        <details>
          <summary><i class="of ${of}">${of}</i><b>${title}</b><span>${note}</span></summary>
          <pre>${text}</pre>
        </details>
      </li>
    `;
  }

  /**
   * Lit calls listeners from the template with the panel as "this", so the handlers need no
   * binding. The suggestions don't limit the field; whatever was typed goes to the phone.
   */
  private openPage(event: SubmitEvent): void {
    this.phone.start(fieldsOf(event).page);
  }

  private push(event: SubmitEvent): void {
    const { id, text } = fieldsOf(event);
    // Both fields are part of the form and required, so neither value is missing or empty here.
    this.phone.push(id!, text!);
  }

  private moveTo(event: Event): void {
    // The index fits because the options are drawn from positions in the same order; an extra
    // option at the top would shift every choice by one. The same holds for clocks below.
    this.phone.scene.position = positions[(event.target as HTMLSelectElement).selectedIndex]!;
  }

  private moveClock(event: Event): void {
    // Choosing "tomorrow" posts a minutesAhead of 1440.
    this.changeCity({ minutesAhead: clocks[(event.target as HTMLSelectElement).selectedIndex]![1] });
  }

  /** Some are switched on with a number. */
  private checkbox(key: keyof CityScene, label: string, on?: number) {
    const change = ({ target }: Event) => {
      const { checked } = target as HTMLInputElement;
      // With a number, ticking sends it and clearing sends 0: "Late answers" switches between 4000
      // and 0. Without one the plain true or false is sent.
      this.changeCity({ [key]: on ? Number(checked) * on : checked });
    };
    // Sets the property, not the attribute, because the attribute no longer moves a box that the
    // user has clicked.
    return html`<label><input type="checkbox" .checked=${Boolean(this.city[key])} @change=${change} />${label}</label>`;
  }

  /**
   * Sends just the changed keys and leaves this.city alone; the new state arrives through
   * addEvent.
   */
  private changeCity(change: Partial<CityScene>): void {
    fetch('/desk/scene', { method: 'POST', body: JSON.stringify(change) });
  }
}

/**
 * Scene events are excluded by type, and the other kinds each have a case, so under strict checks
 * the compiler reports a new kind that lacks one.
 */
function lineOf(event: Exclude<DeskEvent, { type: 'scene' }>): Line {
  switch (event.type) {
    case 'call': {
      const { path, parameters, reply, ms } = event;
      // The reply is parsed first so that it appears as nested JSON, not as one long escaped
      // string.
      return { of: 'city', title: path, note: `${ms} ms`, details: { parameters, reply: readJson(reply) } };
    }
    case 'sms':
      return { of: 'sms', title: event.phone, note: event.text, details: event.text };
    case 'push':
      return { of: 'push', title: event.messageId, note: event.content, details: event.content };
    case 'reader':
      return { of: 'bus', title: event.answer, note: event.code || 'no code in sight', details: event.code };
  }
}

function fieldsOf(event: SubmitEvent): Record<string, string> {
  // Keeps the browser from submitting the form itself, which would load the desk anew and lose the
  // record.
  event.preventDefault();
  return Object.fromEntries(new FormData(event.target as HTMLFormElement)) as Record<string, string>;
}

/**
 * Gives null for a missing text and the text itself when it is not JSON, so a broken reply can
 * still be read in the record.
 */
function readJson(text: string | undefined): unknown {
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return text;
  }
}
