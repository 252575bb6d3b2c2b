import { html, nothing } from 'lit';
import { addAddress, addressList, deleteAddress, updateAddress } from '../../contract/addresses';
import { editedAddress } from '../../domain/address/openAddressPages';
import { readAddress } from '../../domain/address/readAddress';
import { loginPlace } from '../../domain/places/loginPlace';
import { startPage } from '../../framework/page/startPage';
import { submitOnce } from '../../framework/page/submitOnce';
import { showDialog } from '../../framework/runtime/phone/dialogs';
import { addressPicker } from '../../framework/runtime/phone/places';
import { setRightItem, setTitle } from '../../framework/runtime/phone/titleBar';
import { toast } from '../../framework/runtime/toast';
import { toastAndGoBack } from '../../framework/runtime/toastAndGoBack';
import { withValues } from '../../framework/runtime/withValues';
import { findEntry, findGone, saying } from '../../framework/server/findEntry';
import { post } from '../../framework/server/post';
import { text } from '../../framework/server/sent';
import '../../framework/widgets/buttons/KQCheckBox';
import '../../framework/widgets/buttons/XTapButton';
import '../../framework/widgets/forms/InputRow';
import '../../framework/widgets/forms/PhoneRow';
import { type FormPage, startFormPage } from '../../framework/widgets/forms/startFormPage';
import '../../framework/widgets/icons/IconFont';
import { deleteIcon } from '../../framework/widgets/icons/icons';
import '../../framework/widgets/lists/ListRow';
import { addressForm, loginAddressForm } from './addressForms';

declare global {
  interface Window {
    callHideFn?: () => void;
  }
}

const form = loginPlace() ? loginAddressForm : addressForm;
const isEditing = location.href.includes('editaddr');
let edited = isEditing ? editedAddress.openedFor() : undefined;
const address = readAddress(edited ?? {});
let page: FormPage;

async function pickArea(): Promise<void> {
  // The phone may call this to hide what lies over the form while the area is picked. Nothing does.
  window.callHideFn = () => {};
  const picked = await addressPicker(address.areaCode);
  if (!picked) return;
  const { pname, cname, aname, acode } = picked;
  withValues(address, { area: pname + cname + aname, areaCode: acode });
  page.requestUpdate();
}

const findDeleted = () => findGone(addressList, {}, saying({ ADDR_ID: address.id }));

async function remove(): Promise<void> {
  if (!(await showDialog({ message: '确定删除该地址吗？' }))) return;
  const deleted = await post(deleteAddress, { ADDR_ID: address.id }, { findOut: findDeleted });
  // Another phone may have done so.
  if (deleted || (await findDeleted())) await toastAndGoBack(form.deleted);
}

function hasArea(): boolean {
  if (!address.area) toast('请选择所在地区！');
  return Boolean(address.area);
}

/** Another save keeps what the address was. */
async function saveAsDefault(): Promise<void> {
  const { isDefault } = address;
  address.isDefault = true;
  await page.submit();
  address.isDefault = isDefault;
}

const defaultBox = () => html`<div class="card">
  <list-row
    label="设为默认地址"
    @click=${() => {
      address.isDefault = !address.isDefault;
      page.requestUpdate();
    }}
  >
    <kq-check-box slot="end" label="设为默认地址" ?checked=${address.isDefault}></kq-check-box>
  </list-row>
</div>`;

const editButtons = () => html`
  ${
    form.defaultBox
      ? nothing
      : html`<x-tap-button kind="outline" .act=${saveAsDefault}>保存并设为默认地址</x-tap-button>`
  }
  <x-tap-button kind="plain" .act=${() => submitOnce(remove)}>
    <icon-font style="margin-right: 0.3em" .icon=${deleteIcon}></icon-font>删除地址
  </x-tap-button>
`;

const showTitle = () => setTitle(form.titles[edited ? 'edit' : 'add']);

/** An address that was deleted elsewhere can still be saved, as a new one. */
async function dropDeleted(): Promise<void> {
  if (!edited || !(await findDeleted())) return;
  edited = undefined;
  address.id = '';
  showTitle();
  page.requestUpdate();
}

function startForm(): void {
  showTitle();
  setRightItem({ id: 'save', text: '保存' });
  page = startFormPage<'receiver' | 'phone' | 'detail'>({
    fields: () => html`
      <div class="card" .isRight=${form.areaFirst ? hasArea : undefined}>
        <input-row
          name="receiver"
          label=${form.receiver.label}
          placeholder=${form.receiver.placeholder}
          value=${address.receiver}
          autocomplete="name"
          .check=${form.receiver.check}
        ></input-row>
        <phone-row
          name="phone"
          label=${form.phone.label}
          placeholder=${form.phone.placeholder}
          value=${address.phone}
          .check=${form.phone.check}
        ></phone-row>
        <list-row arrow label=${form.area} value=${address.area || '请选择'} @click=${pickArea}></list-row>
        <input-row
          name="detail"
          label=${form.detail.label}
          lines="3"
          placeholder=${form.detail.placeholder}
          value=${address.detail}
          .check=${form.detail.check}
        ></input-row>
      </div>
      ${form.defaultBox ? defaultBox() : nothing}
      ${edited ? editButtons() : nothing}
    `,
    button: '保存',
    bottom: true,
    async send({ receiver, phone, detail }) {
      if (!hasArea()) return;
      const asked = {
        NAME: receiver,
        PHONE: phone,
        DETAIL_ADDR: detail,
        AREA: address.area,
        AREA_CODE: address.areaCode,
        IS_DEFAULT: address.isDefault ? '1' : '0',
      } as const;
      const isSame = saying({
        NAME: receiver,
        PHONE: phone,
        AREA_CODE: address.areaCode,
        ADDR_DETAIL: detail,
      });
      const saved = edited
        ? await post(updateAddress, { ...asked, ADDR_ID: address.id })
        : await post(addAddress, asked, { findOut: () => findEntry(addressList, {}, isSame) });
      if (!saved) return dropDeleted();
      const id = address.id || text((saved as { ADDR_ID?: unknown }).ADDR_ID);
      await toastAndGoBack(
        form.saved[edited ? 'edit' : 'add'],
        undefined,
        form.givesId && id ? `addrid=${id}` : undefined,
      );
    },
    driver: { onMenuSelect: () => page.submit() },
  });
}

// Who wants to edit an address, and does not say which, chooses it first.
if (isEditing && !edited) startPage({ driver: { onPageStart: () => location.replace('addrlist.html') } });
else startForm();
