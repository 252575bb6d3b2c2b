import { startPage } from '../../framework/server/startPage';
import { SmsForm } from '../account/SmsForm';
import { BindPhoneBizDriver } from './BindPhoneBizDriver';

const view = new SmsForm();
new BindPhoneBizDriver(view);
startPage({ view });
