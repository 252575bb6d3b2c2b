import { html } from 'lit';
import { fire } from '../../runtime/eventBus';
import { LoginEvent } from '../../runtime/events';
import '../buttons/XTapButton';
import './NoData';

/** Stands where something would be that only a logged-in user can see. */
export const pleaseLogIn = () => html`<no-data text="请登录">
  <x-tap-button small @click=${() => fire(new LoginEvent())}>登录</x-tap-button>
</no-data>`;
