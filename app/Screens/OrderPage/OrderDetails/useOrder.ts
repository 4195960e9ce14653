import { useEffect, useState } from 'react';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import type { OrderDetailPayload } from '@/foundation/payloads/orders';
import type { OrderDetail } from '@/foundation/records/orders';
import { GetOrderDetailsDataAction } from '@/state/actions/orders';
import type { Outcome } from '@/state/outcome';
import { useRequest } from '@/state/useRequest';
import { endDoubtBy } from './changeInDoubt';

interface Reading {
  /** The version that was current when the request left. */
  version: number;
  state: 'found' | 'missing' | 'failed';
}

function orderIn(outcome: Outcome<'GET_ORDER_DETAIL_DATA'>): OrderDetail | 'missing' | 'failed' {
  if (outcome.kind !== 'success') {
    const status = outcome.kind === 'refused' && outcome.httpStatus;
    return status === 400 || status === 404 ? 'missing' : 'failed';
  }
  const order = outcome.result.data?.orderDetail;
  return order && Object.keys(order).length > 0 ? order : 'missing';
}

/**
 * One order, read when the page opens and again whenever a change to it has ended. `isChanging` is
 * true during a payment or a cancellation: whatever their outcome, the record is then out of date.
 */
export function useOrder({ id, code }: OrderDetailPayload, isChanging: boolean) {
  // The page says it, and beside a payment's receipt "Please try again" would mislead.
  const { send } = useRequest(GetOrderDetailsDataAction, { showsFailure: true });
  const [order, setOrder] = useState<OrderDetail>();
  const [reading, setReading] = useState<Reading>();
  const [version, setVersion] = useState(0);
  const reload = () => setVersion((before) => before + 1);

  // While rendering, so that no frame offers a payment from the old record.
  const [wasChanging, setWasChanging] = useState(isChanging);
  if (isChanging !== wasChanging) {
    setWasChanging(isChanging);
    if (wasChanging) reload();
  }

  useEffect(() => {
    if (!id && !code) return;
    void send({ id, code }).then((outcome) => {
      if (outcome.kind === 'dropped') return;
      const found = orderIn(outcome);
      if (typeof found !== 'string') {
        setOrder(found);
        endDoubtBy(found);
      }
      setReading({ version, state: typeof found === 'string' ? found : 'found' });
    });
  }, [send, id, code, version]);

  // Another device may have changed the card that "Pay Now" charges.
  useOnWake(reload);

  const current = reading?.version === version ? reading.state : 'loading';
  const state = id || code ? current : 'missing';
  return {
    /** The last record, also while a newer one is on its way or has failed to come. */
    order,
    state,
    isUpToDate: state === 'found' && !isChanging,
    reload,
  };
}
