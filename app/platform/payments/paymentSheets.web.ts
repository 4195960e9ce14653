/* The browser simulates both sheets: the shopper pays, cancels or lets the payment fail. */
import { cancelButton, element, showBrowserDialog } from '@/platform/browserDialog';
import { note } from '@/platform/journal';
import type {
  ApplePayOutcome,
  ApplePayRequest,
  GooglePayOutcome,
  GooglePayRequest,
  SheetFailure,
  SheetItem,
  Wallet,
} from './sheetRecords';

export const offeredWallets = (): Wallet[] => ['applePay', 'googlePay'];

const amountLine = ({ label, value }: SheetItem, tag: 'span' | 'strong' = 'span') =>
  element('div', { className: 'amount' }, element(tag, {}, label), element(tag, {}, `$${value}`));

/** Resolves with nothing when the shopper pays. */
async function showSheet(title: string, items: SheetItem[], total: SheetItem) {
  const choice = await showBrowserDialog({
    title,
    hint: `No money moves here. On a phone, ${title} shows this sheet itself.`,
    content: [...items.map((item) => amountLine(item)), amountLine(total, 'strong')],
    actions: [
      cancelButton(),
      element('button', { value: 'failed' }, 'Fail'),
      element('button', { value: 'paid', className: 'main' }, 'Pay'),
    ],
  });
  if (choice === 'paid') return undefined;
  return (choice === 'failed' ? 'failed' : 'cancelled') satisfies SheetFailure;
}

export async function showApplePay(request: ApplePayRequest): Promise<ApplePayOutcome> {
  const failure = await showSheet('Apple Pay', request.displayItems, request.total);
  if (failure) return { failure };
  return {
    token: { data: 'simulated', header: {}, signature: 'simulated', version: 'EC_v1' },
    complete: (wasPaid) => note('payments', 'complete', wasPaid ? 'success' : 'fail'),
  };
}

export async function showGooglePay(request: GooglePayRequest): Promise<GooglePayOutcome> {
  const { totalPriceLabel: label, totalPrice: value } = request.transactionInfo;
  const failure = await showSheet('Google Pay', [], { label, value });
  return failure ? { failure } : { token: 'simulated' };
}
