import { html, nothing } from 'lit';
import { fire } from '../../framework/runtime/eventBus';
import { switchGlobal, textGlobal } from '../../framework/runtime/globals';
import {
  callService,
  openServiceActivity,
  type ServiceSourceBean,
} from '../../framework/runtime/phone/customerService';
import { isLoggedIn } from '../../framework/runtime/session';
import { LoginEvent } from '../../framework/server/events';
import '../../framework/widgets/lists/ListRow';

/** The chat knows what the page is about. */
function openChat(source: ServiceSourceBean): void {
  if (isLoggedIn()) openServiceActivity(source);
  else fire(new LoginEvent());
}

/**
 * Leads who has a question about a trade or the like to the city's service: to the chat where there is one, else to the
 * telephone.
 */
export function serviceRow(source: ServiceSourceBean) {
  const hasChat = switchGlobal('NEED_SERVICE');
  const answer = hasChat ? '在线客服' : textGlobal('SERVICE_TEL');
  return answer
    ? html`<div>
        <list-row
          arrow
          label="对此单有疑问"
          value=${answer}
          @click=${() => (hasChat ? openChat(source) : callService())}
        ></list-row>
      </div>`
    : nothing;
}
