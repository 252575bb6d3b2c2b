import { html, nothing } from 'lit';
import { switchGlobal, textGlobal } from '../../framework/runtime/globals';
import { callService, type ServiceSourceBean } from '../../framework/runtime/phone/customerService';
import '../../framework/widgets/lists/ListRow';
import { openServiceChat } from './openServiceChat';

/**
 * Leads who has a question about a trade or the like to the city's service: to the chat where there is one, else to the
 * telephone.
 */
export function serviceRow(source: ServiceSourceBean) {
  const hasChat = switchGlobal('NEED_SERVICE');
  const answer = hasChat ? '在线客服' : textGlobal('SERVICE_TEL');
  return answer
    ? html`<div class="card">
        <list-row
          arrow
          label="对此单有疑问"
          value=${answer}
          @click=${() => (hasChat ? openServiceChat(source) : callService())}
        ></list-row>
      </div>`
    : nothing;
}
