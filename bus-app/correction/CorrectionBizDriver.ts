import { addLineFeedback, lineFeedbackTypes } from '../../contract/bus';
import { native } from '../../domain/bus/host/chooseHost';
import { getSession } from '../../domain/bus/host/getSession';
import type { PhotoFile } from '../../domain/bus/host/Native';
import { pageParameters } from '../../domain/bus/pageAddress';
import { readProblemTypes } from '../../domain/feedback/ProblemTypes';
import { sendReport } from '../../domain/feedback/sendReport';
import { noteDone } from '../../framework/page/closeWhenDone';
import type { BizDriver } from '../../framework/page/startPage';
import { fire } from '../../framework/runtime/eventBus';
import { ModuleBackEvent } from '../../framework/runtime/events';
import { textGlobal } from '../../framework/runtime/globals';
import { pageText } from '../../framework/runtime/store/pageText';
import { appSession } from '../../framework/runtime/store/session';
import { toast } from '../../framework/runtime/toast';
import { visit } from '../../framework/runtime/visit';
import { post } from '../../framework/server/post';
import { number } from '../../framework/server/sent';
import type { CorrectionActions, CorrectionView, ErrorReport } from './CorrectionView';

/** Random, so that no photo takes the place of another with the same name. */
function photoFile(filePath: string): PhotoFile {
  const random = crypto.getRandomValues(new Uint32Array(2)).join('');
  return { filePath, ossPath: `${textGlobal('ossPath')}${random}_${filePath.split('/').pop()}` };
}

/** What was typed when the report went out. In WeChat the login that it may need takes the page away. */
const sentText = pageText('sentText', 'phone');
const sentPhone = pageText('sentPhone', 'phone');

/** Sends what a user reports about a line to the city. Both ask for a login. */
export class CorrectionBizDriver implements BizDriver, CorrectionActions {
  constructor(private readonly view: CorrectionView) {
    view.actions = this;
    view.takesPhotos = native.takesPhotos;
  }

  onPageStart(): void {
    this.view.text = sentText.read() ?? '';
    this.view.phone = sentPhone.read() ?? '';
  }

  onPageResume(): void {
    const { answer, isLoading } = this.view.types;
    // Who closes the login without logging in must not be sent there again.
    if (!answer && !isLoading && !appSession.id) fire(new ModuleBackEvent());
  }

  async askTypes() {
    if (visit.wentBack || !(await getSession())) return undefined;
    return readProblemTypes(await post(lineFeedbackTypes, {}));
  }

  async pickPhoto(): Promise<string[]> {
    const photo = await native.toPhoto();
    return photo ? [photo] : [];
  }

  async submit({ type, text, photos, phone }: ErrorReport): Promise<void> {
    sentText.keep(text);
    sentPhone.keep(phone);
    const addresses = await native.uploadFiles(photos.map(photoFile));
    if (!addresses || !(await getSession())) return;
    const report = {
      SEGMENT_ID: number(pageParameters().SEGMENT_ID),
      TYPE_ID: type.id,
      TYPE: type.name,
      CONTENT: text,
      ...(addresses.length && { PIC_LIST: addresses }),
      ...(phone && { PHONE_NO: phone }),
    };
    const isTaken = await sendReport(addLineFeedback, report, ({ message }) =>
      native.alertText('提示', message, ['确定', '取消']),
    );
    if (!isTaken) return;
    noteDone();
    await toast('提交成功');
    fire(new ModuleBackEvent());
  }
}
