import { html, nothing } from 'lit';
import { addAddress, addressList, deleteAddress, updateAddress } from '../../contract/addresses';
import { editedAddress } from '../../domain/address/openAddressPages';
import { readAddress } from '../../domain/address/readAddress';
import { submitOnce } from '../../framework/page/submitOnce';
import { showDialog } from '../../framework/runtime/phone/dialogs';
import { addressPicker } from '../../framework/runtime/phone/places';
import { setTitle } from '../../framework/runtime/phone/titleBar';
import { toast } from '../../framework/runtime/toast';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { withValues } from '../../framework/runtime/withValues';
import { findEntry, findGone, saying } from '../../framework/server/findEntry';
import { post } from '../../framework/server/post';
import { text } from '../../framework/server/sent';
import '../../framework/widgets/buttons/KQCheckBox';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/forms/InputRow';
import { startFormPage } from '../../framework/widgets/forms/startFormPage';
import '../../framework/widgets/lists/ListRow';
import { addressFaults } from './addressFaults';

const isEditing = location.href.includes('editaddr');
const edited = isEditing ? editedAddress.read() : undefined;
const address = readAddress(edited ?? {});
const canBeSaved = !isEditing || address.id;

async function pickArea(): Promise<void> {
  const picked = await addressPicker(address.areaCode);
  if (!picked) return;
  const { pname, cname, aname, acode } = picked;
  withValues(address, { area: pname + cname + aname, areaCode: acode });
  page.requestUpdate();
}

async function remove(): Promise<void> {
  if (!(await showDialog({ message: '确定删除该地址吗？' }))) return;
  const asked = { ADDR_ID: address.id };
  const findOut = () => findGone(addressList, {}, saying(asked));
  const deleted = await post(deleteAddress, asked, { findOut });
  if (deleted) await toastAndGoBack('地址已删除');
}

setTitle(isEditing ? '编辑地址' : '新建地址');
const page = startFormPage<'receiver' | 'phone' | 'detail'>({
  fields: () => html`
    <div class="card">
      <input-row
        name="receiver"
        label="姓名"
        placeholder="请输入姓名"
        value=${address.receiver}
        autocomplete="name"
        .check=${addressFaults.receiver}
      ></input-row>
      <input-row
        name="phone"
        label="电话"
        type="tel"
        placeholder="请输入电话"
        value=${address.phone}
        autocomplete="tel-national"
        .check=${addressFaults.phone}
      ></input-row>
      <list-row arrow label="地区" value=${address.area || '请选择'} @click=${pickArea}></list-row>
      <input-row
        name="detail"
        label="详细地址"
        lines="3"
        placeholder="街道、楼号、门牌"
        value=${address.detail}
        .check=${addressFaults.detail}
      ></input-row>
    </div>
    <div class="card">
      <list-row
        label="设为默认地址"
        @click=${() => {
          address.isDefault = !address.isDefault;
          page.requestUpdate();
        }}
      >
        <kq-check-box slot="end" label="设为默认地址" ?checked=${address.isDefault}></kq-check-box>
      </list-row>
    </div>
    ${
      edited
        ? html`<x-tap-button kind="text" .act=${() => submitOnce(remove)}>删除地址</x-tap-button>`
        : nothing
    }
  `,
  button: '保存',
  bottom: true,
  async send({ receiver, phone, detail }) {
    if (!canBeSaved) return;
    if (!address.area) {
      toast('请选择所在地区！');
      return;
    }
    const form = {
      NAME: receiver,
      PHONE: phone,
      DETAIL_ADDR: detail,
      AREA: address.area,
      AREA_CODE: address.areaCode,
      IS_DEFAULT: address.isDefault ? '1' : '0',
    } as const;
    const isSame = saying({ NAME: receiver, PHONE: phone, AREA_CODE: address.areaCode, ADDR_DETAIL: detail });
    const saved = edited
      ? await post(updateAddress, { ...form, ADDR_ID: address.id })
      : await post(addAddress, form, { findOut: () => findEntry(addressList, {}, isSame) });
    if (!saved) return;
    const id = address.id || text((saved as { ADDR_ID?: unknown }).ADDR_ID);
    await toastAndGoBack('地址保存成功', undefined, id && `addrid=${id}`);
  },
});
