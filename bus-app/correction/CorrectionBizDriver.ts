import { addLineFeedback, lineFeedbackTypes } from '../../contract/bus';
import { Ajax } from '../../domain/bus/host/Ajax';
import { native } from '../../domain/bus/host/chooseHost';
import { getSession } from '../../domain/bus/host/getSession';
import type { PhotoFile } from '../../domain/bus/host/Native';
import type { BusPageDriver } from '../../domain/bus/host/startBusPage';
import { pageParameters } from '../../domain/bus/pageAddress';
import { fire, listen } from '../../framework/runtime/eventBus';
import { ModuleBackEvent, ToastEvent } from '../../framework/runtime/events';
import { textGlobal } from '../../framework/runtime/globals';
import { appSession } from '../../framework/runtime/session';
import { LoginEvent } from '../../framework/server/events';
import { list, number, text } from '../../framework/server/sent';
import { submitOnce } from '../../framework/server/submitOnce';
import type { CorrectionActions, CorrectionView, ErrorReport } from './CorrectionView';

/** Random, so that no photo takes the place of another with the same name. */
function photoFile(filePath: string): PhotoFile {
  const random = crypto.getRandomValues(new Uint32Array(2)).join('');
  return { filePath, ossPath: `${textGlobal('ossPath')}${random}_${filePath.split('/').at(-1)}` };
}

/** Sends what a user reports about a line to the city. Both ask for a login. */
export class CorrectionBizDriver implements BusPageDriver, CorrectionActions {
  /** With it the city wanted a login; empty for no session at all. */
  private refusedSession = '';

  constructor(private readonly view: CorrectionView) {
    view.actions = this;
    view.takesPhotos = native.takesPhotos;
    listen(LoginEvent, () => {
      this.refusedSession = appSession.id;
    });
  }

  onPageStart(): void {
    this.loadTypes();
  }

  onPageResume(): void {
    const { isLoading, types } = this.view;
    if (isLoading || types.length) return;
    // Who closes the login without logging in must not be sent there again.
    if (appSession.id === this.refusedSession) fire(new ModuleBackEvent());
    else this.loadTypes();
  }

  async loadTypes(): Promise<void> {
    const { view } = this;
    view.isLoading = true;
    const reply = (await getSession()) && (await Ajax(lineFeedbackTypes, {}));
    view.isLoading = false;
    if (!reply) return;
    view.types = list(reply.body.LIST).map(({ TYPE_ID, TYPE }) => ({ id: text(TYPE_ID), name: text(TYPE) }));
  }

  async pickPhoto(): Promise<string[]> {
    const photo = await native.toPhoto();
    return photo ? [photo] : [];
  }

  submit({ type, text, photos, phone }: ErrorReport): Promise<void> {
    return submitOnce(async () => {
      const addresses = await native.uploadFiles(photos.map(photoFile));
      if (!addresses || !(await getSession())) return;
      const reply = await Ajax(addLineFeedback, {
        SEGMENT_ID: number(pageParameters().SEGMENT_ID),
        TYPE_ID: type.id,
        TYPE: type.name,
        CONTENT: text,
        ...(addresses.length && { PIC_LIST: addresses }),
        ...(phone && { PHONE_NO: phone }),
      });
      if (!reply?.ok) return;
      await new Promise<void>((shown) => fire(new ToastEvent('提交成功', shown)));
      fire(new ModuleBackEvent());
    });
  }
}
