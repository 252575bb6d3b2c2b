import { customElement } from 'lit/decorators.js';
import { InputRow } from '../../framework/widgets/forms/InputRow';
import { passwordIcon } from '../../framework/widgets/icons/icons';
import { passwordFault } from './accountFaults';

@customElement('password-input')
export class PasswordInput extends InputRow {
  override icon = passwordIcon;
  override type = 'password' as const;
  override placeholder = '请输入密码';
  override autocomplete = 'new-password';
  override check = passwordFault;
}
