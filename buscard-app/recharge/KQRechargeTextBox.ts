import { customElement } from 'lit/decorators.js';
import { InputRow } from '../../framework/widgets/forms/InputRow';
import { mobileIcon } from '../../framework/widgets/icons/icons';

const LENGTH = 11;

/** Phones write numbers from their address book with blanks, and with the code of the country. */
const digitsOf = (typed: string): string => typed.replace(/\D/g, '').replace(/^86(?=1\d{10}$)/, '');

const grouped = (digits: string): string =>
  [digits.slice(0, 3), digits.slice(3, 7), digits.slice(7)].filter(Boolean).join(' ');

/** Takes a phone number and writes it in groups, in which a slip is seen: "138 0013 8000". */
@customElement('kq-recharge-text-box')
export class KQRechargeTextBox extends InputRow {
  override icon = mobileIcon;
  override type = 'tel' as const;
  override placeholder = '请在此输入手机号码';

  /** The digits so far. */
  phone = '';

  constructor() {
    super();
    this.addEventListener('input', this.group);
  }

  private group(): void {
    const { box } = this;
    const digits = digitsOf(box.value);
    const surplus = Math.max(0, digits.length - LENGTH);
    // A full box takes no more, wherever it is typed.
    if (!surplus) this.phone = digits;
    const before = digitsOf(box.value.slice(0, box.selectionStart ?? undefined));
    const caret = grouped(this.phone.slice(0, before.length - surplus)).length;
    this.value = grouped(this.phone);
    box.value = this.value;
    box.setSelectionRange(caret, caret);
  }
}
