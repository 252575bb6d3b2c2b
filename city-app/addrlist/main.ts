import { html } from 'lit';
import { type Address, addressList } from '../../contract/addresses';
import { markedAddress, openEditAddr, openNewAddr } from '../../domain/address/openAddressPages';
import { readAddress } from '../../domain/address/readAddress';
import { appPlaces } from '../../domain/places/appPlaces';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleBackEvent } from '../../framework/runtime/events';
import { setTitle } from '../../framework/runtime/phone/titleBar';
import { post } from '../../framework/server/post';
import { list, type Sent } from '../../framework/server/sent';
import '../../framework/widgets/bars/BigBottomButton';
import { startDetailPage } from '../../framework/widgets/lists/startDetailPage';
import './AddrCellModule';

/** Opened by an order that wants to go elsewhere. */
const isChoice = location.search.includes('biz=addrchoose');

/** Gives the address to the page below. */
function choose(id: string): void {
  markedAddress.leave(id);
  fire(new ModuleBackEvent(`addrid=${id}`));
}

function cell(sent: Sent<Address>) {
  const address = readAddress(sent);
  const edit = () => openEditAddr(sent);
  return html`<addr-cell-module
    .address=${address}
    .chosen=${isChoice ? address.id === markedAddress.openedFor() : undefined}
    @take=${isChoice ? () => choose(address.id) : edit}
    @edit=${edit}
  ></addr-cell-module>`;
}

setTitle(isChoice ? '选择收货地址' : '收货地址');
startDetailPage({
  async load() {
    const body = await post(addressList, {});
    const addresses = list(body?.LIST);
    return body && (addresses.length ? addresses : null);
  },
  show: (addresses) => addresses.map(cell),
  empty: '还没有收货地址',
  below: html`<big-bottom-button @click=${openNewAddr}>新增收货地址</big-bottom-button>`,
  places: appPlaces,
});
