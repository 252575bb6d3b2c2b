import { SmsForm } from '../../domain/account/SmsForm';
import { startPage } from '../../framework/server/startPage';
import { BindPhoneBizDriver } from './BindPhoneBizDriver';

const view = new SmsForm();
new BindPhoneBizDriver(view);
startPage({ view });
