import { css, html, LitElement, nothing } from 'lit';
import { customElement, property, state } from 'lit/decorators.js';
import { deployment } from '../../deployment/current';
import type { Question } from './questions/Question';
import './StatusBar';

export const NORMAL_BRIGHTNESS = 160;

interface Notice {
  title: string;
  text: string;
}

/** The glass: pages lie in it, questions over them, and toasts and notices over everything. */
@customElement('phone-screen')
export class PhoneScreen extends LitElement {
  static override styles = css`
    :host {
      position: relative;
      display: block;
      overflow: hidden;
      font-size: 16px;
      line-height: 1.4;
      color: #333;
      background: linear-gradient(160deg, #9fd8ff, #28acff 60%, #1b83d6);
    }
    .pages {
      position: absolute;
      inset: 0;
    }
    .pages > slot > status-bar {
      color: #fff;
    }
    .launcher {
      position: absolute;
      top: 35%;
      left: 50%;
      padding: 0;
      border: 0;
      font: inherit;
      color: #fff;
      background: none;
      transform: translateX(-50%);
      cursor: pointer;
    }
    .launcher img {
      display: block;
      width: 64px;
      margin: 0 auto 8px;
    }
    .dark {
      position: absolute;
      inset: 0;
      background: #000;
      pointer-events: none;
    }
    .toast {
      position: absolute;
      bottom: 96px;
      left: 0;
      right: 0;
      display: flex;
      justify-content: center;
      padding: 0 40px;
      pointer-events: none;
    }
    .toast span {
      padding: 9px 18px;
      border-radius: 20px;
      font-size: 14px;
      color: #fff;
      background: rgb(0 0 0 / 72%);
    }
    .notice {
      position: absolute;
      top: 44px;
      left: 10px;
      right: 10px;
      padding: 12px 16px;
      border: 0;
      border-radius: 16px;
      font: inherit;
      font-size: 14px;
      color: #333;
      text-align: left;
      background: #fff;
      box-shadow: 0 6px 30px rgb(0 0 0 / 22%);
      cursor: pointer;
      animation: fall 0.28s ease-out;
    }
    @keyframes fall {
      from {
        transform: translateY(-140%);
      }
    }
    @media (prefers-reduced-motion: reduce) {
      .notice {
        animation: none;
      }
    }
    .notice b {
      display: block;
    }
  `;

  /** 0 (dark) to 255 (full). */
  @property({ attribute: false }) brightness = NORMAL_BRIGHTNESS;
  autoBrightness = true;

  @state() private questions = 0;
  @state() private toastText = '';
  @state() private notice?: Notice;
  private toastTimer = 0;
  private noticeTimer = 0;

  /** Puts a question over the pages until it is answered. */
  async ask<Answer>(question: Question<Answer>): Promise<Answer> {
    question.slot = 'questions';
    this.append(question);
    this.questions++;
    try {
      return await question.answer;
    } finally {
      this.questions--;
      question.leave().then(() => question.remove());
    }
  }

  cancelQuestions(): void {
    for (const question of this.querySelectorAll<Question<unknown>>('[slot=questions]')) question.cancel();
  }

  toast(text: string): void {
    this.toastText = text;
    clearTimeout(this.toastTimer);
    this.toastTimer = window.setTimeout(() => {
      this.toastText = '';
    }, 2000);
  }

  /** Shows a message at the top for a while. */
  notify(notice: Notice): void {
    this.notice = notice;
    clearTimeout(this.noticeTimer);
    this.noticeTimer = window.setTimeout(this.dropNotice, 6000);
  }

  private dropNotice = () => {
    this.notice = undefined;
  };

  override render() {
    // Below half the screen gets visibly darker; brighter than white it cannot get.
    const darkness = Math.max(0, 1 - this.brightness / 128) * 0.7;
    return html`
      <div class="pages" ?inert=${this.questions > 0}>
        <slot>
          <status-bar></status-bar>
          <button class="launcher" @click=${() => this.dispatchEvent(new Event('launch'))}>
            <img src="/phone/pictures/app.svg" alt="" />${deployment.cityappname}
          </button>
        </slot>
      </div>
      <slot name="questions"></slot>
      ${darkness ? html`<div class="dark" style="opacity:${darkness}"></div>` : nothing}
      <div class="toast" role="status">${this.toastText ? html`<span>${this.toastText}</span>` : nothing}</div>
      ${this.notice ? this.noticeBanner(this.notice) : nothing}
    `;
  }

  private noticeBanner({ title, text }: Notice) {
    return html`<button class="notice" @click=${this.dropNotice}><b>${title}</b>${text}</button>`;
  }
}
