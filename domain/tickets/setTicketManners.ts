import { toast } from '../../framework/runtime/toast';
import { HTTPException } from '../../framework/server/failures';
import { reportFailure } from '../../framework/server/reportFailure';
import { setServerManners } from '../../framework/server/serverManners';

/** The pages with tickets have a patience of their own, and no number in the text for a call that is forbidden. */
export const setTicketManners = (timeoutMs: number): void =>
  setServerManners({
    timeoutMs,
    namesNoSession: true,
    explain(failure) {
      if (failure instanceof HTTPException && failure.status === 401) toast('网络请求失败,请重试');
      else reportFailure(failure);
    },
  });
