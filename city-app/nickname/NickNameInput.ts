import { customElement } from 'lit/decorators.js';
import { nicknameFault } from '../../domain/account/accountFaults';
import { InputRow } from '../../framework/widgets/forms/InputRow';

@customElement('nick-name-input')
export class NickNameInput extends InputRow {
  override label = '昵称';
  override placeholder = '最多10个汉字或20个字母';
  override check = nicknameFault;

  /** A Chinese blank is part of a name. */
  override get text(): string {
    return this.value.replace(/^[^!-\uffff]+|[^!-\uffff]+$/g, '');
  }
}
